import { dayNumber } from '../../game/activities/calendar';
import { feature } from '../../game/feature';
import { REBATE } from './content';

const CENTS = 100;

/** The rebate begins anew each day. */
export default feature({
    progress({ date }, { role }, activity) {
        if (activity !== REBATE) return undefined;
        return role.paid?.day === dayNumber(date) ? CENTS * (role.paid.today + role.paid.coinsToday) : 0;
    },
    paid(server, player) {
        server.activities.changed(player, REBATE);
    },
    newDay(_server, { role }) {
        delete role.activities.taken[REBATE];
    },
});
