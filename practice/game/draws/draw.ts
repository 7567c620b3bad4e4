import { calendar, dayNumber } from '../activities/calendar';
import { type Due, LAST_DAY } from '../activities/due';
import type { Share } from '../data';
import type { Player } from '../field/Player';
import type { GameServer } from '../GameServer';
import type { Role } from '../Role';
import { REASON } from '../role/Bag';
import { kept } from '../role/kept';
import { hasPlaces, store } from './warehouse';

/** What a draw can bring; `weight` against the sum of all weights is its chance. */
export interface Lot extends Share {
    weight: number;
}

/** How players draw in one activity. */
export interface DrawRule<L extends Lot = Lot> {
    /** The activity. */
    id: number;
    lots: readonly L[];
    /** What so many draws at once cost; `undefined`: nobody can draw so many. `drawn`: draws before. */
    cost(times: number, drawn: number): readonly Share[] | undefined;
    /** Single draws that cost nothing, each day. */
    free?: number;
    /** How many draws the player has earned since the activity began, where these are limited. */
    earned?(server: GameServer, player: Player): number;
    /** Each lot can be won once. */
    isOnce?: boolean;
    /** Each draw of this number, and of its multiples, brings one of these. */
    sure?: { every: number; lots: readonly L[] };
    /** What is won goes to the warehouse of hunts, not into the bag. */
    isStored?: boolean;
    /** Days from the world's opening on, unless it is two weeks. */
    days?: number;
    /** How the bag shows what came; unless it says otherwise, once a wheel has stopped. */
    reason?: number;
}

/** What a role has drawn in one activity. */
interface Book {
    total: number;
    day: number;
    today: number;
    /** Free draws of today. */
    free: number;
    /** Lots that were won, from 0. */
    won: number[];
    /** Steps whose rewards were claimed. */
    taken: number[];
}

export interface Win extends Share {
    name: string;
    uid: number;
    /** In seconds. */
    time: number;
}

const REMEMBERED = 30;
const books = kept('draws', (): Record<number, Book> => ({}));
const wins = new WeakMap<GameServer, Map<number, Win[]>>();

/** Its counts of today begin anew with each day. It is kept from the first draw on: questions leave nothing behind. */
export function bookOf(server: GameServer, role: Role, id: number): Book {
    const day = dayNumber(server.date);
    const book = books(role)[id] ?? { total: 0, day, today: 0, free: 0, won: [], taken: [] };
    if (book.day !== day) Object.assign(book, { day, today: 0, free: 0 });
    return book;
}

/** What everybody has won last, the newest first. */
export const winsOf = (server: GameServer, id: number): readonly Win[] => wins.get(server)?.get(id) ?? [];

/** One of them, by their weights. */
export function pick<L extends { weight: number }>(random: () => number, lots: readonly L[]): L | undefined {
    let left = random() * lots.reduce((sum, { weight }) => sum + weight, 0);
    return lots.find(({ weight }) => {
        left -= weight;
        return left < 0;
    });
}

/** When the next single draw is free, in seconds; 0: now. `null`: never. */
export function nextFree(server: GameServer, { role }: Player, { id, free = 0 }: DrawRule): number | null {
    if (!free) return null;
    if (bookOf(server, role, id).free < free) return 0;
    return new Date(server.date).setHours(24, 0, 0, 0) / 1000;
}

/**
 * Draws so many times: looks at time, draws left, room and price, then pays, gives and remembers.
 * `null`: refused, the player knows why, and nothing has changed. The caller tells what was won.
 */
