import { calendar } from '../../game/activities/calendar';
import { feature } from '../../game/feature';
import type { Player } from '../../game/field/Player';
import type { GameServer } from '../../game/GameServer';
import { kept } from '../../game/role/kept';
import { REWARDS, TASKS } from './content';

const [BEGUN, DONE] = [2, 3];

/** Tasks begin with their day; until then nothing counts for them. */
const begunOf = kept('sevenGoals', () => ({ days: 0 }));

function begin(server: GameServer, player: Player): void {
    const { role, session } = player;
    const begun = begunOf(role);
    const { day: today } = calendar(role, server.date);
    for (const { type, id, day } of [...TASKS, ...REWARDS]) {
        if (day > today) delete role.tasks[type];
        else if (day > begun.days) {
            role.tasks[type] = { id, state: BEGUN, counts: {} };
            session.send(102001, { taskId: id, state: BEGUN, goalDataList: [{ goalId: id, curCount: 0 }] });
        }
    }
    begun.days = Math.max(begun.days, today);
}

export default feature({
    welcome: begin,
    newDay: begin,
    finished(_server, { role, session }, finished) {
        const day = TASKS.find(({ id }) => id === finished)?.day;
        const reward = REWARDS.find(one => one.day === day);
        const progress = reward && role.tasks[reward.type];
        if (!reward || !progress) return;
        const count = (progress.counts[reward.id] ?? 0) + 1;
        progress.counts[reward.id] = count;
        if (count >= reward.does.count) progress.state = DONE;
        session.send(102001, {
            taskId: reward.id,
            state: progress.state,
            goalDataList: [{ goalId: reward.id, curCount: count }],
        });
    },
});
