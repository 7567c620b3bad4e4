import { LAST_DAY, stepsDue } from '../../game/activities/due';
import { feature } from '../../game/feature';
import type { Player } from '../../game/field/Player';
import type { GameServer } from '../../game/GameServer';
import { REASON } from '../../game/role/Bag';
import { kept } from '../../game/role/kept';
import { shares } from '../../sample/items';
import { PRODUCT, SECTORS, steps, WHEEL, YUAN } from './content';

const TALISMANS = 2;
/** Talismans for a yuan. */
const WORTH = 10;
const SHOWN = 20;

const wheelOf = kept('payWheel', () => ({ bought: 0, turned: 0, taken: [] as number[] }));
/** The last wins of everybody. */
const winsOf = new WeakMap<GameServer, { name: string; cfgId: number; time: number }[]>();

/** `currentIndex`: the sector of a turn that was just made; 0: none. */
function tell(server: GameServer, { role, session }: Player, currentIndex = 0): void {
    const { bought, taken } = wheelOf(role);
    const record = { activityId: WHEEL, currentIndex, rechargeCount: bought, rewardIndex: [], rewardList: taken };
    session.send(4280, { ...record, allBeans: winsOf.get(server) ?? [] });
}

/** Sectors as often as they are likely. */
const LOTS = SECTORS.flatMap(([, weight], at) => Array.from({ length: weight }, () => at + 1));

/** The sector at which a turn stops, and what that pays. */
function spin({ random }: GameServer) {
    const sector = LOTS[Math.floor(random() * LOTS.length)] ?? 1;
    const [percent] = SECTORS[sector - 1] ?? [0];
    return { sector, prize: { itemId: TALISMANS, count: Math.round((percent * YUAN * WORTH) / 100) } };
}

export default feature({
    welcome: (server, player) => tell(server, player),
    due(server, { role }) {
        const wheel = wheelOf(role);
        const turns = Array.from({ length: wheel.bought - wheel.turned }, (_, at) => ({
            name: `turn ${wheel.turned + at}`,
            rewards: [spin(server).prize],
            until: LAST_DAY,
            fetched: () => void wheel.turned++,
        }));
        const reached = steps.filter(({ day }) => day <= wheel.bought);
        return [...turns, ...stepsDue('turns', wheel.taken, reached)];
    },
    paid(server, player, product) {
        if (product !== PRODUCT) return;
        wheelOf(player.role).bought++;
        tell(server, player);
    },
    requests: {
        4277({ server, player }, activityId) {
            if (player && activityId === WHEEL) tell(server, player);
        },
        4278({ server, player }, activityId) {
            if (!player || activityId !== WHEEL) return;
            const wheel = wheelOf(player.role);
            if (wheel.turned >= wheel.bought) return player.session.refuse('购买礼包后可转动一次');
            wheel.turned++;
            const { sector, prize } = spin(server);
            player.bag.give(prize.itemId, prize.count, false);
            server.bagChanged(player, REASON.turned);
            const win = { name: player.role.name, cfgId: sector, time: server.date };
            winsOf.set(server, [win, ...(winsOf.get(server) ?? [])].slice(0, SHOWN));
            tell(server, player, sector);
        },
        4279({ server, player }, activityId, step) {
            const row = steps.find(({ id }) => id === step);
            if (!player || !row || activityId !== WHEEL) return;
            const wheel = wheelOf(player.role);
            if (wheel.bought < row.day || wheel.taken.includes(step)) return player.session.refuse('尚未达成领取条件');
            if (!server.activities.give(player, shares(row.reward))) return;
            wheel.taken.push(step);
            tell(server, player);
        },
    },
});
