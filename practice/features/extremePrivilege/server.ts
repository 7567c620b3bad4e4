import { feature } from '../../game/feature';
import { PRIVILEGE } from './content';

export default feature({
    paid(server, player, product) {
        if (product === PRIVILEGE) server.challenge.grant(player);
    },
});
