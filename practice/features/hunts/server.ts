/*
 * Runs the treasure hunts: turns each entry of the list into a rule for the draw, and answers
 * requests for hunts, the warehouse, exchanges and rewards for totals. Totals, hunts of the day
 * and steps taken are read from one book per role and activity, so answers about a hunt must be
 * made after its draw. Ids that aren't in the list may belong to hunts on maps, which get the
 * first chance at a request to hunt.
 */
import { Long } from '#net/messages/Long';
import { stepsDue } from '../../game/activities/due';
import type { Share } from '../../game/data';
import { bookOf, claimStep, type DrawRule, draw, nextFree } from '../../game/draws/draw';
import { HUNTED, recycleStored, storedDue, takeStored, tellStored } from '../../game/draws/warehouse';
import { feature } from '../../game/feature';
import type { Player } from '../../game/field/Player';
import type { GameServer } from '../../game/GameServer';
import { shares } from '../../sample/items';
import { tellSteps as tellMilestones } from '../huntSteps/server';
import { digFor, ownCount } from '../mapHunts/server';
import { HUNTS, offers, type Prize, steps } from './content';

type Hunt = (typeof HUNTS)[number];

const HONOURS = 603;
const PRECIOUS = 3;
/** What the kinds of 4138 mean. */
const TIMES: Readonly<Record<number, number>> = { 1: 1, 2: 10 };

const huntOf = (id: number): Hunt | undefined => HUNTS.find(hunt => hunt.id === id);

/**
 * Only tier 3 is in the sure lots, and the prizes go to the warehouse, not straight into the bag.
 */
const ruleOf = ({ id, pool, cost: [itemId, count], times: allowed, sure, free }: Hunt): DrawRule<Prize> => ({
    id,
    lots: pool,
    free,
    isStored: true,
    // Undefined stands for a number of hunts that isn't offered. Fifty of 54007 cost 20 × 50 =
    // 1000 lingfu.
    cost: times => (allowed.includes(times) ? [{ itemId, count: count * times }] : undefined),
    sure: { every: sure, lots: pool.filter(({ tier }) => tier === PRECIOUS) },
});

function tellCounts(server: GameServer, player: Player, activityId: number): void {
    const hunt = huntOf(activityId);
    const { total } = bookOf(server, player.role, activityId);
    const free = hunt && nextFree(server, player, ruleOf(hunt));
    const specialPersonList = [{ treasure: 'HUNT_TOTAL_NUM', count: total }];
    // The check is for a number, not for truth, so that a time of 0 would be told too.
    if (typeof free === 'number') specialPersonList.push({ treasure: 'HUNT_ACTIVITY_FREE_TIME', count: free });
    // An id without a hunt may be one on a map, whose count comes from there; if neither knows it,
    // the list is empty.
    const dug = ownCount(server, player, activityId);
    player.session.send(11032, { activityId, specialPersonList: hunt ? specialPersonList : dug ? [dug] : [] });
}

const tellSteps = (server: GameServer, { role, session }: Player, activityId: number): void =>
    session.send(4210, { activityId, rewardList: bookOf(server, role, activityId).taken });

/**
 * Null means that nothing was drawn. The milestones are told here since each hunt counts for them,
 * whichever request made it.
 */
function hunt(server: GameServer, player: Player, id: number, times: number): readonly Prize[] | null {
    const found = huntOf(id);
    const won = found ? draw(server, player, ruleOf(found), times) : null;
    if (!found) player.session.refuse('活动已结束');
    if (won) tellMilestones(server, player);
    return won;
}

/** How often the player has hunted for honours: no page asks for that. */
function tellHonours(server: GameServer, { role, session }: Player): void {
    const groupCounts = HUNTS.flatMap(({ id, showType }) =>
        showType === HONOURS ? { count: bookOf(server, role, id).total } : [],
    );
    session.send(4141, { groupCounts });
}

