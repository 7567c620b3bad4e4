/*
 * Shows a player the trial's map and then the bosses through `tell`, and sets revival to home.
 */
import { feature } from '../../game/feature';
import { TRIAL } from './content';

export default feature({
    events: {
        [TRIAL]: {
            revival: { at: 'home' },
            tell({ server }, player) {
                server.bosses.showMap(player, TRIAL);
                server.bosses.show(player);
            },
        },
    },
});
