import { PAY, payOf } from '../../../content/tables/instanceBoxes';
import { ITEM } from '../../../content/tables/items/ids';
import { feature } from '../../game/feature';
import { shares } from '../../sample/items';
import { TOMB } from './content';

const CHANCE = 0.1;

export default feature({
    runs: {
        [TOMB]: {
            wavesFrom: { x: 22, y: 24 },
            won: shares(payOf(PAY.medium)),
            tell: (run, { session }) => session.send(71060, Number(run.foes.size === 0)),
        },
    },
    did(server, player, deed, what) {
        if (deed === 'use' && what === ITEM.treasureMap && !player.field && server.random() < CHANCE)
            server.instances.enter(player, TOMB);
    },
});
