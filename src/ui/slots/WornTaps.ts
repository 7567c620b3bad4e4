import { Capability } from '#core/Capability';
import { BagEquipGridData } from '#core/grids/BagEquipGridData';
import type { GridData } from '#core/grids/GridData';
import { Logic } from '#core/Logic';
import { ResKind, ResUrl } from '#core/ResUrl';
import { js_gameVars } from '#core/settings';
import { ITEM } from '#core/tables/item';
import { EquipModel } from '#net/messages/groups/EquipModel';
import { Long } from '#net/messages/Long';
import { DragManager } from '#ui/drag/DragManager';
import { DoubleTap } from '#ui/slots/DoubleTap';
import { TipKind, TipsManager } from '#ui/tips/TipsManager';
import type { UIBase } from '#ui/UIBase';
import { WORN } from './wornCells';

const ITEM_DRAG = 2;

/** Whose piece a tip is about. */
export const Whose = { own: 2, others: 4 } as const;
export type Whose = (typeof Whose)[keyof typeof Whose];

/** The tip of a worn piece; from the second on, `depth` puts it beside the others. */
export function showWornTip(piece: GridData, whose: Whose, x: number, y: number, depth = 1): void {
    const record = piece instanceof BagEquipGridData ? piece : Object.assign(new BagEquipGridData(), piece);
    TipsManager.Instance.showTips(TipKind.equipment, Logic.getEquipCopy(record, x, y), whose, 0, 0, depth);
}

/** With a mouse: a piece hangs on the pointer until the next click lets it go. Answers whether there is one. `from`: its window. */
export function pickUpWorn(view: UIBase, { config, itemId: id, lid, index }: GridData, from = WORN): boolean {
    if (!config) return false;
    const isStill = js_gameVars.lowPerformance && config[ITEM.stillIcon];
    const effect = isStill ? 0 : config[ITEM.iconEffect];
    const icon = ResUrl.url(config[ITEM.icon], ResKind.item);
    DragManager.instance.on(view, { type: ITEM_DRAG, id, lid, count: 1, index }, from, icon, effect > 0, effect);
    DragManager.instance._touchStatus = true;
    return true;
}

/** Taps on worn pieces: a double tap or the right button takes a piece off; one tap shows its tip or, with a mouse, lifts it. */
export class WornTaps {
    private lift: () => unknown = () => {};
    private readonly taps: DoubleTap;

    constructor(view: UIBase) {
        this.taps = new DoubleTap(view, (piece, x, y) => {
            if (Capability.mobileUI) showWornTip(piece, Whose.own, x, y);
            else this.lift();
        });
    }

    tap(piece: GridData, x: number, y: number, lift: () => unknown = () => {}): void {
        if (!piece.lid) return;
        this.lift = lift;
        this.taps.tap(piece, x, y, () => EquipModel.ins().send3(1, Long.Zero, piece.index));
    }

    clear(): void {
        this.taps.clear();
    }
}
