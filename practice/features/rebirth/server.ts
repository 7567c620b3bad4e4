import type { AscentStep } from '../../game/data';
import { feature } from '../../game/feature';
import type { Player } from '../../game/field/Player';
import type { Role } from '../../game/Role';
import { ascend, levelsOf } from '../../game/role/ascents';
import { attributesIn, shares } from '../../sample/items';
import { idOf, steps } from './content';

const NAME = 'rebirth';
/** Every map of this world lies on it. */
const LAND = 1;

function stepOf(_part: number, at: number): AscentStep | undefined {
    const step = steps[at];
    return step && { cost: shares(step.costitem?.split('|')[0]), attributes: attributesIn(step.attr) };
}

const placeOf = ({ role }: { role: Role }): number => levelsOf(role, NAME)[0] ?? 0;
const rebirthsOf = (whose: { role: Role }): number => steps[placeOf(whose)]?.level ?? 0;
const tell = (player: Player): void => player.session.send(8007, idOf(rebirthsOf(player)));

export default feature({
    ladders: { [NAME]: { step: stepOf } },
    welcome: (_server, player) => tell(player),
    seen: role => ({ rein: rebirthsOf({ role }) }),
    ranked: role => ({ rein: idOf(rebirthsOf({ role })) }),
    requests: {
        8009({ server, player }, choice) {
            if (!player) return;
            const at = placeOf(player);
            const price = steps[at]?.costitem?.split('|')[choice - 1];
            if (!price) return player.session.refuse('当前已为最高等级');
            if (steps[at + 1]?.landid !== LAND) return player.session.refuse('请前往下一大陆');
            if (ascend(server, player, NAME, 0, { cost: shares(price) })) tell(player);
        },
    },
});
