import { Long } from '#net/messages/Long';
import { bookOf, type DrawRule, draw, winsOf } from '../../game/draws/draw';
import { feature } from '../../game/feature';
import type { Player } from '../../game/field/Player';
import type { GameServer } from '../../game/GameServer';
import { kept } from '../../game/role/kept';
import { GROUNDS, LUCK, TOMB, treasures } from './content';

const [TICKET, DIAMONDS] = [28, 2];
/** What a ticket costs that a player lacks. */
const PRICE = 20;
const TIMES: readonly number[] = [1, 10];

type Treasure = (typeof treasures)[number];

/** Treasure -> how many a role has found. */
const foundBy = kept('mapHunts', (): Record<number, number> => ({}));
const found = ({ saves }: GameServer, id: number): number =>
    saves.roles().reduce((sum, role) => sum + (foundBy(role)[id] ?? 0), 0);
/** Hunts of everybody. */
const hunts = (server: GameServer, id: number): number =>
    server.saves.roles().reduce((sum, role) => sum + bookOf(server, role, id).total, 0);

function counts(server: GameServer, { role }: Player, activityId: number) {
    const own = treasures.filter(one => one.activityId === activityId);
    return {
        ...{ activityId, todayCount: bookOf(server, role, activityId).today, summaryCount: hunts(server, activityId) },
        specialList: own.map(({ id }) => ({ treasureId: id, count: found(server, id) })),
    };
}

/** One dig, for a ticket or for what one costs. */
function dig(server: GameServer, player: Player, activityId: number): Treasure | null {
    const lots = treasures
        .filter(one => one.activityId === activityId && found(server, one.id) < one.left)
        .map(one => ({ ...one, count: 1 }));
    const isCertain = (hunts(server, activityId) + 1) % LUCK === 0;
    const rule: DrawRule<(typeof lots)[number]> = {
        ...{ id: activityId, lots: isCertain ? lots.slice(0, 1) : lots, isStored: true },
        cost: () => [player.bag.total(TICKET) > 0 ? { itemId: TICKET, count: 1 } : { itemId: DIAMONDS, count: PRICE }],
    };
    const [won] = draw(server, player, rule, 1) ?? [];
    if (!won) return null;
    const own = foundBy(player.role);
    own[won.id] = (own[won.id] ?? 0) + 1;
    return won;
}

function tellLog(server: GameServer, { lid, session }: Player, activityId: number): void {
    const log = [...winsOf(server, activityId)].reverse();
    const records = log.map(({ uid, itemId, name }) => ({ id: Long.createLongFromNumber(uid), itemId, name }));
    session.send(11027, { activityId, records, recordByPrivate: records.filter((_, at) => log[at]?.uid === lid) });
}

/** Digs as often as it can be paid; answers false for hunts that take place elsewhere. */
export function digFor(server: GameServer, player: Player, activityId: number, times: number): boolean {
    if (!GROUNDS.includes(activityId)) return false;
    if (!player.session.understands(TIMES.includes(times))) return true;
    if (player.role.map !== TOMB) {
        player.session.refuse('请前往始皇宝库寻宝');
        return true;
    }
    const won: Treasure[] = [];
    while (won.length < times) {
        const one = dig(server, player, activityId);
        if (!one) break;
        won.push(one);
    }
    if (!won.length) return true;
    const item = won.map(({ itemId }) => ({ uniqueId: Long.Zero, itemId, count: 1, jiPinBean: null }));
    const told = counts(server, player, activityId);
    player.session.send(11025, { ...told, item, count: won.length });
    player.session.send(11012, { activityId, item, count: won.length, huntCount: told.todayCount });
    tellLog(server, player, activityId);
    return true;
}

export default feature({
    events: { [TOMB]: {} },
    requests: {
        11013({ server, player }, activityId) {
            if (player && GROUNDS.includes(activityId)) player.session.send(11026, counts(server, player, activityId));
        },
        11018({ server, player }, activityId) {
            if (player && GROUNDS.includes(activityId)) tellLog(server, player, activityId);
        },
    },
});
