import type { CallBack3 } from '#core/CallBack3';
import { gd } from '#core/gd';
import type { Group } from '#kit/Group';
import { makeNamed } from '#ui/classes';
import { UIBase } from '#ui/UIBase';

const FEW_CELLS = 5;

/** The bag's own notice. */
type Notice = UIBase & { closeCallback?: CallBack3 | (() => void) | null };

/** Says that the bag is nearly full, unless it empties itself or the player wants to hear no more of it. */
export class BagNotice {
    bagTip: Notice | null = null;
    /** Cells that were free when the player closed it; `null`: there has been room since. */
    private closedAt: number | null = null;

    constructor(
        private readonly place: () => Group,
        private readonly x: number,
        private readonly y: number,
    ) {}

    updateBagGridNumber(): void {
        const { emptyItemGridCount, autoRecycleBoo, bagFullTipTag } = gd.bag;
        if (emptyItemGridCount > FEW_CELLS || autoRecycleBoo) {
            this.closedAt = null;
            return this.clear();
        }
        const isKnown = this.closedAt !== null && (emptyItemGridCount > 0 || this.closedAt === 0);
        if (this.bagTip || !bagFullTipTag || isKnown) return;
        const notice: Notice | null = makeNamed('BagFullTip', UIBase);
        if (!notice) return;
        this.bagTip = Object.assign(notice, {
            x: this.x,
            y: this.y,
            closeCallback: () => {
                this.bagTip = null;
                this.closedAt = gd.bag.emptyItemGridCount;
            },
        });
        this.place().addChild(notice).show();
    }

    clear(): void {
        this.bagTip?.dispose();
        this.bagTip = null;
    }
}
