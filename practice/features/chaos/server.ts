import { conditions } from '../../../content/tables/conditions';
import type { AscentStep } from '../../game/data';
import { feature } from '../../game/feature';
import type { Player } from '../../game/field/Player';
import { ascend, levelsOf } from '../../game/role/ascents';
import { attributesIn, shares } from '../../sample/items';
import { powers, TYPES } from './content';

const NAME = 'chaos';
/** The chaos itself; the other types are powers in it. */
const WHOLE = 1;

function stepOf(type: number, level: number, career: number): AscentStep | undefined {
    const row = powers[type]?.[level];
    const needed = Number(conditions[row?.conditions ?? '']?.conditionParam ?? 0);
    const attributes = attributesIn(row?.attribute?.split('&')[career - 1]);
    return row && { cost: shares(row.cost), attributes, level: needed };
}

function tell({ role, session }: Player): void {
    const levels = levelsOf(role, NAME);
    const beans = TYPES.map(type => ({ type, level: levels[type] ?? 0, cfgId: levels[type] ?? 0 }));
    const sum = beans.reduce((total, { level }) => total + level, 0);
    session.send(243001, { yaZhiLevel: sum, desc: `混沌初开，清浊自分。已凝聚灵力${sum}层。`, beans });
}

export default feature({
    ladders: { [NAME]: { step: stepOf } },
    seen: role => ({ shenWeiLV: levelsOf(role, NAME)[WHOLE] ?? 0 }),
    requests: {
        243003({ player }) {
            if (player) tell(player);
        },
        243002({ server, player }, type) {
            if (player && TYPES.includes(type) && ascend(server, player, NAME, type)) tell(player);
        },
    },
});
