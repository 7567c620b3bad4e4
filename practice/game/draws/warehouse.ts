import { Long } from '#net/messages/Long';
import { type Due, LAST_DAY } from '../activities/due';
import type { Share } from '../data';
import type { Player } from '../field/Player';
import type { GameServer } from '../GameServer';
import type { Role } from '../Role';
import { REASON } from '../role/Bag';
import { kept } from '../role/kept';

interface Stored extends Share {
    lid: number;
}

/** Warehouse of hunts; what comes while a role only hosts goes into its bag at once. */
export const HUNTED = 1;
const PLACES = 200;

const storedOf = kept('huntWarehouse', (): { things: Stored[] } => ({ things: [] }));

export const hasPlaces = (role: Role, count: number): boolean => storedOf(role).things.length + count <= PLACES;

/** How many of a thing lie there. */
export const storedCount = (role: Role, itemId: number): number =>
    storedOf(role).things.reduce((sum, thing) => sum + (thing.itemId === itemId ? thing.count : 0), 0);

/** Only pages of hunts lead there, the last of which closes on the last day. */
export const storedDue = (player: Player): Due => ({
    name: 'hunt warehouse',
    rewards: storedOf(player.role).things,
    until: LAST_DAY,
    fetched() {
        storedOf(player.role).things = [];
        tellStored(player, HUNTED);
    },
});

/** Each prize has a place of its own. */
export function store(server: GameServer, player: Player, won: readonly Share[]): void {
    const { things } = storedOf(player.role);
    things.push(...won.map(({ itemId, count }) => ({ lid: server.saves.newId(), itemId, count })));
    tellStored(player, HUNTED);
}

export function tellStored({ role, session }: Player, warehouseType: number): void {
    const things = warehouseType === HUNTED ? storedOf(role).things : [];
    const item = things.map(({ lid, itemId, count }) => ({
        uniqueId: Long.createLongFromNumber(lid),
        itemId,
        count,
        jiPinBean: null,
    }));
    session.send(11005, { warehouseType, item });
}

/** Puts what is chosen into the bag, as far as it has room. */
export function takeStored(server: GameServer, player: Player, isChosen: (thing: Stored) => boolean): void {
    const own = storedOf(player.role);
    const chosen = own.things.filter(isChosen);
    if (!chosen.length) return player.session.refuse('仓库中没有可用的物品');
    const taken = chosen.filter(thing => {
        const isRoomy = player.bag.takes([thing], true);
        if (isRoomy) player.bag.give(thing.itemId, thing.count, true);
        return isRoomy;
    });
    if (taken.length < chosen.length) player.session.refuse('背包空间不足');
    changed(server, player, taken, REASON.plain);
}

/** Makes materials of what is chosen and can be recycled. */
export function recycleStored(server: GameServer, player: Player, lids: readonly number[]): void {
    const done = storedOf(player.role).things.filter(({ lid, itemId, count }) => {
        if (!lids.includes(lid)) return false;
        const gains = (server.data.item(itemId)?.recycling ?? []).map(one => ({ ...one, count: one.count * count }));
        if (!gains.length || !player.bag.takes(gains, true)) return false;
        for (const gain of gains) player.bag.give(gain.itemId, gain.count, true);
        return true;
    });
    if (!done.length) player.session.refuse('没有可以回收的物品');
    changed(server, player, done, REASON.recycled);
}

function changed(server: GameServer, player: Player, gone: readonly Stored[], reason: number): void {
    if (!gone.length) return;
    const own = storedOf(player.role);
    own.things = own.things.filter(thing => !gone.includes(thing));
    server.bagChanged(player, reason);
    tellStored(player, HUNTED);
}
