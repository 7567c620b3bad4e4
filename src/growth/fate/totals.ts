import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { TextStyle } from '#core/registries/TextStyle';
import { getCol } from '#core/text/getCol';
import { suitText } from '../shared/suitText';

const [HEADING, IDLE, ACTIVE, MARK] = [4004, TextStyle.plain, TextStyle.good, 4047];
/** With fewer levels in all, nobody is shown what has been reached. */
const FIRST = 6;

const nameOf = (level: number): string => `${Lang.get('天命总等级：')}Lv.${level}`;

/** What the levels of all stars bring together, now and next; empty before the server has told them. */
export function totalText(): string {
    const tier = cm.fatenum[gd.tianming.cfgData?.suitConfigId ?? 0];
    if (!tier) return '';
    const total = gd.tianming.sumLv;
    const next = cm.fatenum[tier.nextId];
    if (total < tier.lv) return Html.str(nameOf(total), getCol(HEADING));
    const reached = { name: nameOf(total), isActive: true, attribute: tier.attribute };
    const coming = next && { name: nameOf(next.lv), isActive: false, attribute: next.attribute };
    const suits = coming ? [...(total < FIRST ? [] : [reached]), coming] : [reached];
    const [active, idle] = [getCol(ACTIVE), getCol(IDLE)];
    return suitText(suits, { name: getCol(HEADING), state: [getCol(MARK), idle], gains: [active, idle] });
}
