/*
 * Lets players strengthen the positions of their camp equipment. The ladder tells the shared
 * ascend what a step costs and brings, the requests start a step or ask for the levels, and tell
 * reports them after each success.
 */
import { feature } from '../../game/feature';
import type { Player } from '../../game/field/Player';
import { ascend, levelsOf } from '../../game/role/ascents';
import { attributesIn, shares } from '../../sample/items';
import { strengths } from './content';

const NAME = 'campEquipment';
/**
 * Positions 71 to 80 must match the slots of the pieces in the content.
 */
const POSITIONS = Array.from({ length: 10 }, (_, at) => 71 + at);

function tell({ role, session }: Player): void {
    const levels = levelsOf(role, NAME);
    session.send(
        276003,
        POSITIONS.map(pos => ({ pos, level: levels[pos] ?? 0 })),
    );
}

export default feature({
    ladders: {
        [NAME]: {
            needsGear: true,
            // The cost is that of the next level, the attributes those of the present one: at
            // level 0 entry 1 is paid and nothing gained yet.
            step: (_, level) => ({
                cost: shares(strengths[level + 1]?.needItem),
                attributes: attributesIn(strengths[level]?.attribute),
            }),
        },
    },
    requests: {
        276001({ player }) {
            if (player) tell(player);
        },
        276002({ server, player }, position) {
            if (!player?.session.understands(POSITIONS.includes(position))) return;
            if (!player.role.worn[position]) return player.session.refuse('请先穿戴装备');
            if (ascend(server, player, NAME, position)) tell(player);
        },
    },
});
