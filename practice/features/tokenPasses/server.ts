/*
 * Turns kills into tokens and pays the steps of both passes that those tokens have reached.
 * Payments open further tracks, and a step is marked as taken separately for each track, so a
 * track opened late still pays its earlier steps. `dueOf` works out the open rewards for both the
 * claim request and the `due` hook, and each entry carries the function that marks it as taken.
 */
import type { Due } from '../../game/activities/due';
import { feature } from '../../game/feature';
import type { Player } from '../../game/field/Player';
import { kept } from '../../game/role/kept';
import { shares } from '../../sample/items';
import { DAYS, PASS, PRODUCT, tiers } from './content';

/** So many kills bring a token. */
const KILLS = 2;
/**
 * The yuan that open the second and third track; they match the `param` of the recharged pass.
 */
const [DELUXE, SUPREME] = [30, 98];

/** `yuan`: recharged so far; `taken`: steps whose rewards were claimed, track by track. */
const tokensOf = kept('tokenPasses', () => ({
    kills: 0,
    yuan: 0,
    hasBought: false,
    taken: {} as Record<number, [number[], number[], number[]]>,
}));

function takenOf({ role }: Player, id: number): [number[], number[], number[]] {
    const { taken } = tokensOf(role);
    // One list for each track, also for tracks still closed; the position in this array is the
    // number of the track.
    taken[id] ??= [[], [], []];
    return taken[id];
}

/**
 * Tokens are derived from the kills and never spent: 19 kills make 9 tokens, 20 make 10.
 */
const countOf = ({ role }: Player): number => Math.floor(tokensOf(role).kills / KILLS);

/**
 * The first track is open to everybody. 30 yuan open the second and 98 the third, while the bought
 * pass has two at most, fitting its rows without `reward3`.
 */
function tracksOf({ role }: Player, id: number): number {
    const { yuan, hasBought } = tokensOf(role);
    if (id === PASS.bought) return 1 + Number(hasBought);
    return 1 + Number(yuan >= DELUXE) + Number(yuan >= SUPREME);
}

function tell(player: Player): void {
    const { yuan, hasBought } = tokensOf(player.role);
    for (const activityId of Object.values(PASS)) {
        const [reward1, reward2, reward3] = takenOf(player, activityId);
        const recharge = activityId === PASS.bought ? Number(hasBought) : yuan;
        player.session.send(249001, { activityId, zlCount: countOf(player), recharge, reward1, reward2, reward3 });
    }
}

/** Rewards that the player's tokens have reached on the tracks that are open to him. */
function dueOf(player: Player, id: number): Due[] {
    // The slice drops the closed tracks but keeps the very lists of the role, so that `fetched`
    // below writes into the kept state.
    const taken = takenOf(player, id).slice(0, tracksOf(player, id));
    const reached = tiers[id]?.filter(({ count = 0 }) => count <= countOf(player)) ?? [];
    return reached.flatMap(({ id: step = 0, reward, reward2, reward3 }) =>
        taken.flatMap((steps, track) =>
            steps.includes(step)
                ? []
                : {
                      name: `token pass ${step} ${track}`,
                      rewards: shares([reward, reward2, reward3][track]),
                      until: DAYS,
                      // Left to the receiver of the entry, who must call it once the rewards are
                      // handed over, or the step stays due.
                      fetched: () => void steps.push(step),
                  },
        ),
    );
}

export default feature({
    due: (_server, player) => Object.values(PASS).flatMap(activity => dueOf(player, activity)),
    welcome: (_server, player) => tell(player),
    did(_server, player, deed) {
        if (deed !== 'kill') return;
        const before = countOf(player);
        tokensOf(player.role).kills++;
        // Spares the client a message for a kill that completes no token.
        if (countOf(player) !== before) tell(player);
    },
    owns: ({ role }, product) => product === PRODUCT && tokensOf(role).hasBought,
    paid(_server, player, product, yuan) {
        const tokens = tokensOf(player.role);
        // Any payment counts towards the yuan, the one for the pass itself included.
        tokens.yuan += yuan;
        if (product === PRODUCT) tokens.hasBought = true;
        tell(player);
    },
    requests: {
        249003({ server, player }, id) {
            if (!player || !tiers[id]) return;
            const due = dueOf(player, id);
            if (!due.length) return player.session.refuse('没有可以领取的奖励！');
            if (
                !server.activities.give(
                    player,
                    due.flatMap(({ rewards }) => rewards),
                )
            )
                return;
            // Marks the steps only after everything was given. Done earlier, a failed handover
            // would lose the rewards for good.
            for (const { fetched } of due) fetched?.();
            tell(player);
        },
    },
});
