import type { ActivityGoalBean } from '#net/messages/groups/ActivityModel';
import type { ActivityData, Share } from '../data';
import type { Deed } from '../feature';
import { features } from '../features';
import type { Player } from '../field/Player';
import type { GameServer } from '../GameServer';
import { REASON } from '../role/Bag';
import { tellElixirs } from '../role/elixirs';
import { tellSticks } from '../role/sticks';
import { calendar, dayNumber } from './calendar';
import type { Due } from './due';
import { fundDays } from './Funds';
import { dueTo, postLapsed, serverAt } from './unfetched';

const STATE = { open: 0, ready: 1, taken: 2 };
/** The type of goals that everybody can reach. */
export const GOAL = 1;
const [A_MINUTE, A_DAY] = [60_000, 86_400_000];

/** Activities with goals: counts what players do, and pays for it. */
export class Activities {
    constructor(private readonly server: GameServer) {
        const look = (): void => {
            this.beginWorldDay();
            for (const player of server.players()) if (this.beginDay(player)) this.greetDay(player);
        };
        // on the minute, so that nothing that is done after midnight counts for the old day
        server.clock.after(A_MINUTE - (server.date % A_MINUTE), () => {
            look();
            server.clock.every(A_MINUTE, look);
        });
    }

    /** A role comes into the game: it hears which day it is. */
    entered(player: Player): void {
        if (!this.beginDay(player)) player.session.send(32001, calendar(player.role, this.server.date));
        this.showToday(player);
    }

    showGroup(player: Player, groupId: number): void {
        const activities = this.open(player)
            .filter(({ group }) => group === groupId)
            .map(activity => ({
                activityId: activity.id,
                goalBean: activity.goals.map(({ goal }) => this.bean(player, activity, goal)),
            }));
        player.session.send(4004, { groupId, activities });
    }

    claim(player: Player, id: number, goal: number): void {
        const activity = this.open(player).find(one => one.id === id);
        const reward = activity?.goals.find(one => one.goal === goal);
        if (!activity || !reward) return player.session.refuse('活动已结束');
        const { rewardState } = this.bean(player, activity, goal);
        if (rewardState !== STATE.ready)
            return player.session.refuse(rewardState === STATE.taken ? '奖励已经领取' : '尚未达成领取条件');
        if (this.pay(player, id, reward)) this.tellGoal(player, activity, goal);
    }

    /** 1: the goal's reward waits to be claimed. */
    stateOf(player: Player, activity: ActivityData, goal: number): number {
        return this.bean(player, activity, goal).rewardState;
    }

    /** Whether a pass pays for a goal, too, and has not yet. */
    isDoubled(player: Player, activity: ActivityData, goal: number): boolean {
        return this.bean(player, activity, goal).rewardState2 === STATE.ready;
    }

    /** What a claim has changed. */
    tellGoal(player: Player, activity: ActivityData, goal: number): void {
        const { goalType, leftCount, rewardState: state, rewardState2: state2 } = this.bean(player, activity, goal);
        player.session.send(4002, {
            group: activity.group,
            activityId: activity.id,
            goal,
            type: goalType,
            leftCount,
            state,
            state2,
        });
    }

    /** Hands over a reward that is due; false: the bag has no room for it. */
    pay(player: Player, id: number, { goal, rewards }: ActivityData['goals'][number]): boolean {
        if (!this.give(player, rewards)) return false;
        const { taken } = player.role.activities;
        taken[id] = [...(taken[id] ?? []), goal];
        player.role.activities.takenAt = { ...player.role.activities.takenAt, [id]: this.server.seconds };
        return true;
    }

    /** False: the bag has no room for it, and the player knows. */
    give(player: Player, rewards: readonly Share[]): boolean {
        if (!player.bag.takes(rewards, true)) {
            player.session.refuse('背包空间不足');
            return false;
        }
        for (const { itemId, count } of rewards) player.bag.give(itemId, count, true);
        this.server.bagChanged(player, REASON.plain);
        return true;
    }

    /** The player has done something that activities may count. */
    count(player: Player, does: Deed, what: number, times = 1): void {
        for (const one of features()) one.did?.(this.server, player, does, what, times);
        const { counts } = player.role.activities;
        for (const activity of this.open(player)) {
            if (activity.does !== does || (activity.whats.length && !activity.whats.includes(what))) continue;
            const before = counts[activity.id] ?? 0;
            counts[activity.id] = before + times;
            if (!activity.daily) this.tellProgress(player, activity, before);
            else if (before < activity.daily) this.showGroup(player, activity.group);
        }
    }

    /** A feature counts this activity by itself, and the player has come further. */
    changed(player: Player, id: number): void {
        const activity = this.open(player).find(one => one.id === id);
        if (activity) this.showGroup(player, activity.group);
    }

    /** The player has risen by some levels. */
    risen(player: Player, from: number): void {
        for (const activity of this.open(player))
            if (activity.does === 'level') this.tellProgress(player, activity, from);
    }

    /** What has ended is ranked and paid while all roles are as they were at midnight. */
    private beginWorldDay(): void {
        const world = this.server.saves.shared('day', () => ({ last: 0 }));
        const today = dayNumber(this.server.date);
        if (world.last === today) return;
        world.last = today;
        for (const one of features()) one.midnight?.(this.server);
    }

