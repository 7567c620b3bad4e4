/*
 * Pays the rewards of passes by the player's count of logins and by the tiers that are owned.
 * State is kept for each pass: the claimed rows and two flags, one set by talismans and one by a
 * payment. Both claims and the list of rewards still due go through the same test, so they agree
 * on what is reached. Each change is followed by a record of that pass to the client.
 */
import { stepsDue } from '../../game/activities/due';
import { feature } from '../../game/feature';
import type { Player } from '../../game/field/Player';
import type { GameServer } from '../../game/GameServer';
import { kept } from '../../game/role/kept';
import { shares } from '../../sample/items';
import { DAYS, passes, productOf, TIER } from './content';

const TALISMANS = 2;

interface Pass {
    /**
     * Numbers of the reward rows that were claimed, not days.
     */
    taken: number[];
    /** Whether the tiers for money of the game, and for money, were bought. */
    money: number;
    /**
     * 0 or 1, like `money`; both are sent to the client as numbers.
     */
    rmb: number;
}

const passesOf = kept<Record<number, Pass>>('dayPasses', () => ({}));

function passOf({ role }: Player, id: number): Pass {
    const all = passesOf(role);
    // Created on first use and stored at once, so callers can change the returned object and the
    // change stays with the role.
    all[id] ??= { taken: [], money: 0, rmb: 0 };
    return all[id];
}

const ALL = Object.keys(passes).map(Number);

function tell(player: Player, activityId: number): void {
    const { taken, money, rmb } = passOf(player, activityId);
    player.session.send(4267, {
        activityId,
        rewardList: taken,
        moneyInvestment: money,
        rmbInvestment: rmb,
        openActivityLoginDay: player.role.activities.logins,
    });
}

type Reward = (typeof passes)[number][number];

/** Whether the player has reached a day of a pass, and owns the tier that pays for it. */
function isReached(player: Player, { activityId = 0, type = 0, day = 0 }: Reward): boolean {
    const { money, rmb } = passOf(player, activityId);
    // Type 1 is free, 2 needs `money` and 3 needs `rmb`. A type of 0 looks up index -1, finds
    // undefined and fails the comparison. Logins are not counted from the purchase, so a tier
    // bought at the fifth login opens days 1 to 5 together.
    return [true, money > 0, rmb > 0][type - 1] === true && player.role.activities.logins >= day;
}

const tellAll = (_server: GameServer, player: Player): void => {
    for (const id of ALL) tell(player, id);
};

export default feature({
    welcome: tellAll,
    due: (_server, player) =>
        ALL.flatMap(id => {
            // Includes rows that were already claimed; `taken` is passed along with them.
            const reached = passes[id]?.filter(row => isReached(player, row)) ?? [];
            const steps = reached.map(({ id = 0, reward }) => ({ id, reward }));
            return stepsDue('day pass', passOf(player, id).taken, steps, DAYS);
        }),
    newDay: tellAll,
    // Only a payment makes a product owned; the tier for talismans does not count.
    owns: (player, product) => ALL.some(id => productOf(id) === product && passOf(player, id).rmb > 0),
    paid(_server, player, product) {
        const id = ALL.find(one => productOf(one) === product);
        // Payments for other things arrive here, too, and change nothing.
        if (id === undefined) return;
        passOf(player, id).rmb = 1;
        tell(player, id);
    },
    requests: {
        4266({ server, player }, rowId) {
            // Row numbers are unique across the passes, so the row itself tells which pass it
            // belongs to.
            const row = Object.values(passes)
                .flat()
                .find(({ id }) => id === rowId);
            if (!player || !row?.activityId) return;
            const pass = passOf(player, row.activityId);
            if (!isReached(player, row)) return player.session.refuse('尚未达成领取条件');
            if (pass.taken.includes(rowId)) return player.session.refuse('奖励已经领取');
            // The row is marked only after the reward was given; if giving fails, it can still be
            // claimed.
            if (!server.activities.give(player, shares(row.reward))) return;
            pass.taken.push(rowId);
            tell(player, row.activityId);
        },
        4268({ server, player }, activityId) {
            if (!player || activityId !== TIER.activity) return;
            const pass = passOf(player, activityId);
            if (pass.money) return player.session.refuse('已经解锁');
            // Comes after the check for an earlier purchase, so talismans are not charged twice,
            // and before the flag, so a failed charge unlocks nothing.
            if (!server.charge(player, TALISMANS, TIER.talismans)) return;
            pass.money = 1;
            tell(player, activityId);
        },
    },
});
