/*
 * Builds the text of the suit tip from the suit id and the levels in gd.shenmo. The suits to show
 * are picked by id, filled from the table, and handed with their colours to suitText.
 */
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { TextStyle } from '#core/registries/TextStyle';
import { getCol } from '#core/text/getCol';
import { type Suit, suitText } from '../shared/suitText';

const [NONE, FIRST, LAST] = [100, 101, 110];

/** The suit that all forces have reached together, and the next one; '' before the server has told. */
export function forgeSuits(): string {
    const suit = gd.shenmo.info?.shenMoSuitConfigId;
    if (suit === undefined) return '';
    // 100 shows just 101 as not active; 102 shows itself as active and then 103; 110 has no
    // successor, and the `false` is filtered out below.
    const shown = suit === NONE ? [suitOf(FIRST, false)] : [suitOf(suit, true), suit < LAST && suitOf(suit + 1, false)];
    const [met, idle] = [getCol(50), getCol(TextStyle.plain)];
    return suitText(
        shown.filter((one): one is Suit => Boolean(one)),
        { name: getCol(4061), state: [getCol(4047), idle], parts: [met, idle], perLine: 2, gains: [met, idle] },
    );
}

function suitOf(id: number, isActive: boolean): Suit | undefined {
    const row = cm.shenmosuit[id];
    if (!row) return undefined;
    // Reads the leading digits and ignores what follows them.
    const needed = Number.parseInt(row.fazhenSuit, 10);
    // The place of a name gives its type, from 1; a type not begun counts as level 0.
    const parts = row.posName.split('#').map((name, at) => ({
        name,
        isMet: (gd.shenmo.getLevelByType(at + 1) ?? 0) >= needed,
    }));
    return { name: row.name, isActive, parts, attribute: row.attribute };
}
