import type { AscentStep, Attributes } from '../../game/data';
import { feature } from '../../game/feature';
import type { Player } from '../../game/field/Player';
import { ascend, levelsOf } from '../../game/role/ascents';
import { attributesIn, shares } from '../../sample/items';
import { pieces, tiers } from './content';

const NAME = 'emperorArts';
const ARTS = 1;
/** Pieces of both types in one row of numbers. */
const partOf = (type: number, subType: number): number => 10 * type + subType;

function stepOf(part: number, level: number): AscentStep | undefined {
    const row = pieces[Math.floor(part / 10)]?.[part % 10]?.[level];
    return row && { cost: shares(row.cost), attributes: attributesIn(row.attribute) };
}

/** What the levels of all arts bring together. */
function totalOf(levels: Readonly<Record<number, number>>): { id: number; attributes: Attributes } {
    const arts = Object.entries(levels).filter(([part]) => Math.floor(Number(part) / 10) === ARTS);
    const sum = arts.reduce((total, [, level]) => total + level, 0);
    const reached = Object.values(tiers[ARTS] ?? {}).filter(({ lv = 0 }) => lv <= sum);
    const { id = 0, attribute } = reached.at(-1) ?? {};
    return { id, attributes: attributesIn(attribute) };
}

function tell({ role, session }: Player): void {
    const levels = levelsOf(role, NAME);
    const all = Object.entries(pieces).flatMap(([type, parts]) =>
        Object.keys(parts).map(subType => ({ type: Number(type), subType: Number(subType) })),
    );
    session.send(
        271003,
        all.map(one => ({ ...one, level: levels[partOf(one.type, one.subType)] ?? 0 })),
    );
}

export default feature({
    ladders: { [NAME]: { step: stepOf, total: totalOf } },
    requests: {
        271001({ player }) {
            if (player) tell(player);
        },
        271002({ server, player }, type, subType) {
            if (player && ascend(server, player, NAME, partOf(type, subType))) tell(player);
        },
    },
});
