import { feature } from '../../game/feature';
import type { Player } from '../../game/field/Player';
import { ascend, levelsOf } from '../../game/role/ascents';
import { attributesIn, shares } from '../../sample/items';
import { KINGS, POSITIONS, pieces, suitOf } from './content';

const NAME = 'kingEquipment';

function tell({ role, session }: Player): void {
    const levels = levelsOf(role, NAME);
    session.send(13062, [
        { type: KINGS, subTypeInfo: POSITIONS.map(position => `${position}#${levels[position] ?? 0}`) },
    ]);
}

export default feature({
    ladders: {
        [NAME]: {
            step(position, level) {
                const row = pieces[KINGS]?.[position]?.[level];
                return row && { cost: shares(row.cost), attributes: attributesIn(row.attr) };
            },
            total: levels => ({ id: 0, attributes: attributesIn(suitOf(position => levels[position] ?? 0)) }),
        },
    },
    welcome(_server, player) {
        tell(player);
    },
    requests: {
        13061({ server, player }, position, level) {
            if (!player?.session.understands(POSITIONS.includes(position))) return;
            if (level !== (levelsOf(player.role, NAME)[position] ?? 0) + 1) return tell(player);
            if (ascend(server, player, NAME, position)) tell(player);
        },
        13063({ player }) {
            if (player) tell(player);
        },
    },
});
