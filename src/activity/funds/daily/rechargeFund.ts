import type { In } from '#core/contracts/messages';
import { gd } from '#core/gd';

/** The day of a recharge fund that comes next: to come (0) or claimable (1); 2: the last one, which was claimed. */
export function currentDay({ activityId, cfgId, rewardList, roundDay }: In<4187>): { id: number; state: number } {
    const dayOf = (id: number) => gd.activity.getCZJiJinConfig(activityId, id);
    const isReal = (id: number): boolean => (dayOf(id)?.group ?? -1) !== -1;
    const settled = (id: number, state: number) => (isReal(id) ? { id, state } : { id: id - 1, state: 2 });
    if (!cfgId) return settled(1, 0);
    const day = dayOf(cfgId)?.day ?? 0;
    if (!rewardList.includes(cfgId)) return settled(cfgId, Number(roundDay >= day));
    return isReal(cfgId + 1) && roundDay !== day ? settled(cfgId + 1, 0) : settled(cfgId, 2);
}
