import type { ItemData, Prize } from '../data';
import type { Player } from '../field/Player';
import type { GameServer } from '../GameServer';
import type { Role } from '../Role';
import { REASON } from './Bag';

/** A box that is being opened. It stays in the bag until its prize is taken. */
interface Draw {
    readonly itemId: number;
    readonly prizes: readonly Prize[];
    /** The prize that is won, from 0. */
    readonly index: number;
}

/** What waits to be taken; a lost line throws no new dice. */
const draws = new WeakMap<Role, Draw>();

/** Decides once for each box what comes out of it. `null`: it isn't one, or there is no room for the prize. */
export function drawFrom({ random }: GameServer, player: Player, item: ItemData | undefined): Draw | null {
    if (item?.effect?.does !== 'draw') return null;
    const begun = draws.get(player.role);
    if (begun?.itemId === item.id) return begun;
    const { prizes } = item.effect;
    let left = random();
    const found = prizes.findIndex(({ chance }) => {
        left -= chance;
        return left < 0;
    });
    const index = found < 0 ? prizes.length - 1 : found;
    const prize = prizes[index];
    if (!prize) return null;
    if (!player.bag.takes([prize], true)) {
        player.session.refuse('背包空间不足');
        return null;
    }
    const draw = { itemId: item.id, prizes, index };
    draws.set(player.role, draw);
    return draw;
}

/** Shows the prizes of a box on a ring. */
export function showDraw(server: GameServer, player: Player, item: ItemData): void {
    const draw = drawFrom(server, player, item);
    if (!draw) return;
    const beans = draw.prizes.map(({ itemId, count }) => ({ itemId, count }));
    player.session.send(10041, { beans, index: draw.index + 1, cfgId: item.id, announceId: 0 });
}

/** Hands over the prize and takes the box. */
export function takePrize(server: GameServer, player: Player): void {
    const { role, bag } = player;
    const draw = draws.get(role);
    draws.delete(role);
    const prize = draw?.prizes[draw.index];
    if (!draw || !prize || !bag.takes([prize], true) || !bag.pay(draw.itemId, 1)) return;
    bag.give(prize.itemId, prize.count, true);
    server.bagChanged(player, REASON.plain);
    server.tasks.count(player, 'use', draw.itemId, 1);
}
