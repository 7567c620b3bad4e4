import { cm } from '#core/cm';
import { GridFactory } from '#core/GridFactory';
import type { GridData } from '#core/grids/GridData';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { TextStyle } from '#core/registries/TextStyle';
import type { Row } from '#core/tables/Row';
import { getCol } from '#core/text/getCol';
import { opened } from '../lists/rewards';
import type { BossRow } from '../model/bossRows';
import { dropGroup, dropsLeft, firstNumber, isBack } from '../model/monsters';

/** Whether a boss lives, can be reached, and still leaves something for the player. */
export function canFight({ showid, deliver }: BossRow): boolean {
    const monsterId = firstNumber(showid);
    const way = cm.deliver[firstNumber(deliver)];
    return way !== undefined && dropsLeft(monsterId) > 0 && isBack(monsterId) && Logic.checkCondition(way.condition);
}

/** How often a boss still leaves something, red when it doesn't any more; "" for bosses that aren't counted. */
export function dropsText(monsterId: number): string {
    if (!dropGroup(monsterId)) return '';
    const left = dropsLeft(monsterId);
    return Lang.get('归属次数: {0}次', left > 0 ? left : Html.str(left, getCol(TextStyle.bad)));
}

/** "item#count#corner mark&…"; what is in boxes is shown instead of them. */
export function prizes({ showReward, mark }: BossRow): GridData[] {
    const slots = showReward.split('&').map(entry => {
        const [itemId = 0, count = 0, corner = 0] = entry.split('#').map(Number);
        const slot = GridFactory.createItemGridVo(itemId, null, count || 1);
        return Object.assign(slot, { isShowZuoShangJiaoIcon: corner > 0 });
    });
    return opened(slots, mark);
}

/** What the way to a boss asks for: a text for the first part of its condition, and one for the second. */
export function askedBy({ condition, showText }: Row<'deliver'>): { text: string; isMet: boolean } {
    const [first = '', second = ''] = showText.split('&');
    if (Logic.checkCondition(condition)) return { text: second || first, isMet: true };
    const [one = '', two = ''] = condition.split('&');
    return { text: two !== '' && Logic.checkCondition(one) ? second : first, isMet: false };
}
