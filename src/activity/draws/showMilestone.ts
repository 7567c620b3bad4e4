import { BoxUtil } from '#core/BoxUtil';
import type { Control } from '#kit/Control';
import type { ReceiveEffItemRender } from '#ui/slots/ReceiveEffItemRender';

interface Milestone {
    /** Items; the first one is shown. */
    reward: string;
    isReached: boolean;
    isTaken: boolean;
}

/** A reward for so many draws: it glows while it can be claimed, and has a stamp (`taken`) afterwards. */
export function showMilestone(slot: ReceiveEffItemRender, taken: Control, milestone: Milestone): void {
    const { reward, isReached, isTaken } = milestone;
    slot.data = BoxUtil.getOne(reward);
    taken.visible = isReached && isTaken;
    if (isReached && !isTaken) slot.addReceiveEff();
    else slot.clearReceiveEff();
}