export function draw<L extends Lot>(
    server: GameServer,
    player: Player,
    rule: DrawRule<L>,
    times: number,
): readonly L[] | null {
    const refuse = (why: string): null => {
        player.session.refuse(why);
        return null;
    };
    const { role, bag } = player;
    const book = bookOf(server, role, rule.id);
    const cost = times > 0 ? rule.cost(times, book.total) : undefined;
    if (!cost) return refuse('请求参数有误');
    if (calendar(role, server.date).day > (rule.days ?? LAST_DAY)) return refuse('活动已结束');
    if (rule.earned && book.total + times > rule.earned(server, player)) return refuse('抽奖次数不足');
    const won = choose(server, rule, book, times);
    if (!won) return refuse('奖品已经抽完');
    const isRoomy = rule.isStored ? hasPlaces(role, times) : takesAny(server, player, rule, times);
    if (!isRoomy) return refuse(rule.isStored ? '寻宝仓库空间不足' : '背包空间不足');
    const isFree = times === 1 && book.free < (rule.free ?? 0);
    if (!isFree && cost.length && !server.chargeAll(player, cost)) return null;

    books(role)[rule.id] = book;
    if (isFree) book.free++;
    book.total += times;
    book.today += times;
    if (rule.isOnce) book.won.push(...won.map(lot => rule.lots.indexOf(lot)));
    if (rule.isStored) store(server, player, won);
    else {
        for (const { itemId, count } of won) bag.give(itemId, count, true);
        server.bagChanged(player, rule.reason ?? REASON.turned);
    }
    remember(server, player, rule.id, won);
    return won;
}

/** What the draws bring that a player has earned and not made. */
export function drawsDue(server: GameServer, player: Player, rule: DrawRule): Due[] {
    const { id, lots, isOnce, days: until = LAST_DAY } = rule;
    const book = bookOf(server, player.role, id);
    const earned = (rule.earned?.(server, player) ?? 0) - book.total;
    const count = Math.min(earned, isOnce ? lots.length - book.won.length : earned);
    if (count <= 0) return [];
    return [
        {
            name: `draws ${id}`,
            get rewards() {
                return choose(server, rule, book, count) ?? [];
            },
            until,
            fetched() {
                books(player.role)[id] = book;
                book.total += count;
            },
        },
    ];
}

/** Pays the reward of a step that so many draws reach, once; false: refused, and the player knows why. */
export function claimStep(
    server: GameServer,
    player: Player,
    id: number,
    step: { id: number; count: number; rewards: readonly Share[] } | undefined,
): boolean {
    const book = bookOf(server, player.role, id);
    const { total, taken } = book;
    if (!step || total < step.count) player.session.refuse('尚未达成领取条件');
    else if (taken.includes(step.id)) player.session.refuse('奖励已经领取');
    else if (server.activities.give(player, step.rewards)) {
        taken.push(step.id);
        books(player.role)[id] = book;
        return true;
    }
    return false;
}

function choose<L extends Lot>({ random }: GameServer, rule: DrawRule<L>, book: Book, times: number): L[] | null {
    const { lots, sure, isOnce } = rule;
    let left = isOnce ? lots.filter((_, at) => !book.won.includes(at)) : lots;
    const won: L[] = [];
    for (let at = 1; at <= times; at++) {
        const lot = pick(random, sure && (book.total + at) % sure.every === 0 ? sure.lots : left);
        if (!lot) return null;
        if (isOnce) left = left.filter(one => one !== lot);
        won.push(lot);
    }
    return won;
}

/** Whether the bag has room whatever comes: nobody learns of a prize by being refused. */
function takesAny({ data }: GameServer, { bag }: Player, { lots, sure }: DrawRule, times: number): boolean {
    const isMoney = ({ itemId }: Lot): boolean => data.item(itemId)?.kind === 'currency';
    return [...lots, ...(sure?.lots ?? [])].every(isMoney) || bag.free >= times;
}

function remember(server: GameServer, { role }: Player, id: number, won: readonly Lot[]): void {
    const all = wins.get(server) ?? new Map<number, Win[]>();
    wins.set(server, all);
    const own = won.map(({ itemId, count }) => ({
        itemId,
        count,
        name: role.name,
        uid: role.uid,
        time: server.seconds,
    }));
    all.set(id, [...own.reverse(), ...(all.get(id) ?? [])].slice(0, REMEMBERED));
}
