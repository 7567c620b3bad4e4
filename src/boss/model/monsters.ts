import { cm } from '#core/cm';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { readNumbers } from '#core/text/lists';

/** The first of several ids, as tables join them; 0: there is none. */
export const firstNumber = (ids: string | undefined): number => readNumbers(ids ?? '')[0] || 0;

/** The monsters among which a player gets only so many drops; nothing: there is no limit. */
export function dropGroup(monsterId: number): { group: number; most: number } | undefined {
    const [group = 0, most = 0] = readNumbers(cm.getMonsterConfig(monsterId)?.group ?? '');
    return group ? { group, most } : undefined;
}

/** Drops that the player still gets from a monster's group; 0, too, for monsters without a group. */
export const dropsLeft = (monsterId: number): number =>
    gd.boss.getBossMaxCountById(monsterId) - (gd.boss.getBossDropCount(monsterId) ?? 0);

/** Whether a boss can be fought: nobody told that it is away, or that time is over. */
export function isBack(monsterId: number): boolean {
    const reliveTime = gd.xuanShang.mapMonster1Time[monsterId]?.reliveTime ?? 0;
    return reliveTime * 1000 <= DateUtil.serverNow();
}
