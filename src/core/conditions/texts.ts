import { cm } from '../cm';
import { gd } from '../gd';
import { Html } from '../Html';
import { Lang } from '../Lang';
import type { Row } from '../tables/Row';
import { getCol } from '../text/getCol';
import { checkACondition } from './checkCondition';
import { alternatives, type Condition } from './split';

const ATTACK_WORDS = ['', '攻击', '魔法', '道术'];
const SUB_CONDITIONS = 246;
/** Not met, not enough. */
const MISSING = 49;

/** The row whose words stand for a condition: of several, the first one that doesn't hold. */
export function getConditionRow(condition: number | string): Row<'conditions'> | undefined {
    if (cm.conditions[condition]) return cm.conditions[condition];
    const rows = alternatives(condition).flatMap(items => items.flatMap(({ id }) => cm.conditions[id] ?? []));
    return rows.find(row => !checkACondition(row)) ?? rows[0];
}

/** What a condition asks, as the player reads it. */
export function getConditionShow(condition: number | string): string {
    const row = getConditionRow(condition);
    if (!row) return '';
    if (row.conditionType === 73) return Lang.getId(row.show, ATTACK_WORDS[gd.player.career] ?? '', row.conditionParam);
    if (row.conditionType === 3 || row.conditionType === 4) return row.txt;
    return row.show ? Lang.getId(row.show, row.conditionParam) : row.txt;
}

/** The ids of a condition that don't hold now, those listed by one id included. */
function* unmet(condition: Condition): Generator<string> {
    for (const { id } of alternatives(condition).flat()) {
        const row = cm.conditions[id];
        const ids = row?.conditionType === SUB_CONDITIONS ? row.conditionParam.split('#') : [id];
        for (const one of ids) if (cm.conditions[one] && !checkACondition(cm.conditions[one])) yield one;
    }
}

const missing = (id: string): string => Html.str(getConditionShow(id), getCol(MISSING));

/** The first thing that is missing, in the colour for that; "" when nothing is. */
export function getDiscontentCondition(condition: Condition): string {
    for (const id of unmet(condition)) return missing(id);
    return '';
}

/** Everything that is missing, a line each. */
export const getConditionListShow = (condition: Condition): string =>
    [...new Set(unmet(condition))]
        .filter(id => getConditionShow(id) !== '')
        .map(missing)
        .join('<br>');
