/*
 * Moves gems between the bag and the holes of twelve secret-book positions, 159 to 170, with six
 * holes each. Requests to set, take or merge check their conditions first and then end in
 * `change`, which writes `role.gems`, sends the new state of the hole and has the server update
 * bag and growth. `gemAt` reads the same record, with 0 for an empty hole. Gems belong to the
 * position and not to the book: `gemGains` skips them while nothing is worn there, but they stay
 * in `role.gems`.
 */
import type { Attributes, PracticeData } from '../data';
import type { Player } from '../field/Player';
import type { GameServer } from '../GameServer';
import type { Role } from '../Role';
import { REASON } from './Bag';

/** Positions of secret books, and the holes of each. */
export const BOOKS = Array.from({ length: 12 }, (_, at) => 159 + at);
const HOLES = [0, 1, 2, 3, 4, 5];
const GEM = 0;
const OPEN = 1;

/**
 * A position that never held a gem has no entry in `role.gems`, so both lookups may fail and then
 * count as an empty hole.
 */
const gemAt = ({ gems }: Role, position: number, hole: number): number => gems[position]?.[hole] ?? 0;

/** What lies in the holes of each secret book. */
export const gemPages = (role: Role) =>
    BOOKS.map(mijiIndex => ({
        mijiIndex,
        lingShiList: HOLES.map(index => ({ index, state: OPEN, lingShiId: gemAt(role, mijiIndex, index) })),
    }));

export const tellGems = ({ role, session }: Player): void =>
    session.send(217003, { hunShiList: [], baoShiList: gemPages(role), wenYuList: [] });

/** Puts another gem into a hole (0: none) and tells of it; what was there comes back. */
function change(server: GameServer, player: Player, position: number, hole: number, gem: number): void {
    const { role, bag, session } = player;
    const before = gemAt(role, position, hole);
    // The old gem must be read before the hole is overwritten, or it could not be given back. An
    // empty hole gives nothing.
    if (before) bag.give(before, 1, true);
    // Spreading the old page keeps the other five holes; a position without a page starts from
    // nothing.
    role.gems[position] = { ...role.gems[position], [hole]: gem };
    session.send(217002, {
        mijiIndex: position,
        lingShi: { index: hole, state: OPEN, lingShiId: gem },
        type: GEM,
    });
    server.bagChanged(player, REASON.plain);
    server.growth.shape(player);
}

export function setGem(server: GameServer, player: Player, position: number, hole: number, gem: number): void {
    const { role, bag, session } = player;
    // `role.worn` also holds other gear, so being worn is not enough: the position must be one of
    // the books too.
    if (!BOOKS.includes(position) || !role.worn[position]) return session.refuse('请先穿戴秘籍');
    // An unknown gem has no hole at all and is refused here as well.
    if (server.data.gems.get(gem)?.hole !== hole) return session.refuse('该宝石不能镶嵌在此孔');
    if (!bag.total(gem)) return session.refuse('宝石不足');
    bag.pay(gem, 1);
    change(server, player, position, hole, gem);
}

export function takeGem(server: GameServer, player: Player, position: number, hole: number): void {
    const gem = gemAt(player.role, position, hole);
    if (!gem) return;
    // Room is checked before the hole is emptied, so a refused gem stays where it is.
    if (!player.bag.takes([{ itemId: gem, count: 1 }], true)) return player.session.refuse('背包空间不足');
    change(server, player, position, hole, 0);
}

/** Fills each hole of the worn books with the best gem that the bag has for it. */
export function setAllGems(server: GameServer, player: Player): void {
    const { role, bag, session } = player;
    const books = BOOKS.filter(book => role.worn[book]);
    if (!books.length) return session.refuse('请先穿戴秘籍');
    let isDone = false;
    for (const position of books) {
        for (const hole of HOLES) {
            const tierOf = (gem: number): number => server.data.gems.get(gem)?.tier ?? 0;
            // The bag is counted again for each hole, since `setGem` may just have used up a gem.
            // `best` stays 0 when nothing fits.
            const [best = 0] = [...server.data.gems.keys()]
                .filter(gem => server.data.gems.get(gem)?.hole === hole && bag.total(gem) > 0)
                .sort((a, b) => tierOf(b) - tierOf(a));
            // Only a strictly higher tier replaces a gem: tier 3 does not displace tier 3. With
            // `best` at 0 the tier is 0 too, so an empty hole is also skipped.
            if (tierOf(best) <= tierOf(gemAt(role, position, hole))) continue;
            setGem(server, player, position, hole, best);
            isDone = true;
        }
    }
    if (!isDone) session.refuse('没有可镶嵌的宝石');
}

export function takeAllGems(server: GameServer, player: Player): void {
    // Empty holes are passed over, and room is checked gem by gem, so a bag that fills up midway
    // keeps the gems taken so far.
    for (const position of BOOKS) for (const hole of HOLES) takeGem(server, player, position, hole);
}

/** Makes a gem of the next tier: in its hole, or of those in the bag when `loose` names one. */
export function mergeGems(server: GameServer, player: Player, position: number, hole: number, loose: number): void {
    const { role, bag, session } = player;
    const gem = loose || gemAt(role, position, hole);
    const { next = 0, merged = 0 } = server.data.gems.get(gem) ?? {};
    // An empty hole or an unknown gem has no `next` either and gets this same refusal.
    if (!next) return session.refuse('当前宝石已达最高等级');
    // The gem in the hole counts as one of those needed: if `merged` is 3, two more come from the
    // bag, but a loose merge takes all three from there.
    const needed = merged - (loose ? 0 : 1);
    if (bag.total(gem) < needed) return session.refuse('宝石不足');
    bag.pay(gem, needed);
    if (loose) {
        // No hole changes in a loose merge, so `change` is not called and the bag update has to be
        // asked for here.
        bag.give(next, 1, true);
        return server.bagChanged(player, REASON.plain);
    }
    role.gems[position] = { ...role.gems[position], [hole]: 0 }; // it becomes part of the better one
    change(server, player, position, hole, next);
}

export const gemGains = ({ gems }: PracticeData, role: Role): Attributes[] =>
    Object.entries(role.gems).flatMap(([position, holes]) =>
        role.worn[Number(position)] ? Object.values(holes).map(gem => gems.get(gem)?.attributes ?? []) : [],
    );
