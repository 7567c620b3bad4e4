/*
 * Counts the enemies a player beats on each day of the event and pays for the goals he reaches. A
 * kill raises the count of today, a claim marks a day as taken, and each newly taken day may
 * complete a total, which goes out by mail. All of it rests on one saved record per role, from
 * which the state of a day is worked out anew whenever it is needed.
 */
import { calendar } from '../../game/activities/calendar';
import { stepsDue } from '../../game/activities/due';
import { feature } from '../../game/feature';
import type { Player } from '../../game/field/Player';
import type { GameServer } from '../../game/GameServer';
import { kept } from '../../game/role/kept';
import { shares } from '../../sample/items';
import { DAYS, LUXURY, TOTALS } from './content';

const STATE = { open: 0, ready: 1, taken: 2 } as const;
/** Enemies beaten by day, days that were claimed, and totals that were paid. */
const luxuryOf = kept('luxury', () => ({
    beaten: {} as Record<number, number>,
    taken: [] as number[],
    totals: [] as number[],
}));

/**
 * In `goalBean`, `goal` carries the number of the day and `total` the enemies to beat; `claims`
 * looks the day up by that same number. `now` is capped: 33 beaten of 30 is told as 30. A claimed
 * day still meets its goal, so `taken` has to be asked first.
 */
function beanOf({ role }: Player, { day, goal }: (typeof DAYS)[number]) {
    const { beaten, taken } = luxuryOf(role);
    const now = Math.min(goal, beaten[day] ?? 0);
    const rewardState = taken.includes(day) ? STATE.taken : now >= goal ? STATE.ready : STATE.open;
    return {
        activityId: LUXURY,
        day,
        group: 1,
        goalBean: { goal: day, goalType: 1, rewardState, rewardState2: 0, leftCount: 0, now, total: goal },
    };
}

/** Pays what so many days bring together. */
function payTotals(server: GameServer, player: Player): void {
    const { taken, totals } = luxuryOf(player.role);
    for (const { id, value, reward } of TOTALS) {
        if (value > taken.length || totals.includes(id)) continue;
        // Noted before the mail goes out, so a later call passes over this total.
        totals.push(id);
        server.mails.send(player, {
            title: '七日豪礼',
            sender: '系统',
            content: `累计达成${value}天。`,
            items: reward,
        });
    }
    player.session.send(4109, totals);
}

export default feature({
    welcome(_server, player) {
        player.session.send(
            4106,
            DAYS.map(day => beanOf(player, day)),
        );
        player.session.send(4109, luxuryOf(player.role).totals);
    },
    due(server, player) {
        const reached = DAYS.filter(day => beanOf(player, day).goalBean.rewardState === STATE.ready);
        const steps = reached.map(({ day: id, reward }) => ({ id, reward }));
        return stepsDue('luxury', luxuryOf(player.role).taken, steps).map(({ fetched, ...one }) => ({
            ...one,
            // The step's own callback runs first, because `payTotals` goes by the length of
            // `taken`.
            fetched() {
                fetched?.();
                payTotals(server, player);
            },
        }));
    },
    // Only kills of the current day count, and none once its goal is met. A day that was reached
    // but not claimed stays ready afterwards, since the record is kept by day.
    did(server, player, deed, _what, times) {
        const today = DAYS.find(({ day }) => day === calendar(player.role, server.date).day);
        if (deed !== 'kill' || !today) return;
        const { beaten } = luxuryOf(player.role);
        const before = beaten[today.day] ?? 0;
        if (before >= today.goal) return;
        beaten[today.day] = before + times;
        player.session.send(4108, beanOf(player, today));
    },
    // Answers false only for another activity or an unknown day; a refused claim still counts as
    // handled. The day is noted after the reward was given, so a failed `give` leaves it ready,
    // and before the two messages, which both read `taken`.
    claims(server, player, activity, goal) {
        const day = DAYS.find(one => one.day === goal);
        if (activity !== LUXURY || !day) return false;
        const isReady = beanOf(player, day).goalBean.rewardState === STATE.ready;
        if (!isReady) player.session.refuse('当前不能领取');
        else if (server.activities.give(player, shares(day.reward))) {
            luxuryOf(player.role).taken.push(goal);
            player.session.send(4108, beanOf(player, day));
            payTotals(server, player);
        }
        return true;
    },
});
