import { Capability } from '#core/Capability';
import { CommonUtils } from '#core/CommonUtils';
import { cm } from '#core/cm';
import { GameEvent, GameEventCenter } from '#core/GameEventCenter';
import { gd } from '#core/gd';
import type { GridData } from '#core/grids/GridData';
import { Notif } from '#core/Notif';
import type { List } from '#kit/lists/List';
import { needs } from '#kit/skins/skinned';
import { DragEventData } from '#ui/drag/DragEventData';
import { PopUpBase } from '#ui/PopUpBase';
import { DoubleTap } from '#ui/slots/DoubleTap';
import { pickUpWorn, showWornTip, Whose } from '#ui/slots/WornTaps';
import { artifactCells } from './artifactCells';

const FROM_BAG = 1;

/** A window with the four artifacts: a double tap acts on one, and one that is dragged here from the bag is put on. */
export abstract class ArtifactWindow extends needs<{ list_equip: List }>()(PopUpBase) {
    /** Tells what is dragged out of this window from other things. */
    protected abstract readonly source: number;
    private readonly taps = new DoubleTap(this, (piece, x, y) => {
        if (Capability.mobileUI) showWornTip(piece, Whose.own, x, y);
        else pickUpWorn(this, piece, this.source);
    });

    override myCreated(): void {
        super.myCreated();
        const pieces = this.list_equip as List<GridData>;
        this.hold(
            pieces.onItemTap((piece, { event }) => {
                if (piece.config) this.taps.tap(piece, event.x, event.y, () => this.handlerItem(piece));
            }),
        );
    }

    override refr(): void {
        super.refr();
        GameEventCenter.Instance.addListener(GameEvent.dragReleased, this);
        this.hold(() => GameEventCenter.Instance.removeListener(GameEvent.dragReleased, this));
        this.bindSubject(gd.bag, gd.player);
        this.updateInfo();
    }

    override update(id: number): void {
        if (id === Notif.bagChanged || id === Notif.equipChanged) this.redraw(this.updateInfo);
    }

    override centerEventHandler(id: number, data?: unknown): void {
        super.centerEventHandler(id, data);
        if (id === GameEvent.dragReleased && data instanceof DragEventData) this.take(data);
    }

    override closed(): void {
        super.closed();
        this.taps.clear();
    }

    protected updateInfo(): void {
        this.list_equip.items = artifactCells(this.source);
    }

    /** Something was let go. */
    protected take({ from, stopP, targetData }: DragEventData): void {
        const { id, lid } = targetData;
        const row = cm.item[id];
        if (from === FROM_BAG && row && lid && CommonUtils.isIntheScope(this.list_equip, stopP))
            gd.bag.wearEquip(row, lid);
    }

    /** A double tap on an artifact. */
    protected abstract handlerItem(piece: GridData): void;
}
