import { gd } from '#core/gd';
import { Logic } from '#core/Logic';

/** Whether the player has everything that something costs. What has no price, or an empty entry in it, is not for sale. */
export const isCostHeld = (cost: string | undefined): boolean =>
    Boolean(cost) &&
    (cost ?? '').split('&').every(entry => {
        const [id = 0, count = 0] = entry.split('#').map(Number);
        return id > 0 && gd.bag.getCount(id, true) >= count;
    });

/** Whether conditions that stand in one text all hold. */
export const areMet = (conditions: string): boolean =>
    conditions.split('&').every(condition => Logic.checkCondition(condition));
