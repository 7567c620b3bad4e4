/*
 * Plugs the cards into the shared ladders: stepOf gives the price and gain of one card, totalOf
 * the bonuses across cards. A request names the row it wants, is checked against the level kept
 * for the role, and then goes through ascend; the client hears the new levels only if that
 * succeeds.
 */
import type { AscentStep } from '../../game/data';
import { feature } from '../../game/feature';
import type { Player } from '../../game/field/Player';
import { ascend, levelsOf } from '../../game/role/ascents';
import { attributesIn, shares } from '../../sample/items';
import { cardRows, stages, suits } from './content';

const NAME = 'cards';

/** A level's row has its own price and what it brings. */
function stepOf(card: number, level: number): AscentStep | undefined {
    // The price is read from the next level's row, the attributes from the present one. Level 0
    // has no row and so no attributes; level 10 has no next row and so no price.
    const rows = cardRows[card];
    return rows && { cost: shares(rows[level + 1]?.cost), attributes: attributesIn(rows[level]?.attr) };
}

/** What whole groups and lands bring on top. */
function totalOf(levels: Readonly<Record<number, number>>) {
    const reached = ({
        orders,
        rows,
    }: {
        orders: readonly number[];
        rows: readonly { level: number; attr: string }[];
    }) => {
        // The weakest card decides, and a missing one counts as 0: five cards at 3 and one at 2
        // reach just the row for level 1. Rows must rise by level, since the last match is taken.
        const least = Math.min(...orders.map(order => levels[order] ?? 0));
        return rows.filter(({ level }) => level <= least).at(-1)?.attr;
    };
    const staged = ({ orders, rows }: (typeof stages)[number]) => {
        // Here levels add up: a sum of 13 reaches the row that needs 12.
        const sum = orders.reduce((total, order) => total + (levels[order] ?? 0), 0);
        return rows.filter(({ needLevel }) => needLevel <= sum).at(-1)?.reward;
    };
    return { id: 0, attributes: [...suits.map(reached), ...stages.map(staged)].flatMap(attributesIn) };
}

function tell({ role, session }: Player): void {
    const levels = Object.entries(levelsOf(role, NAME)).map(([key, value]) => ({ key: Number(key), value }));
    session.send(210004, {
        unlockedHandbookCids: levels.map(({ key }) => key),
        requiredRewardCids: [],
        monsterCardProgress: levels,
    });
}

export default feature({
    ladders: { [NAME]: { step: stepOf, total: totalOf } },
    requests: {
        210001({ player }) {
            if (player) tell(player);
        },
        210002({ server, player }, id, isOther) {
            if (!player?.session.understands(!isOther)) return;
            const card = Math.floor(id / 100);
            // Row 1703 is accepted only while card 17 stands at level 2. Unknown cards and levels
            // past the top find no row and are refused.
            const isNext = cardRows[card]?.[(levelsOf(player.role, NAME)[card] ?? 0) + 1]?.id === id;
            if (!isNext) return player.session.refuse('该图鉴无法升级');
            if (ascend(server, player, NAME, card)) tell(player);
        },
    },
});
