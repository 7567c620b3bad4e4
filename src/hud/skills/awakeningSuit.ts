/*
 * Writes the awakening suit in force and the next one as marked-up text, chosen by the sum of
 * levels.
 */
import { CommonUtils } from '#core/CommonUtils';
import { cm } from '#core/cm';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { TextStyle } from '#core/registries/TextStyle';
import type { Row } from '#core/tables/Row';
import { getCol } from '#core/text/getCol';
import { readNumbers } from '#core/text/lists';

const [HEADING, IDLE, ACTIVE, MARK] = [4004, TextStyle.plain, TextStyle.good, 4047];

const neededBy = ({ lv }: Row<'skillawarenesssuit'>): number => readNumbers(lv)[0] ?? 0;

/** What the sum of all awakenings gives now, and below it what the next sum will give. */
export function awakeningSuitText(sum: number): string {
    const suits = Object.values(cm.skillawarenesssuit);
    // Relies on rows in rising order of need. With needs of 5, 15 and 30, a sum of 7 finds index 1
    // and shows rows 0 and 1; a sum of 0 finds index 0 and shows that row alone. Beyond the
    // highest need the result is -1, and the last row is shown.
    const next = suits.findIndex(suit => neededBy(suit) > sum);
    const shown = next < 0 ? suits.slice(-1) : suits.slice(Math.max(0, next - 1), next + 1);
    return shown.map(suit => describe(suit, neededBy(suit) <= sum)).join('<br>');
}

function describe(suit: Row<'skillawarenesssuit'>, isActive: boolean): string {
    const [mark, style] = isActive ? ['  已激活', MARK] : ['  未激活', IDLE];
    const colour = getCol(isActive ? ACTIVE : IDLE);
    const heading = Html.str(Lang.get('觉醒总等级：') + Lang.get('Lv.') + neededBy(suit), getCol(HEADING));
    const attributes = CommonUtils.getAttrByDisplay3(suit.attribute, true, colour, colour);
    return `${heading}${Html.str(Lang.get(mark), getCol(style))}<br>${attributes}`;
}
