import { feature } from '../../game/feature';
import { buyDaily, stateOf, tellDaily } from './daily';

export default feature({
    welcome: (_server, player) => tellDaily(player),
    paid(server, player, product) {
        buyDaily(server, player, product);
        tellDaily(player);
    },
    newDay(_server, player) {
        stateOf(player.role).today = [];
        tellDaily(player);
    },
});
