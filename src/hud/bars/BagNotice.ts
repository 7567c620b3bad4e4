import type { CallBack3 } from '#core/CallBack3';
import { gd } from '#core/gd';
import { makeNamed } from '#ui/classes';
import { UIBase } from '#ui/UIBase';
import type { H5HomeUIDownCtrl } from './H5HomeUIDownCtrl';

const FEW_CELLS = 5;
/** Left of the bag's button, clear of the windows in the middle. */
const PLACE = { x: -256, y: -27 };

/** The bag's own notice. */
type Notice = UIBase & { closeCallback?: CallBack3 | (() => void) | null };

/** Says that the bag is nearly full, unless it empties itself or the player wants to hear no more of it. */
export class BagNotice {
    bagTip: Notice | null = null;

    constructor(private readonly bar: H5HomeUIDownCtrl) {}

    updateBagGridNumber(): void {
        const { emptyItemGridCount, autoRecycleBoo, bagFullTipTag } = gd.bag;
        if (emptyItemGridCount > FEW_CELLS || autoRecycleBoo) return this.clear();
        if (this.bagTip || !bagFullTipTag) return;
        const notice: Notice | null = makeNamed('BagFullTip', UIBase);
        if (!notice) return;
        this.bagTip = Object.assign(notice, PLACE, {
            closeCallback: () => {
                this.bagTip = null;
            },
        });
        this.bar.grp_bag2.addChild(notice).show();
    }

    clear(): void {
        this.bagTip?.dispose();
        this.bagTip = null;
    }
}