    /** The role's first moment on a new day; false: it was here today. */
    private beginDay(player: Player): boolean {
        const { role, session } = player;
        const today = dayNumber(this.server.date);
        const { activities } = role;
        this.beginWorldDay();
        if (activities.day === today) return false;
        const noon = new Date(this.server.date).setHours(12);
        const due = dueTo(serverAt(this.server, noon - A_DAY * (today - activities.day)), player);
        Object.assign(activities, { day: today, logins: activities.logins + 1 });
        activities.gifts = [];
        this.server.onlineTime.beginDay(role);
        this.server.funds.beginDay(role);
        for (const { id, daily } of this.server.data.activities) if (daily) delete activities.counts[id];
        for (const { id, does, from } of this.open(player))
            if (does === 'login' && from > 1) activities.counts[id] = (activities.counts[id] ?? 0) + 1;
        session.send(32001, calendar(role, this.server.date));
        for (const one of features()) one.newDay?.(this.server, player);
        postLapsed(this.server, player, due);
        // a clock that was set back would pay for it once more
        if (role.paid && role.paid.day !== today)
            Object.assign(role.paid, { day: today, today: 0, coinsToday: 0, packs: {} });
        return true;
    }

    /** What the day has brought so far, of which the messages of groups say nothing. */
    private showToday(player: Player): void {
        this.server.onlineTime.entered(player);
        this.server.dailyGifts.tell(player);
        this.server.funds.tell(player);
    }

    /** Who was here at midnight hears of what may be had anew. */
    private greetDay(player: Player): void {
        this.showToday(player);
        for (const group of new Set(this.open(player).map(activity => activity.group))) this.showGroup(player, group);
        const { bosses, challenge, guilds, hunts, instances, packets, payments, works } = this.server;
        payments.tell(player);
        hunts.welcome(player);
        bosses.allowances.show(player);
        instances.tellAllEntries(player);
        challenge.show(player);
        tellSticks(this.server, player);
        tellElixirs(this.server, player);
        if (!guilds.of(player.role)) return;
        works.tellGround(player);
        packets.show(player);
        player.session.send(23034);
    }

    /** Those that run, or still pay. */
    open({ role }: Player, { date }: Pick<GameServer, 'date'> = this.server): ActivityData[] {
        const { day } = calendar(role, date);
        return this.server.data.activities.filter(({ from, listed }) => from <= day && day <= listed);
    }

    /** Goals whose rewards wait to be claimed. */
    *due(server: GameServer, player: Player): Generator<Due> {
        const { taken } = player.role.activities;
        for (const activity of this.open(player, server))
            for (const { goal, rewards } of activity.does === 'online' ? [] : activity.goals) {
                const { id, daily } = activity;
                if (this.bean(player, activity, goal, server).rewardState !== STATE.ready) continue;
                const fetched = (): void => {
                    taken[id] = [...(taken[id] ?? []), goal];
                };
                yield { name: `goal ${id} ${goal}`, rewards, ...(daily && { fetched }) };
            }
    }

    private progress(server: GameServer, player: Player, { id, does, from }: ActivityData): number {
        const { role } = player;
        if (does === 'login' && from === 1) return role.activities.logins;
        if (does === 'level') return role.level;
        if (does === 'fund') return fundDays(role, id);
        if (does === 'own') return features().flatMap(one => one.progress?.(server, player, id) ?? [])[0] ?? 0;
        return role.activities.counts[id] ?? 0;
    }

    private bean(player: Player, activity: ActivityData, goal: number, server = this.server): ActivityGoalBean {
        const now = this.progress(server, player, activity);
        const isTaken = player.role.activities.taken[activity.id]?.includes(goal);
        const isReached = activity.daily
            ? this.isNext(server, player, activity, goal) && now >= activity.daily
            : now >= goal;
        const rewardState = isTaken ? STATE.taken : isReached ? STATE.ready : STATE.open;
        const pass = isReached ? features().flatMap(one => one.doubles?.(player, activity.id) ?? [])[0] : undefined;
        const rewardState2 = pass?.taken.includes(goal) ? STATE.taken : pass ? STATE.ready : STATE.open;
        const goalType = activity.goals.find(one => one.goal === goal)?.type ?? GOAL;
        return { goal, goalType, rewardState, rewardState2, leftCount: 0, now, total: goal };
    }

    /** Gifts that come one a day. */
    private isNext({ date }: GameServer, { role }: Player, { id, goals }: ActivityData, goal: number): boolean {
        const { taken, takenAt } = role.activities;
        const last = (takenAt?.[id] ?? 0) * 1000;
        return goals[taken[id]?.length ?? 0]?.goal === goal && dayNumber(last) !== dayNumber(date);
    }

    /** Tells of the goals that were not reached before, and always of the last one: pages show how much it is by now. */
    private tellProgress(player: Player, activity: ActivityData, before: number): void {
        const last = activity.goals.at(-1)?.goal;
        for (const { goal } of activity.goals) {
            if (goal <= before && goal !== last) continue;
            const {
                goalType: type,
                now,
                rewardState: state,
                rewardState2: state2,
                total,
            } = this.bean(player, activity, goal);
            const { id: activityId, group } = activity;
            player.session.send(4012, { group, activityId, goal, type, now, state, state2, total });
        }
    }
}
