import type { Share } from '../../game/data';
import { feature } from '../../game/feature';
import type { Player } from '../../game/field/Player';
import { kept } from '../../game/role/kept';
import { shares } from '../../sample/items';
import { PASS, PRODUCT, tiers } from './content';

/** So many kills bring a token. */
const KILLS = 2;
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
    taken[id] ??= [[], [], []];
    return taken[id];
}

const countOf = ({ role }: Player): number => Math.floor(tokensOf(role).kills / KILLS);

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

export default feature({
    welcome: (_server, player) => tell(player),
    did(_server, player, deed) {
        if (deed !== 'kill') return;
        const before = countOf(player);
        tokensOf(player.role).kills++;
        if (countOf(player) !== before) tell(player);
    },
    paid(_server, player, product, yuan) {
        const tokens = tokensOf(player.role);
        tokens.yuan += yuan;
        if (product === PRODUCT) tokens.hasBought = true;
        tell(player);
    },
    requests: {
        249003({ server, player }, id) {
            if (!player || !tiers[id]) return;
            const taken = takenOf(player, id).slice(0, tracksOf(player, id));
            const due: { steps: number[]; step: number; things: Share[] }[] = [];
            for (const { id: step = 0, count = 0, reward, reward2, reward3 } of tiers[id]) {
                if (count > countOf(player)) continue;
                for (const [track, steps] of taken.entries())
                    if (!steps.includes(step))
                        due.push({ steps, step, things: shares([reward, reward2, reward3][track]) });
            }
            if (!due.length) return player.session.refuse('没有可以领取的奖励！');
            if (
                !server.activities.give(
                    player,
                    due.flatMap(({ things }) => things),
                )
            )
                return;
            for (const { steps, step } of due) steps.push(step);
            tell(player);
        },
    },
});
