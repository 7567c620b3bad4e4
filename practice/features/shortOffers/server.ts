import { feature } from '../../game/feature';
import { SURPRISE_GROUP } from './content';

export default feature({
    /** No button asks for this group. */
    welcome: (server, player) => server.activities.showGroup(player, SURPRISE_GROUP),
});
