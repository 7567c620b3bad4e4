/*
 * Finds the rows of a kind of weapon and puts into words what they bring together. Rows come from
 * the received list, each looked up by position and level. Suit texts go by the levels of the
 * positions, whether or not something is worn there, while totalOf adds up worn weapons only.
 * Without received data there are no rows and the total is built from an empty list.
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

type Suit = Row<'shenbingtaozhuang'>;

const [NAME, NEXT] = [13, 40071];

/** The rows of all positions at their levels that belong to a kind, in the order of their positions. */
export const rowsOfKind = (kind: number): Row<'shenbinggaizao'>[] =>
    (gd.shenbinggaizao.data?.remouldBeanList ?? [])
        .flatMap(bean => (bean && cm.shenbinggaizao[bean.pos]?.[bean.level]) ?? [])
        .filter(({ type }) => type === kind)
        .sort((a, b) => a.pos - b.pos);

/**
 * A position that is not known yet counts as level 0.
 */
const levelOf = (position: number): number => gd.shenbinggaizao.getInfoByPos(position)?.level ?? 0;

/** What it brings that all positions of a kind resound: the suit that is reached, and the next one. */
export function suitTexts(kind: number, kindName: string): string {
    const { shenbinggaizao } = gd;
    const now = shenbinggaizao.getCurSuitCfg(kind);
    const least = shenbinggaizao.getMinLvByType(kind);
    // Before a first suit is reached, the next one is the first of the kind. After the last suit
    // the lookup finds nothing, and only the current one is described.
    const next = now ? cm.shenbingtaozhuang[now.nextId] : shenbinggaizao.getCfgsByType(kind)[0];
    return [
        now && suitOf(now, '当前', least, [NAME, TextStyle.good], '(已激活)', TextStyle.good),
        next && suitOf(next, '下级', next.level, [now ? NEXT : NAME, NEXT], '(未激活)', TextStyle.bad),
    ]
        .filter(Boolean)
        .join('<br>');

    // Used above its place, which works because function declarations are hoisted; it reads
    // kindName from the outer call.
    function suitOf(
        suit: Suit,
        when: string,
        needed: number,
        [name, text]: readonly [number, number],
        state: string,
        stateStyle: number,
    ): string {
        const title = `${Lang.get(when)}${kindName}${Lang.get('所有武略共鸣达到')}${suit.level}${Lang.get('重')}`;
        // A position below the needed level is coloured as bad: for a next suit of level 5, one at
        // level 3 is.
        const parts = readNumbers(suit.equipid).map(position =>
            Html.str(
                `${shenbinggaizao.posName[position] ?? ''}${suit.level}${Lang.get('重')}`,
                getCol(levelOf(position) < needed ? TextStyle.bad : TextStyle.good),
            ),
        );
        // The positions stand three to a line: with six, places 0 and 3 each start a slice, and
        // the others add nothing.
        return [
            Html.str(title, getCol(name)) + Html.str(Lang.get(state), getCol(stateStyle)),
            ...parts.flatMap((_, at) => (at % 3 ? [] : [parts.slice(at, at + 3).join('  ')])),
            Html.str(suit.describe, getCol(text)),
        ].join('<br>');
    }
}

/** What the worn weapons of a kind bring by resounding. */
export const totalOf = (kind: number): string =>
    CommonUtils.getNewAttr(
        rowsOfKind(kind)
            .filter(({ pos }) => gd.player.getEquipByPos(pos))
            .map(({ showAttriaute }) => showAttriaute),
    );
