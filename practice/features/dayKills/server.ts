/*
 * Keeps the kills of the day and the factor they count with, and offers the count as the progress
 * of one activity. Each kill first lets the server use a card or claim for the player, then adds
 * to the count, and reports a change only when a goal is crossed. What was paid today decides
 * which of these helps are unlocked. A new day resets count, factor and claimed goals together.
 */
import { dayNumber } from '../../game/activities/calendar';
import { feature } from '../../game/feature';
import type { Player } from '../../game/field/Player';
import type { GameServer } from '../../game/GameServer';
import { kept } from '../../game/role/kept';
import { CARD, KILLS, unlocks } from './content';

/** Settings of the player: claim by itself, and use the card by itself. */
const [AUTO_CLAIM, AUTO_CARD] = [3031, 3032];
/**
 * The first two are factors for a kill; READY is the state of a goal that can be claimed, and
 * merely has the same value as USUAL.
 */
const [USUAL, DOUBLE, READY] = [1, 2, 1];

const killsOf = kept('dayKills', () => ({ count: 0, times: USUAL }));

function paidToday({ date }: GameServer, { role: { paid } }: Player): number {
    // The record may date from an earlier day; its sums then count as 0.
    return paid?.day === dayNumber(date) ? paid.today + paid.coinsToday : 0;
}

function tell(server: GameServer, player: Player): void {
    const yuan = paidToday(server, player);
    player.session.send(4275, {
        muti: killsOf(player.role).times,
        autoReward: Number(yuan >= unlocks.claim),
        autoReset: Number(yuan >= unlocks.card),
    });
}

/** From now on each kill of the day counts twice. */
function double(server: GameServer, player: Player): void {
    killsOf(player.role).times = DOUBLE;
    tell(server, player);
}

/** Does what the player has left to the server. */
function helpOut(server: GameServer, player: Player): void {
    const { settings } = player.role;
    const yuan = paidToday(server, player);
    const { times } = killsOf(player.role);
    // Taking the card comes last, so none is spent unless the setting, the payment and the usual
    // factor all allow it. Without a card in the bag the factor stays.
    if (settings[AUTO_CARD]?.state && yuan >= unlocks.card && times === USUAL && player.bag.pay(CARD, 1)) {
        server.bagChanged(player, 0);
        double(server, player);
    }
    if (!settings[AUTO_CLAIM]?.state || yuan < unlocks.claim) return;
    const activity = server.activities.open(player).find(({ id }) => id === KILLS);
    for (const { goal } of activity?.goals ?? [])
        if (activity && server.activities.stateOf(player, activity, goal) === READY)
            server.activities.claim(player, KILLS, goal);
}

export default feature({
    welcome: tell,
    progress: (_server, { role }, activity) => (activity === KILLS ? killsOf(role).count : undefined),
    // With a card used by itself, a single kill from 19 gives 19 + 1 * 2 = 21 and crosses the goal
    // at 20.
    did(server, player, deed, _what, times) {
        if (deed !== 'kill') return;
        helpOut(server, player); // the card doubles this kill, too
        // Read after the card may have been used, so the factor is the new one.
        const kills = killsOf(player.role);
        const before = kills.count;
        kills.count += times * kills.times;
        const goals = server.activities.open(player).find(({ id }) => id === KILLS)?.goals ?? [];
        // A goal counts as crossed only by the kill that reaches it: 19 to 21 passes 20, 21 to 23
        // passes nothing and ends here.
        if (!goals.some(({ goal }) => before < goal && goal <= kills.count)) return;
        server.activities.changed(player, KILLS);
        // The second call claims the goal that has just become ready.
        helpOut(server, player);
    },
    paid(server, player) {
        tell(server, player);
        helpOut(server, player);
    },
    newDay(server, player) {
        Object.assign(killsOf(player.role), { count: 0, times: USUAL });
        // Without this, goals claimed yesterday would stay claimed although the count starts at 0
        // again.
        delete player.role.activities.taken[KILLS];
        tell(server, player);
    },
    uses: {
        [CARD](server, player) {
            // The result is the number of cards used up: 1 when the factor changes, 0 when it is
            // already doubled.
            if (killsOf(player.role).times === USUAL) {
                double(server, player);
                return 1;
            }
            player.session.refuse('今日已使用福利卡');
            return 0;
        },
    },
});
