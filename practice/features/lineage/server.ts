/*
 * Connects the blessings to the common ladder of ascents: stepOf describes a level, ascend carries
 * out the rise, and tell reports all four types. The levels themselves are kept under NAME with
 * the role.
 */
import { conditions } from '../../../content/tables/conditions';
import type { AscentStep } from '../../game/data';
import { feature } from '../../game/feature';
import type { Player } from '../../game/field/Player';
import { ascend, levelsOf } from '../../game/role/ascents';
import { attributesIn, shares } from '../../sample/items';
import { blessings, gainsOf, TYPES } from './content';

const NAME = 'lineage';

function stepOf(type: number, level: number, career: number): AscentStep | undefined {
    const row = blessings[type]?.[level];
    // A condition such as "7&9" names several entries that must all be met. Taking the highest of
    // their levels below covers them together; an id without an entry counts as 0.
    const needed = (row?.condition ?? '').split('&').map(id => Number(conditions[id]?.conditionParam ?? 0));
    return (
        row && {
            cost: shares(row.costItems),
            attributes: attributesIn(gainsOf(type, level, career)),
            level: Math.max(...needed),
        }
    );
}

function tell({ role, session }: Player): void {
    const levels = levelsOf(role, NAME);
    const beans = TYPES.map(type => ({ type, level: levels[type] ?? 0 }));
    session.send(238003, { lineageUnionId: 1, lineageRoleBeanList: beans });
}

export default feature({
    ladders: { [NAME]: { step: stepOf } },
    seen: role => ({ chuangChen: TYPES.map(key => ({ key, value: levelsOf(role, NAME)[key] ?? 0 })) }),
    requests: {
        238002({ player }) {
            if (player) tell(player);
        },
        238001({ server, player }, type) {
            // The type is checked before ascend sees it, and a new state is sent only after a
            // successful rise.
            if (player?.session.understands(TYPES.includes(type)) && ascend(server, player, NAME, type)) tell(player);
        },
    },
});
