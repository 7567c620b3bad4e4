/*
 * Raises the strength of places, reckons what worn treasures bring together, and hands out bought
 * packs. Levels are kept by the ascents and purchases in a record of their own, both under one
 * name. The gains are worked out anew from levels, worn pieces and purchases, so a purchase must
 * be recorded before the role is shaped again.
 */
import type { AscentStep, Attributes } from '../../game/data';
import { feature } from '../../game/feature';
import type { Player } from '../../game/field/Player';
import type { Role } from '../../game/Role';
import { ascend, levelsOf } from '../../game/role/ascents';
import { kept } from '../../game/role/kept';
import { attributesIn, shares } from '../../sample/items';
import { ELEMENT_GAINS, gradeOf, PACKS, POWERS, strengthSuits, strengths } from './content';

const NAME = 'spiritTreasures';
const POSITIONS = Object.keys(strengths).map(Number);

/** Product -> how often it was bought. */
const packsOf = kept(NAME, (): Record<number, number> => ({}));

/**
 * The row of the present level holds the price of the next one; the attributes are the part for
 * the role's career, counted from 1.
 */
function stepOf(position: number, level: number, career: number): AscentStep | undefined {
    const row = strengths[position]?.[level];
    return row && { cost: shares(row.needItem), attributes: attributesIn(row.attr?.split('&')[career - 1]) };
}

function tell({ role, session }: Player): void {
    const levels = levelsOf(role, NAME);
    session.send(
        269003,
        POSITIONS.map(pos => ({ pos, level: levels[pos] ?? 0 })),
    );
}

const tellPacks = ({ role, session }: Player): void =>
    session.send(
        270002,
        PACKS.map(({ product }) => {
            // A product that was never bought has no entry and counts as 0.
            const count = packsOf(role)[product] ?? 0;
            return { rechargeId: product, isActivation: count > 0, count };
        }),
    );

/** The grade of what is worn at a position; 0: nothing. */
const gradeAt = (role: Role, position: number): number => gradeOf(role.worn[position]?.itemId ?? 0);

/** The suit of levels counts worn treasures only. */
function suitGains(role: Role): Attributes {
    const levels = levelsOf(role, NAME);
    // A place without a treasure counts as 0 whatever its level, so a single empty place loses the
    // suit, whose lowest rank is 2.
    const least = Math.min(...POSITIONS.map(position => (role.worn[position] ? (levels[position] ?? 0) : 0)));
    // With a least level of 5 the ranks 2 and 4 are reached, and only the row for 4 counts.
    const reached = Object.values(strengthSuits).filter(({ rank = 0 }) => rank <= least);
    return attributesIn(reached.at(-1)?.attribute);
}

export default feature({
    ladders: { [NAME]: { step: stepOf, needsGear: true } },
    gains: role => [
        suitGains(role),
        ...ELEMENT_GAINS.map(({ positions, gain }) => {
            // The worst piece decides: grades 5, 3 and 2 count as 2, and an empty place makes the
            // element's gain 0.
            const grade = Math.min(...positions.map(position => gradeAt(role, position)));
            return gain.map(([id, value]): [number, number] => [id, Math.round(value * grade)]);
        }),
        ...PACKS.flatMap(({ product }, at) => (packsOf(role)[product] ? [POWERS[at] ?? []] : [])),
    ],
    // Products that are not among the packs are left alone. Goods are given at each purchase; the
    // power depends on the count being above 0.
    paid(server, player, product) {
        const pack = PACKS.find(one => one.product === product);
        if (!pack) return;
        const packs = packsOf(player.role);
        packs[product] = (packs[product] ?? 0) + 1;
        server.instances.pay(
            player,
            pack.goods.map(([itemId, count]) => ({ itemId, count })),
        );
        server.growth.shape(player);
        tellPacks(player);
    },
    requests: {
        269001({ player }) {
            if (player) tell(player);
        },
        269002({ server, player }, position) {
            if (!player?.session.understands(POSITIONS.includes(position))) return;
            if (!player.role.worn[position]) return player.session.refuse('请先穿戴装备');
            // The levels are sent again only when the rise succeeded.
            if (ascend(server, player, NAME, position)) tell(player);
        },
        270001({ player }) {
            if (player) tellPacks(player);
        },
    },
});
