/*
 * Turns attribute texts of the form "id#value|id#value" into rich text, for plain lists and for
 * item tips. Both ways pick the part for the career, add up equal ids, sort by the attribute table
 * and let the row's type decide the number format. A pair is shown on the line of its minimum, so
 * both loops skip maximums. Tips also merge in bonuses from several sources first, and show in
 * brackets how much of a value comes from them. Ids without a row in `cm.attribute_score` are left
 * out.
 */
import { TextStyle } from '#core/registries/TextStyle';
import { cm } from '../cm';
import type { Long } from '../contracts/messages';
import type { Dict } from '../Dict';
import { gd } from '../gd';
import { Html } from '../Html';
import { getCol } from '../text/getCol';
import { numToWan7 } from '../text/numbers';
import {
    getAttrIds,
    getAttrIndex,
    getAttributeBycareer,
    getAttrMap,
    getAttrMapByKeyValue,
    getAttrMapByStr,
    getTipsAttrIndex,
    mergeAttrObj,
} from './maps';
import { getMaxAttrId, getSpecialAttrName, isGMD, isSpecialAttr, isSpecialAttrMax } from './pairs';

const WHOLE = 1;
const PLAIN = 3;
const NAME_STYLE = TextStyle.plain;
const TIP_STYLE = TextStyle.good;
const CAREER_LETTERS: Readonly<Record<number, string>> = { 4: '攻', 92: '魔', 94: '道' };

/**
 * Values are hundredths of a percent: 1550 gives "15.50%", 1 gives "0.01%".
 */
const percent = (value: number): string => `${(value / 100).toFixed(2)}%`;

/** Visible width: Chinese and full-width characters count twice. */
const widthOf = (text: string): number =>
    [...text].reduce((sum, sign) => sum + (sign >= 'Α' && sign <= '￥' ? 2 : 1), 0);

interface Line {
    name: string;
    value: string;
}

/** The attributes of a text as rich text: name and value of each, in columns if asked for. */
export function getAttrByDisplay3(
    text: string | null | undefined,
    join = true,
    nameColour = getCol(NAME_STYLE),
    valueColour = getCol(NAME_STYLE),
    wideGap = false,
    colon = false,
    factor = 1,
    perLine = 1,
    padWidth = 0,
    kind = 3,
): string {
    if (!text) return '';
    const entries = getAttributeBycareer(text).split('|').filter(Boolean);
    const values = getAttrMap(entries);
    const gap = wideGap ? ' '.repeat(8) : colon ? '：' : '  ';
    // With both `wideGap` and `colon` set, pairs take the colon while other names keep the wide
    // gap.
    const pairGap = colon ? '：' : gap;
    const lines: Line[] = [];
    const joint: Line = { name: '', value: '' };
    // `values` already holds the sum for a repeated id, so the set keeps it from getting a second
    // line.
    for (const id of getAttrIndex([...new Set(getAttrIds(entries))])) {
        const row = cm.attribute_score[id];
        // `kind` counts from 1 and picks which of the three display columns must be set.
        const isShown = row && [row.display, row.display2, row.display3][kind - 1];
        if (!row || !isShown || isSpecialAttrMax(id)) continue;
        const value = (values[id] ?? 0) * factor;
        if (row.type === PLAIN) lines.push({ name: row.description + gap, value: String(value) });
        else if (row.type !== WHOLE) lines.push({ name: row.description + gap, value: percent(value) });
        else {
            // A maximum that is absent or 0 gives no range: "4#100" alone shows 100.
            const high = isSpecialAttr(id) ? values[getMaxAttrId(id)] : undefined;
            const shown = high ? `${numToWan7(value)}-${numToWan7(Math.round(high * factor))}` : numToWan7(value);
            if (!join && isGMD(id)) {
                joint.name += CAREER_LETTERS[id] ?? '';
                if (high) {
                    // A later career overwrites the range while the letters pile up:
                    // "4#1|5#2|92#3|93#4" ends as 攻魔 with 3-4.
                    joint.value = shown;
                    continue;
                }
            }
            const name = isSpecialAttr(id) ? getSpecialAttrName(id) + pairGap : row.description + gap;
            lines.push({ name, value: shown });
        }
    }
    if (joint.name && joint.value) lines.unshift({ name: `${joint.name}  `, value: joint.value });
    return lines
        .map(({ name, value }, index) => {
            const entry = Html.str(name, nameColour) + Html.str(value, valueColour);
            if (index === lines.length - 1) return entry;
            if ((index + 1) % perLine === 0) return `${entry}<br>`;
            return entry + ' '.repeat(Math.max(0, padWidth - widthOf(name + value)));
        })
        .join('');
}

