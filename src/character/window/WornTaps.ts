import { Capability } from '#core/Capability';
import { BagEquipGridData } from '#core/grids/BagEquipGridData';
import type { GridData } from '#core/grids/GridData';
import { Logic } from '#core/Logic';
import { EquipModel } from '#net/messages/groups/EquipModel';
import { Long } from '#net/messages/Long';
import { DoubleTap } from '#ui/slots/DoubleTap';
import { TipKind, TipsManager } from '#ui/tips/TipsManager';
import type { UIBase } from '#ui/UIBase';

/** Whose piece a tip is about. */
export const Whose = { own: 2, others: 4 } as const;
export type Whose = (typeof Whose)[keyof typeof Whose];

/** The tip of a worn piece; from the second on, `depth` puts it beside the others. */
export function showWornTip(piece: GridData, whose: Whose, x: number, y: number, depth = 1): void {
    const record = piece instanceof BagEquipGridData ? piece : Object.assign(new BagEquipGridData(), piece);
    TipsManager.Instance.showTips(TipKind.equipment, Logic.getEquipCopy(record, x, y), whose, 0, 0, depth);
}

/** Taps on worn pieces: a double tap or the right button takes a piece off; one tap shows its tip or, with a mouse, lifts it. */
export class WornTaps {
    private lift = (): void => {};
    private readonly taps: DoubleTap;

    constructor(view: UIBase) {
        this.taps = new DoubleTap(view, (piece, x, y) => {
            if (Capability.mobileUI) showWornTip(piece, Whose.own, x, y);
            else this.lift();
        });
    }

    tap(piece: GridData, x: number, y: number, lift = (): void => {}): void {
        if (!piece.lid) return;
        this.lift = lift;
        this.taps.tap(piece, x, y, () => EquipModel.ins().send3(1, Long.Zero, piece.index));
    }

    clear(): void {
        this.taps.clear();
    }
}
