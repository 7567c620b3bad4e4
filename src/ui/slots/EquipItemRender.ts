import { Capability } from '#core/Capability';
import { gd } from '#core/gd';
import { BagEquipGridData } from '#core/grids/BagEquipGridData';
import type { GridData } from '#core/grids/GridData';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import { ResKind, ResUrl } from '#core/ResUrl';
import { ITEM } from '#core/tables/item';
import { Image } from '#kit/Image';
import { type ControlEvent, whilePressed } from '#kit/touch';
import { clock, type Timer } from '#platform/clock';
import { input, type Touch } from '#platform/input';
import { DragManager } from '../drag/DragManager';
import { TipKind, TipsManager } from '../tips/TipsManager';
import { BagEquipRender, type SlotShape } from './BagEquipRender';

/** The own character: the window and those that belong to it, and the two windows of artifacts. */
export const OWN_WORN: readonly number[] = [7, 41, 42];
/** Another player, or only to look at. */
const OTHERS = 0;
/** Whose piece a tip is about. */
const TipOf = { own: 2, others: 4 };
const ITEM_DRAG = 2;
const PRESSED = 0.95;
/** After a drag the piece shows again, in ms. */
const RETURN = 150;

/** What windows add to a worn piece or an empty position. */
interface WornCell extends GridData {
    /** A red dot. */
    showHint?: boolean;
    /** The piece itself, where the record only stands for it. */
    bean?: Pick<GridData, 'itemId' | 'config'>;
}

/**
 * A position of the character: the piece that is worn there, or what the empty position is for. The player's own pieces can
 * be dragged out; on touch screens their window opens the tips, since a second tap takes a piece off.
 */
export class EquipItemRender extends BagEquipRender {
    /** For slots that can be selected. */
    readonly img_select = Object.assign(new Image('y_select'), { visible: false });
    protected override readonly shape: SlotShape = { frame: 'equip_grid' };
    private restoring: Timer | null = null;
    private isCarried = false;

    /** The picture of the piece. */
    get upItem(): Image {
        return this.icon;
    }

    override createChildren(): void {
        super.createChildren();
        const { img_select, touchGroup } = this;
        const { scale = 1 } = this.shape;
        const [edge, size] = [-5 * scale, 70 * scale];
        this.addChild(Object.assign(img_select, { x: edge, y: edge, width: size, height: size, touchEnabled: false }));
        whilePressed(touchGroup, isPressed => (isPressed ? this.mouseDown() : this.letGo()));
        this.onDispose(input.on('move', () => this.clickTP())); // a quick finger is out of the slot with its first move
        // before the drag manager tells the windows of the drop
        this.onDispose(input.on('end', touch => this.mouseEnd(touch)));
        this.onDispose(() => this.clearMouseUp());
    }

    /** Whether the player wears it. */
    formRole(): boolean {
        return this.data !== null && OWN_WORN.includes(this.data.from);
    }

    mouseDown(): void {
        if (!this.formRole()) return;
        this.upItem.scaleX = this.upItem.scaleY = PRESSED;
        if (Capability.mobileUI && this.data?.config && !this.data.isNull) this.setDropImg();
    }

    /** A drag that ends here tells on which position. */
    mouseEnd({ x, y }: Pick<Touch, 'x' | 'y'>): void {
        if (!this.formRole() || !DragManager.instance._touchStatus || !this.isOnStage || !this.isAt(x, y)) return;
        gd.player.sendNotif(Notif.dragOverWornSlot, this.data?.index ?? 0);
    }

    /** While the piece is carried it is not seen here. */
    clickTP(): void {
        const { _touchStatus, target } = DragManager.instance;
        if (_touchStatus && target === this && !this.isCarried) this.showPiece(false);
    }

    /** The piece can be carried away from now on. */
    setDropImg(): void {
        const cell = this.data as WornCell | null;
        const { itemId, config } = cell?.bean ?? cell ?? {};
        if (!cell || !config) return;
        const record = { type: ITEM_DRAG, id: itemId ?? 0, lid: cell.lid, count: cell.count, index: cell.index };
        DragManager.instance.on(this, record, cell.from, ResUrl.url(config[ITEM.icon], ResKind.item));
    }

    /** A drag has ended. `restore`: the piece shows again. */
    clearMouseUp(restore = false): void {
        clock.cancel(this.restoring);
        this.restoring = null;
        if (restore && !this.isDisposed)
            this.restoring = clock.after(RETURN, () => {
                this.showPiece(true);
                this.letGo();
            });
    }

    override doMobileTouch(event: ControlEvent): void {
        if (!this.formRole()) super.doMobileTouch(event);
    }

    override showTips(x = 0, y = 0): void {
        const { data } = this;
        const isOwn = this.formRole();
        if (!data?.config || !this.isShowTips || (!isOwn && data.from !== OTHERS)) return;
        const cell = data instanceof BagEquipGridData ? data : Object.assign(new BagEquipGridData(), data);
        const whose = isOwn ? TipOf.own : TipOf.others;
        TipsManager.Instance.showTips(TipKind.equipment, Logic.getEquipCopy(cell, x, y), whose);
    }

    protected override dataChanged(): void {
        super.dataChanged();
        const cell = this.data as WornCell | null;
        this.clearMouseUp();
        if (this.isCarried) this.showPiece(true);
        this.visible = !cell?.hideGrid;
        if (cell?.showHint) this.hint.visible = true;
        if (cell?.index && !cell.config && !Logic.isWuXingEquip(cell.index))
            this.picture('bgImg0', `grid_${Logic.changeSubType(cell.index)}`);
    }

    private letGo(): void {
        this.upItem.scaleX = this.upItem.scaleY = 1;
    }

    private showPiece(isShown: boolean): void {
        this.isCarried = !isShown;
        for (const part of [this.upItem, this.effGroup, this.effGroup2]) part.alpha = isShown ? 1 : 0;
    }
}