/** What enhancements and the like add to an attribute: " (+12)". `form` 2 is a percentage. */
export function getAttrGrowth(id: number, extra: readonly Dict<number>[], form = 1): string {
    const added = extra.reduce((sum, map) => sum + (map[id] ?? 0), 0);
    // Bonuses that are absent or cancel out leave no "(+0)".
    if (!added) return '';
    return Html.str(` (+${form === 2 ? percent(added) : numToWan7(added)})`, Html.New101);
}

type Extra = string | null | undefined;

/** The attributes of an item's tip with what is added to them: the ordinary ones, then those of the second block. */
export function getTipsAttr(
    text: string | null | undefined,
    extra1?: Extra,
    extra2?: Extra,
    extra3?: Extra,
    record?: { attributeType: number[]; attributeValue: Long[] } | null,
    extra5?: Extra,
    useExtra5 = false,
    career = gd.player.career,
    factor = 1,
    colour = getCol(TIP_STYLE),
    kind = -1,
): [ordinary: string, group1: string] {
    if (!text) return ['', ''];
    // Empty entries may stay in here: `getAttrMap` skips them, and `getTipsAttrIndex` drops the id
    // 0 they turn into.
    const entries = getAttributeBycareer(text, career).split('|');
    const extra = [
        getAttrMapByStr(extra1),
        getAttrMapByStr(extra2),
        getAttrMapByStr(extra3),
        record ? getAttrMapByKeyValue(record.attributeType, record.attributeValue) : {},
        useExtra5 ? getAttrMapByStr(extra5) : {},
    ];
    // Merging also puts in the absent half of a pair as 0, so a maximum without a minimum still
    // gets its line, under the minimum's id.
    const totals = mergeAttrObj([getAttrMap(entries), ...extra]);
    const blocks: [string[], string[]] = [[], []];
    // The ids of the bonuses count too, so an attribute that only a bonus gives is listed as well.
    for (const id of getTipsAttrIndex(entries, extra)) {
        const row = cm.attribute_score[id];
        // Kinds 12 and 13 also list attributes that the table hides from tips.
        if (!row || isSpecialAttrMax(id) || (!row.display2 && kind !== 12 && kind !== 13)) continue;
        const value = Math.round((totals[id] ?? 0) * factor);
        const high = isSpecialAttr(id) ? totals[getMaxAttrId(id)] : undefined;
        const name = row.type === WHOLE && isSpecialAttr(id) ? (getSpecialAttrName(id) ?? '') : row.description;
        const shown = row.type !== WHOLE ? percent(value) : numToWan7(value);
        const range = high && row.type === WHOLE ? `${shown}-${numToWan7(Math.round(high * factor))}` : shown;
        // A range shows the growth of its maximum: "4#100" with a bonus of "5#20" reads 100-20
        // (+20). Growth of a minimum is then part of the range but not of the brackets.
        const growth = getAttrGrowth(
            high && row.type === WHOLE ? getMaxAttrId(id) : id,
            extra,
            row.type === WHOLE ? 1 : 2,
        );
        const label = `${name.replace('MP', '<font size="12.5">MP</font>')}  `;
        blocks[row.group === 1 ? 1 : 0].push(Html.str(label, colour) + Html.str(range, colour) + growth);
    }
    return [blocks[0].join('<br>'), blocks[1].join('<br>')];
}