export default feature({
    welcome(server, player) {
        tellHonours(server, player);
        tellStored(player, HUNTED);
        for (const { id } of HUNTS) {
            tellSteps(server, player, id);
            tellCounts(server, player, id);
        }
    },
    due(server, player) {
        const reached = HUNTS.flatMap(({ id }) => {
            const { total, taken } = bookOf(server, player.role, id);
            // Steps reached include those already taken; stepsDue gets the taken ones beside them.
            const own = steps.filter(({ activityId, count }) => activityId === id && count <= total);
            return stepsDue('hunt', taken, own);
        });
        return [...reached, storedDue(player)];
    },
    requests: {
        11004({ player }, type) {
            if (player) tellStored(player, type);
        },
        11006({ server, player }, type, lid) {
            // A zero lid means all that is stored, any other just the one thing. Another type than
            // HUNTED matches nothing.
            if (player) takeStored(server, player, one => type === HUNTED && (lid.isZero() || lid.equals(one.lid)));
        },
        11008({ server, player }, type) {
            const isMoney = ({ itemId }: Share): boolean => server.data.item(itemId)?.kind === 'currency';
            if (player) takeStored(server, player, one => type === HUNTED && isMoney(one));
        },
        11029({ server, player }, type, lids) {
            if (player && type === 1)
                recycleStored(
                    server,
                    player,
                    lids.map(lid => lid.toNumber()),
                );
        },
        11033({ server, player }, activityId) {
            if (player) tellCounts(server, player, activityId);
        },
        11011({ server, player }, activityId, times) {
            // Digging on a map uses the same request. It has to be tried first, as hunt would
            // refuse its id as an activity that has ended.
            if (!player || digFor(server, player, activityId, times)) return;
            const won = hunt(server, player, activityId, times);
            if (!won) return;
            const item = won.map(({ itemId, count }) => ({ uniqueId: Long.Zero, itemId, count, jiPinBean: null }));
            // Read after the draw, so that the hunts just made are in it.
            const { today } = bookOf(server, player.role, activityId);
            tellCounts(server, player, activityId);
            player.session.send(11012, { activityId, item, count: times, huntCount: today });
        },
        4138({ server, player }, activityId, kind) {
            const found = huntOf(activityId);
            // Once this has passed, found is set and kind is 1 or 2; the fallbacks below serve the
            // types only.
            if (!player?.session.understands(found?.showType === HONOURS && kind in TIMES)) return;
            const won = hunt(server, player, activityId, TIMES[kind] ?? 0);
            if (!won) return;
            const { total } = bookOf(server, player.role, activityId);
            // Positions from 1, as treasuryReward numbers them. They are found by identity: a copy
            // of a prize would give 0.
            const rewardId = won.map(one => (found?.pool.indexOf(one) ?? 0) + 1);
            player.session.send(4142, { groupCounts: [{ count: total }], rewardId });
        },
        4136({ server, player }, id, type) {
            // Offer ids run from 1 to 5 on each page, so the type is needed too.
            const offer = offers.find(one => one.id === id && one.actType === type);
            if (!player?.session.understands(Boolean(offer)) || !offer) return;
            const rewards = shares(offer.rewardId);
            // Room is checked before the cost is taken, so a full bag loses nothing.
            if (!player.bag.takes(rewards, true)) player.session.refuse('背包空间不足');
            else if (server.chargeAll(player, shares(offer.costId))) server.activities.give(player, rewards);
        },
        4211({ server, player }, activityId) {
            if (player) tellSteps(server, player, activityId);
        },
        4209({ server, player }, activityId, id) {
            const step = steps.find(one => one.id === id && one.activityId === activityId);
            // An unknown step goes on as undefined, and the steps are told only after a payment.
            const isPaid =
                player && claimStep(server, player, activityId, step && { ...step, rewards: shares(step.reward) });
            if (isPaid) tellSteps(server, player, activityId);
        },
    },
});
