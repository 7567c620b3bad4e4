import { conditions } from '../../../content/tables/conditions';
import type { AscentStep } from '../../game/data';
import { feature } from '../../game/feature';
import type { Player } from '../../game/field/Player';
import type { Role } from '../../game/Role';
import { ascend, levelsOf } from '../../game/role/ascents';
import { attributesIn, shares } from '../../sample/items';
import { infusions, linesOf, POSITIONS } from './content';

const NAME = 'infusion';
/** Without what the rows add to it. */
const CHANCE = 0.5;
const WHOLE = 10_000;

/** Only the first lines of a level count; its heading is one of them. */
function stepOf(position: number, level: number, career: number): AscentStep | undefined {
    const row = infusions[position]?.[level];
    if (!row) return undefined;
    const active = level ? linesOf(position, level, career).slice(0, (row.count ?? 1) - 1) : [];
    return {
        cost: shares(row.itemsId),
        attributes: active.flatMap(attributesIn),
        chance: CHANCE + (row.probability ?? 0) / WHOLE,
        level: Number(conditions[row.mapCondition ?? '']?.conditionParam ?? 0),
    };
}

const beansOf = (role: Role) => POSITIONS.map(type => ({ type, level: levelsOf(role, NAME)[type] ?? 0 }));
const tell = ({ role, session }: Player): void => session.send(237002, beansOf(role));

export default feature({
    ladders: { [NAME]: { needsGear: true, step: stepOf } },
    seen: role => ({ ZhuLinglevel: beansOf(role) }),
    requests: {
        237001({ player }) {
            if (player) tell(player);
        },
        237003({ server, player }, position) {
            if (!player || !POSITIONS.includes(position)) return;
            const outcome = ascend(server, player, NAME, position);
            if (outcome === 'raised') tell(player);
            else if (outcome === 'failed') player.session.send(237004);
        },
    },
});
