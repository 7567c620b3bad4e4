import type { CallBack3 } from '#core/CallBack3';
import { gd } from '#core/gd';
import type { Group } from '#kit/Group';
import { makeNamed } from '#ui/classes';
import { UIBase } from '#ui/UIBase';

const FEW_CELLS = 5;

/** The bag's own notice. */
type Notice = UIBase & { closeCallback?: CallBack3 | (() => void) | null };

/** Whether automatic recycling keeps room in the bag: the player may have ticked nothing that lies there. */
function emptiesItself(): boolean {
    const { bag, privilege } = gd;
    const isOn = bag.autoRecycleBoo && privilege.zidonghuishou;
    return isOn && (bag.emptyItemGridCount > 0 || bag.autoRecycle().length > 0);
}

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
        const { emptyItemGridCount, bagFullTipTag } = gd.bag;
        if (emptyItemGridCount > FEW_CELLS || emptiesItself()) {
            this.closedAt = null;
            return this.clear();
        }
        const isKnown = this.closedAt !== null && (emptyItemGridCount > 0 || this.closedAt === 0);
        if (this.bagTip || !bagFullTipTag || isKnown) return;
        const notice: Notice | null = makeNamed('BagFullTip', UIBase);
        if (!notice) return;
        this.keep(notice);
        Object.assign(notice, {
            x: this.x,
            y: this.y,
            closeCallback: () => {
                this.keep(null);
                this.closedAt = gd.bag.emptyItemGridCount;
            },
        });
        this.place().addChild(notice).show();
    }

    clear(): void {
        this.bagTip?.dispose();
        this.keep(null);
    }

    private keep(notice: Notice | null): void {
        this.bagTip = notice;
        gd.bag.isFullNoticeOpen = notice !== null;
    }
}
