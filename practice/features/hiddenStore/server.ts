import { feature } from '../../game/feature';
import type { Player } from '../../game/field/Player';
import type { GameServer } from '../../game/GameServer';
import { record, storeRequests } from '../../game/requests/store';
import { kept } from '../../game/role/kept';
import { goods, STORE } from './content';

const DRAWN = 6;
/** Seconds between two times at which it is filled free of charge, and talismans for any other time. */
const [SPAN, TALISMANS, PRICE] = [7200, 2, 20];
const [FREE, PAID] = [0, 1];

/** `next`: when it can be filled anew, in seconds. */
const drawOf = kept('hiddenStore', () => ({ rows: [] as number[], bought: [] as number[], next: 0 }));

function fill(server: GameServer, { role }: Player): void {
    const left = Object.keys(goods).map(Number);
    const rows = Array.from({ length: DRAWN }, () => left.splice(Math.floor(server.random() * left.length), 1)).flat();
    Object.assign(drawOf(role), { rows, bought: [] });
    server.saves.changed();
}

function tell(server: GameServer, { role, session }: Player): void {
    const { rows, bought, next } = drawOf(role);
    const isFree = next <= server.seconds;
    session.send(16003, {
        state: Number(isFree),
        nextFreshTime: isFree ? 0 : next,
        storeClassId: STORE,
        storeInfo: rows.map(id => ({ ...record(id, role, server.date), buyState: Number(bought.includes(id)) })),
    });
}

export default feature({
    bought(server, player, row) {
        if (!goods[row]) return;
        const draw = drawOf(player.role);
        draw.bought.push(row);
        if (draw.bought.length === draw.rows.length) draw.next = 0; // who buys all of it needn't wait
        server.saves.changed();
        tell(server, player);
    },
    requests: {
        16001(session, row, count, voucher) {
            if (!session.player) return;
            const { rows, bought } = drawOf(session.player.role);
            const isOffered = rows.includes(row) && !bought.includes(row) && count === 1;
            if (goods[row] && !isOffered) return session.refuse('该商品已售出');
            storeRequests[16001](session, row, count, voucher);
        },
        16002(session, store) {
            const { server, player } = session;
            if (!player || store !== STORE) return storeRequests[16002](session, store);
            if (!drawOf(player.role).rows.length) {
                fill(server, player);
                drawOf(player.role).next = server.seconds + SPAN;
            }
            tell(server, player);
        },
        16007({ server, player }, kind, store) {
            if (!player?.session.understands(store === STORE && (kind === FREE || kind === PAID))) return;
            const draw = drawOf(player.role);
            if (kind === FREE) {
                if (draw.next > server.seconds) return player.session.refuse('免费刷新时间未到');
                draw.next = server.seconds + SPAN;
            } else if (!server.charge(player, TALISMANS, PRICE)) return;
            fill(server, player);
            tell(server, player);
        },
    },
});
