import { feature } from '../../game/feature';
import type { Player } from '../../game/field/Player';
import { REASON } from '../../game/role/Bag';
import { kept } from '../../game/role/kept';
import { shares } from '../../sample/items';
import { packs } from './content';

const TALISMANS = 2;
const [LOCKED, READY, TAKEN] = [0, 1, 2];

/** What was recharged, in cents, and the packs that were bought. */
const stateOf = kept('unlockedPacks', () => ({ recharged: 0, taken: [] as number[] }));

function tell({ role, session }: Player): void {
    const { recharged, taken } = stateOf(role);
    for (const { activity, recharge } of packs) {
        const state = taken.includes(activity) ? TAKEN : recharged >= recharge ? READY : LOCKED;
        session.send(4095, { activityId: activity, state, totalRechargeCount: recharged });
    }
}

export default feature({
    welcome: (_server, player) => tell(player),
    paid(_server, player, _product, yuan) {
        stateOf(player.role).recharged += 100 * yuan;
        tell(player);
    },
    requests: {
        4105({ server, player }, activity) {
            const pack = packs.find(one => one.activity === activity);
            if (!player?.session.understands(pack !== undefined) || !pack) return;
            const { recharged, taken } = stateOf(player.role);
            if (taken.includes(activity)) return player.session.refuse('礼包已经购买');
            if (recharged < pack.recharge) return player.session.refuse('累计充值不足');
            const things = shares(pack.things);
            if (!player.bag.takes(things, false)) return player.session.refuse('背包空间不足');
            if (!server.charge(player, TALISMANS, pack.cost)) return;
            for (const { itemId, count } of things) player.bag.give(itemId, count, false);
            taken.push(activity);
            server.bagChanged(player, REASON.plain);
            tell(player);
        },
    },
});
