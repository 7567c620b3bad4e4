/*
 * Fuses gems into pieces of two kinds of outfit, splits them out again and counts what they give.
 * The gems are stored on the piece itself, in `refined.longHunMix`, so they go with it between
 * body and bag. `fuseGems` and `splitGems` find the piece, check everything, charge the price and
 * then end in `change`, which stores the new list and tells the client. Lists, suits and gains are
 * worked out afresh from what is worn.
 */
import { Long } from '#net/messages/Long';
import type { Attributes, OutfitGem, PracticeData } from '../data';
import type { Player } from '../field/Player';
import type { GameServer } from '../GameServer';
import type { Belonging, Role } from '../Role';

/**
 * Both ends are included: 11 to 20 makes ten positions.
 */
const range = (first: number, last: number): number[] =>
    Array.from({ length: last - first + 1 }, (_, at) => first + at);
/** Kind of outfit -> where its pieces are worn. */
const POSITIONS: Readonly<Record<number, readonly number[]>> = {
    1: range(11, 20),
    2: [...range(180, 189), 202, 203],
};
const KINDS = Object.keys(POSITIONS).map(Number);
const ALL = Object.values(POSITIONS).flat();
const WORN = 0;
/** What has happened to the gems of a piece. */
const RESULT = { fused: 0, split: 1 };

export const isOutfit = (position: number): boolean => ALL.includes(position);

/**
 * Entries of the list may be empty, and a piece may have no refinements; both simply yield no
 * gems.
 */
const gemsIn = (piece: Belonging | undefined): { key: number; value: number }[] =>
    (piece?.refined?.longHunMix ?? []).flatMap(gem => gem ?? []);

const gemList = (index: number, piece: Belonging | undefined) => ({
    index,
    bean: gemsIn(piece).map(({ key, value }) => ({ type: key, value })),
});

/** Which gems lie in what is worn at these positions. */
export const gemLists = ({ worn }: Role, positions: readonly number[] = ALL) =>
    positions.map(index => gemList(index, worn[index]));

/** The same with another piece in its place, as if it were worn. */
export const gemListsWith = (role: Role, piece: Belonging, position: number) =>
    isOutfit(position) ? [...gemLists(role).filter(({ index }) => index !== position), gemList(position, piece)] : [];

export function tellOutfits({ role, session }: Player, positions: readonly number[] = ALL): void {
    session.send(247007, gemLists(role, positions));
}

/**
 * Gems that the data doesn't know are left out, so they add neither level nor attributes.
 */
const worn = ({ outfits }: PracticeData, role: Role, kind: number): OutfitGem[] =>
    (POSITIONS[kind] ?? []).flatMap(position =>
        gemsIn(role.worn[position]).flatMap(({ value }) => outfits.gem(value) ?? []),
    );

/**
 * The suit depends on the sum of gem levels over the whole kind: worn gems of levels 2, 1 and 1
 * ask for the suit of 4.
 */
const suitOf = (data: PracticeData, role: Role, kind: number) =>
    data.outfits.suit(
        kind,
        worn(data, role, kind).reduce((sum, { level }) => sum + level, 0),
    );

export function tellSuit({ data }: GameServer, { role, session }: Player, fuHunType: number): void {
    // 0 tells the client that no suit is reached.
    session.send(247005, { configId: suitOf(data, role, fuHunType)?.id ?? 0, fuHunType });
}

/** Clients ask for it by themselves only if their player belongs to a guild. */
export function greetOutfits(server: GameServer, player: Player): void {
    tellOutfits(player);
    for (const kind of KINDS) tellSuit(server, player, kind);
}

/** A piece of an outfit as clients name it. */
interface Place {
    position: number;
    source: number;
    lid: number;
    kind: number;
}

