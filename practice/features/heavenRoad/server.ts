/*
 * Runs the climb up the tower, its daily pay and the fund that rewards floors passed. A won run
 * raises `passed`; a new day copies that to `before`, from which the daily reward is taken, while
 * the fund compares `passed` with its goals. Progress in the tower and in the fund is kept apart
 * for each role, and the client is told again after changes.
 */
import { feature } from '../../game/feature';
import type { Player } from '../../game/field/Player';
import type { GameServer } from '../../game/GameServer';
import { kept } from '../../game/role/kept';
import { shares } from '../../sample/items';
import { FIRST_FLOOR, FUND, floors, fund, guardsOf, productOf, TOWER } from './content';

/** `passed`: the highest floor, 0 for none; `before`: the highest one at the end of the last day. */
const roadOf = kept('heavenRoad', () => ({ passed: 0, before: 0, isPaid: false }));
/** `taken`: rows of the round that were claimed. */
const fundOf = kept('heavenFund', () => ({ round: 1, hasBought: false, taken: [] as number[] }));
const PLACE = { x: 22, y: 24 };

/**
 * With nothing passed, 0 falls back to 100000, which makes the first floor 100001. Above the top
 * the result is an id without a floor, and callers have to allow for that.
 */
const floorAhead = ({ role }: Player): number => (roadOf(role).passed || FIRST_FLOOR - 1) + 1;

function tell(player: Player): void {
    const { passed, before, isPaid } = roadOf(player.role);
    player.session.send(235004, { configId: passed, yestConfigId: before, receive: Number(isPaid) });
}

function claim(server: GameServer, player: Player): void {
    const road = roadOf(player.role);
    // Pays for where the player stood when the day began, not for floors won since. On the first
    // day `before` is 0, which has no floor, and the claim is refused.
    const floor = floors[road.before];
    if (!floor || road.isPaid) return player.session.refuse('没有可领取的奖励');
    road.isPaid = true;
    server.instances.pay(player, shares(floor.dayRewards));
    tell(player);
}

const rowsOf = ({ role }: Player) => fund[fundOf(role).round] ?? [];
/**
 * Goals are floor numbers while `passed` is an id, so it goes through the table first: 100010
 * becomes 10. Without any floor the number is 0.
 */
const hasPassed = ({ role }: Player, goal = 0): boolean => (floors[roadOf(role).passed]?.num ?? 0) >= goal;

function tellFund(player: Player): void {
    const { round, hasBought: senior, taken: rewardList } = fundOf(player.role);
    // Each entry joins goal and state, such as `2#1` for passed and `12#0` for not yet.
    const alreadyPass = rowsOf(player).map(({ goals }) => `${goals}#${Number(hasPassed(player, goals))}`);
    player.session.send(4269, { alreadyPass, round, senior, rewardList });
}

/** Pays for a floor. With the last one of a round the next round begins. */
function claimFund(server: GameServer, player: Player, id: number): void {
    const own = fundOf(player.role);
    const row = rowsOf(player).find(one => one.id === id);
    // Rows are looked up in the current round only, so an id of an earlier or later round is
    // refused here too.
    if (!row || !own.hasBought || own.taken.includes(id) || !hasPassed(player, row.goals))
        return player.session.refuse('没有可领取的奖励');
    // If the reward can't be given, the row stays unclaimed and can be asked for again.
    if (!server.activities.give(player, shares(row.reward))) return;
    own.taken.push(id);
    // After round 3 this moves on to 4, which has no rows: the list is then empty and further
    // claims are refused.
    if (own.taken.length === rowsOf(player).length)
        Object.assign(own, { round: own.round + 1, hasBought: false, taken: [] });
    tellFund(player);
}

export default feature({
    ranked: role => ({ tongTianRoadId: roadOf(role).passed }),
    // Answers true for a fund product that isn't on offer now: the current round's once bought,
    // and those of other rounds. In round 1 the product of round 2 counts as owned. Products
    // outside the fund give false.
    owns({ role }, product) {
        const { round, hasBought } = fundOf(role);
        const isFund = Object.keys(fund).some(one => productOf(Number(one)) === product);
        return isFund && (hasBought || product !== productOf(round));
    },
    paid(_server, player, product) {
        const own = fundOf(player.role);
        // Payments for other products arrive here as well and must not open the round.
        if (product !== productOf(own.round)) return;
        own.hasBought = true;
        tellFund(player);
    },
    runs: {
        [TOWER]: {
            revival: { at: 'never' },
            whyNot: player => (floors[floorAhead(player)] ? undefined : '已登临绝顶'),
            begun(run) {
                for (const player of run.people)
                    run.send({ ...guardsOf(floors[floorAhead(player)]?.num ?? 1), from: PLACE });
            },
            ended(run, player, hasWon) {
                // Read before `passed` changes; afterwards it would name the floor above the one
                // just fought for.
                const configId = floorAhead(player);
                const floor = floors[configId];
                if (hasWon && floor) {
                    roadOf(player.role).passed = configId;
                    run.server.instances.pay(player, shares(floor.rewards));
                    tell(player);
                    tellFund(player);
                } else run.server.instances.pay(player, shares(floor?.show));
                // the client itself tells the dead that they have failed
                if (player.hp > 0) run.tellResult(player, 235005, { configId, success: Number(hasWon) });
            },
        },
    },
    newDay(_server, player) {
        const road = roadOf(player.role);
        // `before` has to be taken over together with the reset, so that one day's climb is paid
        // on the next. From here on `passed` may rise without changing today's reward.
        Object.assign(road, { before: road.passed, isPaid: false });
        tell(player);
    },
    requests: {
        4270({ server, player }, activity, id) {
            if (player?.session.understands(activity === FUND)) claimFund(server, player, id);
        },
        4271({ player }, activity) {
            if (player?.session.understands(activity === FUND)) tellFund(player);
        },
        235001({ player }) {
            if (player) tell(player);
        },
        235002({ server, player }) {
            if (player) server.instances.enter(player, TOWER);
        },
        235003({ server, player }) {
            if (player) claim(server, player);
        },
    },
});
