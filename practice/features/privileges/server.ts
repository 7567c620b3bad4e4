import { feature } from '../../game/feature';
import type { Player } from '../../game/field/Player';
import type { GameServer } from '../../game/GameServer';
import { REASON } from '../../game/role/Bag';
import { kept } from '../../game/role/kept';
import { shares } from '../../sample/items';
import { FOOD, levels, perks, TOKENS } from './content';

const PAGE = 48;
/** What one thing adds to the next level. */
const FILLS = 10;
/** One enemy in so many leaves what fills the levels. */
const RARE = 12;

interface Kept {
    perks: number[];
    level: number;
    exp: number;
    free: number[];
    paid: number[];
}

const keptOf = kept<Kept>('privileges', () => ({ perks: [], level: 1, exp: 0, free: [], paid: [] }));

function tellPerks({ role, session }: Player, cid = 0): void {
    const beanList = keptOf(role).perks.map(id => ({ cid: id, time: 0, reward: 0, firstReward: 0 }));
    session.send(231002, { beanList, cid });
}

function tellLevels({ role, session }: Player): void {
    const { level, exp, free, paid } = keptOf(role);
    session.send(287006, { cfgId: level, exp, freeVipFreeGift: free, freeVipPayGift: paid });
}

/** A token is used up for its perk and what comes with it. */
function unlock(server: GameServer, player: Player, id: number): number {
    const own = keptOf(player.role);
    if (own.perks.includes(id)) {
        player.session.refuse('该特权已激活');
        return 0;
    }
    if (!server.activities.give(player, shares(perks[id]?.firstReward))) return 0;
    own.perks.push(id);
    if (perks[id]?.bag) {
        player.role.bagCells += PAGE;
        const { free: emptyGridCount, cellCount: maxGridCount } = player.bag;
        player.session.send(10008, { addGridCount: PAGE, emptyGridCount, maxGridCount });
    }
    tellPerks(player, id);
    return 1;
}

function gift(server: GameServer, player: Player, id: number, isPaid: boolean): void {
    const own = keptOf(player.role);
    const row = levels[id];
    const taken = isPaid ? own.paid : own.free;
    if (!row || id < 2 || id > own.level || taken.includes(id)) return player.session.refuse('无法领取');
    if (isPaid && id > 2 && !own.paid.includes(id - 1)) return player.session.refuse('请先购买上一级礼包');
    const goods = shares(isPaid ? row.payGift : row.freeGift);
    if (!player.bag.takes(goods, true)) return player.session.refuse('背包空间不足');
    if (isPaid && !server.chargeAll(player, shares(row.costGift))) return;
    server.activities.give(player, goods);
    taken.push(id);
    tellLevels(player);
}

export default feature({
    uses: Object.fromEntries(
        TOKENS.map((token, at) => [token, (server: GameServer, player: Player) => unlock(server, player, at + 1)]),
    ),
    did(server, player, deed) {
        if (deed !== 'kill' || server.random() * RARE >= 1) return;
        if (!player.bag.takes([{ itemId: FOOD, count: 1 }], true)) return;
        player.bag.give(FOOD, 1, true);
        server.bagChanged(player, REASON.plain);
    },
    requests: {
        231001({ player }) {
            if (player) tellPerks(player);
        },
        287003({ player }) {
            if (player) tellLevels(player);
        },
        287001({ server, player }) {
            const own = player && keptOf(player.role);
            const next = own && levels[own.level + 1];
            if (!player || !own || !next || own.exp >= (next.showNum ?? 0)) return;
            if (!server.chargeAll(player, [{ itemId: FOOD, count: 1 }])) return;
            own.exp += FILLS;
            tellLevels(player);
        },
        287005({ player }) {
            const own = player && keptOf(player.role);
            const next = own && levels[own.level + 1];
            if (!player || !own || !next || own.exp < (next.showNum ?? 0)) return;
            own.exp -= next.showNum ?? 0;
            own.level++;
            tellLevels(player);
        },
        287002({ server, player }, id) {
            if (player) gift(server, player, id, false);
        },
        287004({ server, player }, id) {
            if (player) gift(server, player, id, true);
        },
    },
});
