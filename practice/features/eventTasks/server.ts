/*
 * Runs three events on one kept state per role: bounties for kills, offerings that summon a boss,
 * and a count of spending. Deeds reach `did`, which moves the bounty, the boss or the spending;
 * requests pay out a bounty or take an offering. After a change the client gets the new state, by
 * `tellTask` for one bounty and by `tellSacrifice` for offerings and boss together. The boss goes
 * from away to here by a complete sacrifice, to killed by its death, and back to away on the next
 * day.
 */
import { CHIEF } from '../../../content/tables/monsters';
import { stepsDue } from '../../game/activities/due';
import { feature } from '../../game/feature';
import type { Player } from '../../game/field/Player';
import { kept } from '../../game/role/kept';
import { shares } from '../../sample/items';
import { BOUNTIES, HOLIDAY, OFFERINGS, SACRIFICE, SPENDING, TASKS } from './content';

const TALISMANS = 2;
const [OPEN, READY, TAKEN] = [0, 1, 2];
/**
 * `isAlive` carries these numbers as they are, so the client can tell a killed boss from one that
 * has not come.
 */
const BOSS = { away: 0, here: 1, killed: 2 };
/** Who comes when the sacrifice is complete. */
const EMPERORS_BOSS = CHIEF.zhangMancheng;

/** `done`: by bounty; `offered`: by order. */
const eventsOf = kept('eventTasks', () => ({
    done: {} as Record<number, number>,
    taken: [] as number[],
    offered: {} as Record<number, number>,
    boss: BOSS.away,
    spent: 0,
}));

type Task = (typeof TASKS)[number];

function beanOf({ role }: Player, { id, goal }: Task) {
    const { done, taken } = eventsOf(role);
    const process = done[id] ?? 0;
    // Taken is asked first: a paid bounty keeps its full count and would otherwise look ready
    // again.
    return { id, cfgId: id, status: taken.includes(id) ? TAKEN : process >= goal ? READY : OPEN, process, goal };
}

const tellTask = (player: Player, task: Task): void =>
    player.session.send(4119, { activityId: BOUNTIES, task: beanOf(player, task) });

function tellSacrifice({ role, session }: Player): void {
    const { offered, boss } = eventsOf(role);
    const taskInfo = OFFERINGS.map(({ order }) => ({ order, count: offered[order] ?? 0 }));
    session.send(4214, { taskInfo });
    session.send(4235, { isAlive: boss });
}

export default feature({
    welcome(_server, player) {
        player.session.send(4118, { activityId: BOUNTIES, tasks: TASKS.map(task => beanOf(player, task)) });
        tellSacrifice(player);
    },
    due(_server, player) {
        const ready = TASKS.filter(task => beanOf(player, task).status === READY);
        return stepsDue('bounty', eventsOf(player.role).taken, ready);
    },
    /** What was offered counts until its boss has come and fallen. */
    newDay(_server, player) {
        const state = eventsOf(player.role);
        if (state.boss === BOSS.killed) Object.assign(state, { offered: {}, boss: BOSS.away });
        tellSacrifice(player);
    },
    did(server, player, deed, what, times) {
        const state = eventsOf(player.role);
        if (deed === 'spendToday' && what === TALISMANS) {
            state.spent += times;
            server.activities.changed(player, SPENDING);
        }
        if (deed !== 'kill') return;
        if (what === EMPERORS_BOSS && state.boss === BOSS.here) {
            state.boss = BOSS.killed;
            tellSacrifice(player);
        }
        // One bounty per type can move: the first in the table's order that is not taken. While a
        // full one waits to be paid, kills for the one after it are not counted. With a goal of
        // 10, 9 done and 3 more kills give 10, and the other 2 go nowhere.
        for (const type of new Set(TASKS.map(task => task.type))) {
            const task = TASKS.find(one => one.type === type && !state.taken.includes(one.id));
            const done = state.done[task?.id ?? 0] ?? 0;
            if (task?.monster !== what || done >= task.goal) continue;
            state.done[task.id] = Math.min(task.goal, done + times);
            tellTask(player, task);
        }
    },
    progress: (_server, { role }, activity) => (activity === SPENDING ? eventsOf(role).spent : undefined),
    requests: {
        4120({ server, player }, id) {
            const task = TASKS.find(one => one.id === id);
            if (!player || !task) return;
            if (beanOf(player, task).status !== READY) return player.session.refuse('当前不能领取');
            // A failed payout leaves the bounty untaken, so it can be asked for again.
            if (!server.activities.give(player, shares(task.reward))) return;
            eventsOf(player.role).taken.push(id);
            tellTask(player, task);
        },
        4236({ player }) {
            if (player) tellSacrifice(player);
        },
        4215({ server, player }, activity, phase, order, count) {
            const offering = OFFERINGS.find(one => one.order === order);
            const isKnown = [SACRIFICE, HOLIDAY].includes(activity) && phase === 1 && count > 0;
            if (!player?.session.understands(isKnown) || !offering) return;
            const rewards = shares(offering.reward).map(one => ({ ...one, count: one.count * count }));
            // Room is checked before the price is taken, since after the charge the result of
            // `give` is not looked at.
            if (!player.bag.takes(rewards, true)) return player.session.refuse('背包空间不足');
            if (!server.chargeAll(player, [{ itemId: offering.thing, count: offering.once * count }])) return;
            server.activities.give(player, rewards);
            const state = eventsOf(player.role);
            state.offered[order] = (state.offered[order] ?? 0) + count;
            const isComplete = OFFERINGS.every(one => (state.offered[one.order] ?? 0) >= one.count);
            // Offerings made while the boss is here or already killed still bring rewards, but
            // don't summon it again.
            if (isComplete && state.boss === BOSS.away) state.boss = BOSS.here;
            tellSacrifice(player);
        },
    },
});
