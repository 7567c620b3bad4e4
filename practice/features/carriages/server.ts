/*
 * Exchanges carriages from the bag for talismans, up to a number for each day. Single and bulk
 * requests both go through exchange, which keeps the day's count and sum; these are sent on
 * entering, on request, after an exchange and when newDay resets them.
 */
import { ITEM } from '../../../content/tables/items/ids';
import { feature } from '../../game/feature';
import type { Player } from '../../game/field/Player';
import type { GameServer } from '../../game/GameServer';
import { kept } from '../../game/role/kept';
import { CARRIAGES, PER_DAY } from './content';

const NOTHING = '没有可兑换的车驾，或今日次数已用完';

const todayOf = kept('carriages', () => ({ count: 0, gained: 0 }));

function tell({ role, session }: Player): void {
    const { count, gained } = todayOf(role);
    session.send(4273, { maxDuiHuanCount: PER_DAY, curDuiHuanCount: count, getedCount: gained });
}

/** Takes a carriage; false: there is none, or the day's number is reached. */
function exchange(server: GameServer, player: Player, { item, worth }: (typeof CARRIAGES)[number]): boolean {
    const today = todayOf(player.role);
    // The limit is tested first: the other way round, a carriage would be taken from the bag and
    // then refused.
    if (today.count >= PER_DAY || !player.bag.pay(item, 1)) return false;
    today.count++;
    today.gained += worth;
    return server.activities.give(player, [{ itemId: ITEM.lingfu, count: worth }]);
}

export default feature({
    welcome(_server, player) {
        tell(player);
    },
    newDay(_server, player) {
        Object.assign(todayOf(player.role), { count: 0, gained: 0 });
        tell(player);
    },
    requests: {
        4272({ player }) {
            if (player) tell(player);
        },
        4274({ server, player }, id) {
            const carriage = CARRIAGES.find(one => one.id === id);
            if (!player?.session.understands(carriage !== undefined) || !carriage) return;
            if (!exchange(server, player, carriage)) return player.session.refuse(NOTHING);
            tell(player);
        },
        4276({ server, player }) {
            if (!player) return;
            // The count is copied before the loop, to see afterwards whether anything was
            // exchanged. With 3 used today, one carriage worth 300 and four worth 20, the loop
            // takes the first and one of the others, then stops at 5.
            const { count } = todayOf(player.role);
            // the most splendid ones first: the day's number is small
            for (const carriage of [...CARRIAGES].reverse()) while (exchange(server, player, carriage));
            if (todayOf(player.role).count === count) return player.session.refuse(NOTHING);
            tell(player);
        },
    },
});
