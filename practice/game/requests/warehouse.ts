import type { Player } from '../field/Player';
import { handlers } from '../handlers';
import { REASON } from '../role/Bag';
import type { Shelf } from '../role/Shelf';
import type { Session } from '../Session';

/** Between the bag and the warehouse. */
export const warehouseRequests = handlers({
    10021({ player }) {
        player?.session.send(10022, player.warehouse.all());
    },
    10024(session, lid, count) {
        const { player } = session;
        if (player) move(session, player, player.bag, player.warehouse, lid.toNumber(), count);
    },
    10025(session, lid, count) {
        const { player } = session;
        if (player) move(session, player, player.warehouse, player.bag, lid.toNumber(), count);
    },
    10028({ player }) {
        if (!player) return;
        player.warehouse.sort();
        player.session.send(10022, player.warehouse.all());
    },
});

function move({ server }: Session, player: Player, from: Shelf, to: Shelf, lid: number, count: number): void {
    const thing = from.find(lid);
    if (!thing || count < 1 || count > thing.count) return;
    const { itemId, bound } = thing;
    if (!to.fits([{ itemId, count }], bound))
        return player.session.refuse(to === player.bag ? '背包空间不足' : '仓库空间不足');
    const isWhole = count === thing.count;
    from.remove(thing, count);
    to.add({ ...thing, count, lid: isWhole ? lid : undefined });
    player.session.send(10023, player.warehouse.news());
    server.bagChanged(player, to === player.bag ? REASON.returned : REASON.exchanged);
}
