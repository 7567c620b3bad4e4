import { calendar, dayNumber } from '../../game/activities/calendar';
import { stepsDue } from '../../game/activities/due';
import { feature } from '../../game/feature';
import type { Player } from '../../game/field/Player';
import type { GameServer } from '../../game/GameServer';
import { kept } from '../../game/role/kept';
import { shares } from '../../sample/items';
import { dayGifts, type Task, tasks } from './content';

const CENTS = 100;
const State = { open: 0, ready: 1, taken: 2 } as const;

/** Yuan by the server's days, the tasks that were claimed, and today's gifts. */
const stateOf = kept('rechargeDays', () => ({
    days: {} as Record<number, number>,
    taken: [] as number[],
    gifts: [] as number[],
}));

const activities = Object.keys(tasks).map(Number);
const stagesOf = (activity: number) => Object.entries(tasks[activity] ?? {});

const tasksOf = (activity: number): Task[] => stagesOf(activity).flatMap(([, stage]) => stage);

/** What was recharged on each day of an activity that counts: it asks for so many of them, whichever they are. */
function daysOf({ role }: Player, activity: number): number[] {
    const all = tasksOf(activity);
    const least = all[0]?.money ?? 0;
    return Object.entries(stateOf(role).days).flatMap(([day, yuan]) =>
        Number(day) <= all.length && yuan >= least ? yuan : [],
    );
}

function tell(player: Player, activityId: number): void {
    const { taken } = stateOf(player.role);
    const stages = stagesOf(activityId);
    const current =
        stages.find(([, stage]) => stage.some(({ id }) => !taken.includes(id))) ?? stages[stages.length - 1];
    player.session.send(4241, {
        activityId,
        type: Number(current?.[0] ?? 1),
        alreadyRewardList: tasksOf(activityId).flatMap(({ id }) => (taken.includes(id) ? id : [])),
        bean: daysOf(player, activityId).map((yuan, at) => ({ key: String(at + 1), value: String(yuan) })),
    });
}

function giftState({ date }: GameServer, { role }: Player, { id, money }: { id: number; money: number }): number {
    const { paid } = role;
    const today = paid?.day === dayNumber(date) ? CENTS * (paid.today + paid.coinsToday) : 0;
    return stateOf(role).gifts.includes(id) ? State.taken : today >= money ? State.ready : State.open;
}

export default feature({
    welcome(server, player) {
        for (const activity of activities) tell(player, activity);
        server.payments.tellToday(player);
    },
    dayGifts: (server, player) =>
        dayGifts.map(gift => ({ cfgId: gift.id, sequence: gift.sequence, state: giftState(server, player, gift) })),
    due: (server, player) => [
        ...dayGifts
            .filter(gift => gift.money && giftState(server, player, gift) === State.ready)
            .map(({ id, reward }) => ({ name: `day gift ${id}`, rewards: shares(reward) })),
        ...activities.flatMap(activity => {
            const all = tasksOf(activity).map(({ id, rate: reward }) => ({ id, reward }));
            const reached = all.slice(0, daysOf(player, activity).length);
            return stepsDue('recharge days', stateOf(player.role).taken, reached, all.length);
        }),
    ],
    newDay(server, player) {
        stateOf(player.role).gifts = [];
        server.payments.tellToday(player);
    },
    paid(server, player, _product, yuan) {
        const { days } = stateOf(player.role);
        const { day } = calendar(player.role, server.date);
        days[day] = (days[day] ?? 0) + yuan;
        for (const activity of activities) tell(player, activity);
    },
    requests: {
        4239({ player }, activity) {
            if (player?.session.understands(activities.includes(activity))) tell(player, activity);
        },
        4240({ server, player }, wanted, activity) {
            const task = tasksOf(activity).find(({ id }) => id === wanted);
            if (!player?.session.understands(task !== undefined) || !task) return;
            const { taken } = stateOf(player.role);
            if (daysOf(player, activity).length < task.day2) return player.session.refuse('尚未达成领取条件');
            if (taken.includes(wanted)) return player.session.refuse('奖励已经领取');
            if (!server.activities.give(player, shares(task.rate))) return;
            taken.push(wanted);
            tell(player, activity);
        },
        39107({ server, player }, wanted) {
            const gift = dayGifts.find(({ id }) => id === wanted);
            if (!player?.session.understands(gift !== undefined) || !gift) return;
            if (giftState(server, player, gift) !== State.ready) return player.session.refuse('当前不能领取');
            if (!server.activities.give(player, shares(gift.reward))) return;
            stateOf(player.role).gifts.push(wanted);
            server.payments.tellToday(player);
        },
        39105({ server, player }) {
            if (player) server.dailyGifts.tell(player);
        },
    },
});
