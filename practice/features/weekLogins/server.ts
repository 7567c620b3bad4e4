import { calendar } from '../../game/activities/calendar';
import { feature } from '../../game/feature';
import { kept } from '../../game/role/kept';
import { missed, OFTEN, SEVEN_DAYS, WEEKEND } from './content';

const [SUNDAY, SATURDAY] = [0, 6];
const OPEN = 0;

/** Saturdays and Sundays on which the player came. */
const weekendsOf = kept('weekendLogins', () => ({ days: 0 }));

export default feature({
    progress: (_server, { role }, activity) => (activity === WEEKEND ? weekendsOf(role).days : undefined),
    newDay({ date }, { role }) {
        if ([SUNDAY, SATURDAY].includes(new Date(date).getDay())) weekendsOf(role).days++;
    },
    requests: {
        /** On the last day whoever missed some may pay for them. */
        4258({ server, player }, id, type, goal) {
            const activity = player && server.activities.open(player).find(one => one.id === id);
            const day = activity?.goals.find(one => one.goal === goal && one.type === type);
            if (!player?.session.understands(id === SEVEN_DAYS || id === OFTEN) || !activity || !day) return;
            const isLast = calendar(player.role, server.date).day === activity.days;
            if (!isLast || server.activities.stateOf(player, activity, goal) !== OPEN)
                return player.session.refuse('当前不能补签');
            if (!player.bag.takes(day.rewards, true)) return player.session.refuse('背包空间不足');
            if (!server.charge(player, missed.itemId, missed.count)) return;
            if (server.activities.pay(player, id, day)) server.activities.tellGoal(player, activity, goal);
        },
    },
});
