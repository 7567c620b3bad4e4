/*
 * Lets players climb the ladders of clothing and shields. What is stored for a type is its running
 * step, which idOf turns into a row for costs and attributes and into the cfgId that is sent.
 */
import type { AscentStep } from '../../game/data';
import { feature } from '../../game/feature';
import type { Player } from '../../game/field/Player';
import { ascend, levelsOf } from '../../game/role/ascents';
import { attributesIn, shares } from '../../sample/items';
import { idOf, ranks, TYPES } from './content';

const NAME = 'lookRanks';

function stepOf(type: number, step: number, career: number): AscentStep | undefined {
    // Beyond the last step there is no row and so no step. The attribute string is split by
    // career, counted from 1; step 0 has none.
    const row = ranks[idOf(type, step)];
    return row && { cost: shares(row.cost), attributes: attributesIn(row.attribute?.split('&')[career - 1]) };
}

function tell({ role, session }: Player): void {
    const steps = levelsOf(role, NAME);
    session.send(
        253003,
        TYPES.map(type => ({ type, cfgId: idOf(type, steps[type] ?? 0) })),
    );
}

export default feature({
    ladders: { [NAME]: { step: stepOf } },
    requests: {
        253002({ player }) {
            if (player) tell(player);
        },
        253001({ server, player }, type) {
            if (player && TYPES.includes(type) && ascend(server, player, NAME, type)) tell(player);
        },
    },
});
