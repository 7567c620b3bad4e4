import { feature } from '../../game/feature';
import type { Player } from '../../game/field/Player';
import { ascend, levelsOf } from '../../game/role/ascents';
import { attributesIn, shares } from '../../sample/items';
import { ranks } from './content';

const NAME = 'tombRaiders';
const RANK = 0;

function tell({ role, session }: Player): void {
    const level = levelsOf(role, NAME)[RANK] ?? 0;
    session.send(291004, { type: ranks[level]?.type ?? 1, level });
}

export default feature({
    ladders: {
        [NAME]: {
            step(_part, level) {
                const row = ranks[level];
                return (
                    row && {
                        cost: shares(row.cost),
                        level: Number(row.condition ?? 0),
                        attributes: attributesIn(row.showattribute),
                    }
                );
            },
        },
    },
    requests: {
        291001({ player }) {
            if (player) tell(player);
        },
        291003({ server, player }) {
            if (player && ascend(server, player, NAME, RANK)) tell(player);
        },
    },
});
