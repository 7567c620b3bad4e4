import { log } from '#platform/log';
import { cm } from '../cm';
import { ncm } from '../late';
import type { Row } from '../tables/Row';
import { KINDS, type Param, REPORTING } from './kinds';
import { alternatives, type Condition } from './split';

type ConditionRow = Row<'conditions'>;

/** Tables that are loaded anew have new rows, so what is kept here never grows old. */
const params = new WeakMap<ConditionRow, Param>();

function paramOf(row: ConditionRow): Param {
    let param = params.get(row);
    if (!param) {
        const text = row.conditionParam;
        const [f1 = Number.NaN, f2 = Number.NaN, f3 = Number.NaN, f4 = Number.NaN] = text
            .split('#')
            .map(field => (field === '' ? Number.NaN : Number(field)));
        param = { row, text, p: Number(text), p2: Number(row.conditionParam2), f1, f2, f3, f4 };
        params.set(row, param);
    }
    return param;
}

/** Whether one row holds; `showErr` tells the player what is missing, where the kind has words for it. */
export function checkACondition(row: ConditionRow | null | undefined, showErr = false, _fields?: string[]): boolean {
    if (!row) {
        log.once('condition null', 'condition  is null, 配置不对');
        return true;
    }
    const kind = KINDS[row.conditionType];
    if (!kind) return true;
    const holds = kind(paramOf(row), id => {
        const other = cm.conditions[id];
        return other !== undefined && checkACondition(other, showErr);
    });
    if (!holds && showErr && REPORTING.has(row.conditionType)) ncm.err(row.txt);
    return holds;
}

/** Whether the player meets a condition; an empty one, and one that names an unknown id, always holds. */
export function checkCondition(condition: Condition, showErr = false): boolean {
    const options = alternatives(condition);
    for (const items of options) {
        let holds = true;
        for (const item of items) {
            const row = cm.conditions[item.id];
            if (!row) {
                log.once(`condition ${item.id}`, `${item.id}condition  is null, 配置不对`);
                return true;
            }
            if (!checkACondition(row, showErr)) {
                holds = false;
                break;
            }
        }
        if (holds) return true;
    }
    return options.length === 0;
}
