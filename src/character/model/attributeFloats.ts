import { CommonUtils } from '#core/CommonUtils';
import { cm } from '#core/cm';

const PERCENT = 2;
/** A least and a greatest value share a line. */
const PAIRS: Record<number, string> = {
    4: '攻　　击',
    5: '攻　　击',
    6: '防　　御',
    7: '防　　御',
    20: '魔　　防',
    21: '魔　　防',
    92: '魔　　法',
    93: '魔　　法',
    94: '道　　术',
    95: '道　　术',
    30: '对怪增伤',
};

/** The lines that float up when attributes rise, in the order in which the attributes came: "攻　　击：+ 3-7". */
export function attributeFloats(rises: readonly (readonly [attribute: number, rise: number])[]): string[] {
    const lines = new Map<string, string>();
    for (const [attribute, rise] of rises) {
        const row = cm.attribute_score[attribute];
        if (rise <= 0 || !row?.show) continue;
        if (row.type === PERCENT) {
            lines.set(row.description, `${rise / 100}%`);
            continue;
        }
        const name = PAIRS[attribute] ?? row.description;
        const text = lines.get(name) ?? '0-0';
        if (CommonUtils.isSpecialAttr(attribute)) lines.set(name, text.replace(/^0/, String(rise)));
        else if (CommonUtils.isSpecialAttrMax(attribute)) lines.set(name, text.replace('-0', `-${rise}`));
        else lines.set(name, String(rise));
    }
    return [...lines].map(([name, text]) => `${name}：+ ${text}`);
}
