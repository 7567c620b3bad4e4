import { feature } from '../../game/feature';
import type { Player } from '../../game/field/Player';
import { kept } from '../../game/role/kept';
import { ACTIVITY, packs } from './content';

/** Pack -> how often it was bought, and which of its choices is wanted, from 1 on. */
const stateOf = kept('chosenPacks', () => ({
    bought: {} as Record<number, number>,
    chosen: {} as Record<number, number>,
}));

const pairs = (of: Readonly<Record<number, number>>) =>
    Object.entries(of).map(([key, value]) => ({ key: Number(key), value }));

function tell({ role, session }: Player): void {
    const { bought, chosen } = stateOf(role);
    session.send(4249, { activityId: ACTIVITY, buyTimes: pairs(bought), selectReward: pairs(chosen) });
}

export default feature({
    welcome: (_server, player) => tell(player),
    paid(server, player, product) {
        const pack = packs.find(one => one.product === product);
        if (!pack) return;
        const { bought, chosen } = stateOf(player.role);
        bought[pack.id] = (bought[pack.id] ?? 0) + 1;
        const items = pack.choices[(chosen[pack.id] ?? 1) - 1] ?? '';
        server.mails.send(player, { title: '自选礼包', sender: '系统', content: '您自选的奖励，请查收。', items });
        tell(player);
    },
    requests: {
        4248({ player }, activity, id, choice) {
            const pack = packs.find(one => one.id === id);
            const isKnown = activity === ACTIVITY && pack?.choices[choice - 1] !== undefined;
            if (!player?.session.understands(isKnown)) return;
            stateOf(player.role).chosen[id] = choice;
            tell(player);
        },
    },
});
