import { checkCostItems } from '#core/costs/costs';
import { HuntModel } from '#net/messages/groups/HuntModel';

/** Hunts so many times; false: the player can't pay that, and sees how to get what lacks. */
export function payHunt(activityId: number, times: number, cost: string): boolean {
    const isPaid = checkCostItems(cost, true, false, true);
    if (isPaid) HuntModel.ins().send11(activityId, times);
    return isPaid;
}
