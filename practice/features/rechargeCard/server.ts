import { feature } from '../../game/feature';
import { CARD, PRODUCT } from './content';

export default feature({
    uses: {
        [CARD](server, player, times) {
            for (let card = 0; card < times; card++) server.payments.payWithCard(player, PRODUCT);
            return times;
        },
    },
});
