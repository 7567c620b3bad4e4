/*
 * Finds the suit that the inscriptions reach together and writes it and the next one as marked-up
 * text. The lowest level of the four types selects the suit, while each name is coloured by the
 * level of its own type.
 */
import { CommonUtils } from '#core/CommonUtils';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { TextStyle } from '#core/registries/TextStyle';
import type { Row } from '#core/tables/Row';
import { getCol } from '#core/text/getCol';
import { readNumbers } from '#core/text/lists';

/** Type of inscription -> name. */
export const INSCRIPTIONS: Readonly<Record<number, string>> = { 1: '毁灭', 2: '救赎', 3: '永恒', 4: '审判' };
const TYPES = Object.keys(INSCRIPTIONS).map(Number);
const [HEADING, IDLE, ACTIVE] = [4004, TextStyle.plain, TextStyle.good];
/** Names in a line. */
const IN_LINE = 3;

/** What the inscriptions give together now, and what they will give next: heading and attributes of each. */
export function inscriptionSuitTexts(): string[] {
    const least = Math.min(...TYPES.map(type => gd.skill.getLvByType(type)));
    const suit = Object.values(cm.skilljinjieSuit)
        .filter(({ lv }) => {
            // The upper end is excluded: a row from 3 to 6 covers lowest levels 3, 4 and 5. A row
            // without an upper end gets 0 and fits no level.
            const [from = 0, to = 0] = readNumbers(lv);
            return from <= least && least < to;
        })
        .at(-1);
    if (!suit) return [];
    // Relies on ids that rise by one; after the last row there is no next suit to describe.
    const next = cm.skilljinjieSuit[suit.id + 1];
    // A row without attributes is the stage before the first suit, so only the next one is told.
    const isActive = suit.attribute !== '';
    return [...(isActive ? describe(suit, true) : []), ...(next ? describe(next, false) : [])];
}

function describe({ lv, attribute }: Row<'skilljinjieSuit'>, isActive: boolean): [heading: string, attributes: string] {
    const [needed = 0] = readNumbers(lv);
    const heading = Html.str(`${Lang.get('铭文相通 Lv.')}${needed}`, getCol(HEADING));
    const mark = Html.str(Lang.get(isActive ? '(已激活)' : '(未激活)'), getCol(isActive ? ACTIVE : IDLE));
    const names = TYPES.map((type, at) => {
        const name = `${Lang.get(INSCRIPTIONS[type] ?? '')}(${Lang.get('{0}级', needed)}) `;
        const isReached = gd.skill.getLvByType(type) >= needed;
        return Html.str(name, getCol(isReached ? ACTIVE : IDLE)) + (at === IN_LINE - 1 ? '<br>' : '');
    });
    const colour = getCol(isActive ? ACTIVE : IDLE);
    const attributes = CommonUtils.getAttrByDisplay3(attribute, true, colour, colour);
    return [`${heading} ${mark}<br>${names.join('')}`, attributes];
}