function pieceAt({ role, bag }: Player, { position, source, lid }: Place): Belonging | undefined {
    const piece = source === WORN ? role.worn[position] : bag.find(lid);
    // The `lid` is compared for worn pieces too, so a request that names a piece since replaced
    // finds nothing.
    return piece?.lid === lid ? piece : undefined;
}

export function fuseGems(server: GameServer, player: Player, place: Place, ids: readonly number[]): void {
    const { session, bag } = player;
    const piece = pieceAt(player, place);
    const before = gemsIn(piece);
    const gems = ids.map(id => ({ id, gem: server.data.outfits.gem(id) }));
    // A piece holds one gem of each type. If it has type 1 and the request brings another type 1,
    // the list has two entries but the set only one, and nothing is fused.
    const types = [...before.map(({ key }) => key), ...gems.map(({ gem }) => gem?.type)];
    const fits = gems.every(({ gem }) => gem?.kind === place.kind) && new Set(types).size === types.length;
    // `every` holds for an empty list, so a request without gems must be turned away separately.
    if (!piece || !POSITIONS[place.kind]?.includes(place.position) || !ids.length || !fits)
        return session.refuse('该宝石不能融合于此装备');
    // The types differ, so no gem can be named twice, and having one of each is enough.
    if (gems.some(({ id }) => !bag.total(id))) return session.refuse('宝石不足');
    // The price comes last of all conditions, since from here on nothing may fail: the gems are
    // paid only once it is charged.
    if (!server.chargeAll(player, merged(gems.flatMap(({ gem }) => gem?.fusion ?? [])))) return;
    for (const { id } of gems) bag.pay(id, 1);
    const now = [...before, ...gems.map(({ id, gem }) => ({ key: gem?.type ?? 0, value: id }))];
    change(server, player, place, piece, now, RESULT.fused);
}

export function splitGems(server: GameServer, player: Player, place: Place): void {
    const { session, bag } = player;
    const piece = pieceAt(player, place);
    const gems = gemsIn(piece);
    if (!piece || !gems.length) return session.refuse('该装备没有融合宝石');
    const back = gems.map(({ value }) => ({ itemId: value, count: 1 }));
    // Room is checked before the charge, so a full bag costs nothing.
    if (!bag.takes(back, true)) return session.refuse('背包空间不足');
    if (!server.chargeAll(player, merged(gems.flatMap(({ value }) => server.data.outfits.gem(value)?.split ?? []))))
        return;
    for (const { itemId, count } of back) bag.give(itemId, count, true);
    change(server, player, place, piece, [], RESULT.split);
}

function change(
    server: GameServer,
    player: Player,
    { position, lid, kind }: Place,
    piece: Belonging,
    longHunMix: { key: number; value: number }[],
    resType: number,
): void {
    // The piece must be changed first, because `tellSuit` reads the gems from what is worn. For a
    // piece in the bag the suit stays as it was.
    server.crafts.refine(player, piece, { longHunMix });
    player.session.send(247004, {
        resType,
        index: position,
        type: 0,
        lid: Long.createLongFromNumber(lid),
        fuHunType: kind,
        longhunGemIdList: longHunMix.map(({ value }) => value),
    });
    tellSuit(server, player, kind);
}

/** One price for several gems. */
function merged(price: readonly { itemId: number; count: number }[]): { itemId: number; count: number }[] {
    // Adding up by item lets the price be charged as a whole: two prices of 120 of one item become
    // a single 240.
    const sums = new Map<number, number>();
    for (const { itemId, count } of price) sums.set(itemId, (sums.get(itemId) ?? 0) + count);
    return [...sums].map(([itemId, count]) => ({ itemId, count }));
}

/**
 * Each kind gives the attributes of its worn gems, and those of its suit on top if one is reached.
 */
export const outfitGains = (data: PracticeData, role: Role): Attributes[] =>
    KINDS.flatMap(kind => [
        ...worn(data, role, kind).map(({ attributes }) => attributes),
        suitOf(data, role, kind)?.attributes ?? [],
    ]);
