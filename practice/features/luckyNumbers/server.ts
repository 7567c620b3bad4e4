/*
 * Runs an evening draw in which roles hold numbers and digits, both filed under the day of the
 * draw they take part in. No result is stored: winnersOf and luckyDigit work it out again from the
 * day and, for numbers, from what roles hold, so the holdings of a drawn day must not change. That
 * is why later purchases are filed under the next day. tellAll pays first and then reports; it
 * runs on welcome, on a new day and when the timer sees the draw, and the paid list keeps repeated
 * runs from paying twice.
 */
import { calendar, dayNumber } from '../../game/activities/calendar';
import { feature } from '../../game/feature';
import type { Player } from '../../game/field/Player';
import type { GameServer } from '../../game/GameServer';
import type { Role } from '../../game/Role';
import { kept } from '../../game/role/kept';
import { DIGITS, DRAWN, luckyRewards, NUMBER_ROW, PRIZES, PRODUCT } from './content';

/**
 * Numbers run from 1000 to 9999 and digits from 1 to 9; NONE is sent as the lucky digit while
 * there has been no draw.
 */
const [A_MINUTE, LOWEST, RANGE, NINE, NONE] = [60_000, 1000, 9000, 9, -1];
/** So many winning numbers may belong to nobody. */
const UNSOLD = 4;

/** Draw -> what the role holds for it. Draws are counted by their days. */
const heldBy = kept('luckyNumbers', () => ({
    numbers: {} as Record<number, number[]>,
    digits: {} as Record<number, number[]>,
    paid: [] as number[],
}));

/** Questions leave nothing with roles that hold none. */
const numbersOf = (role: Role, draw: number): readonly number[] =>
    role.features?.luckyNumbers ? (heldBy(role).numbers[draw] ?? []) : [];

const minuteOf = (server: GameServer): number => {
    const date = new Date(server.date);
    return 60 * date.getHours() + date.getMinutes();
};
const isDrawn = (server: GameServer): boolean => minuteOf(server) >= DRAWN;
const today = (server: GameServer): number => dayNumber(server.date);
/** What is bought after the draw takes part in the next one. */
const nextDraw = (server: GameServer): number => today(server) + Number(isDrawn(server));

/** The same chance each time it is asked for: a draw needs no memory, also after a restart. */
function chance(draw: number, turn: number): number {
    // Mixes day and turn in 32-bit integers. The final shift by 0 makes the result unsigned, so
    // that dividing by 2 ** 32 gives a value from 0 up to, but not including, 1. Changing a
    // constant would change the winners of past draws, too, including those not yet paid out.
    let state = Math.imul(draw, 2_654_435_761) ^ Math.imul(turn + 1, 40_503);
    state = Math.imul(state ^ (state >>> 15), 2_246_822_519);
    state = Math.imul(state ^ (state >>> 13), 3_266_489_917);
    return ((state ^ (state >>> 16)) >>> 0) / 2 ** 32;
}

interface Winner {
    num: number;
    name: string;
    uid: number;
}

/** The winning numbers of a day, the first prize first. */
function winnersOf(server: GameServer, draw: number): Winner[] {
    // Sorted by number so that the pool, and with it the result, does not depend on the order in
    // which roles are listed.
    const sold = server.saves
        .roles()
        .flatMap(role => numbersOf(role, draw).map(num => ({ num, name: role.name, uid: role.uid })))
        .sort((a, b) => a.num - b.num);
    const free: Winner[] = [];
    const count = PRIZES.reduce((sum, { numbers }) => sum + numbers, 0);
    // Four unsold numbers join the pool, or more if too few were sold: with one sold, five are
    // needed to reach six winners. A candidate that is already in the pool is skipped and the next
    // turn tried. These turns start at 100 to stay apart from those that pick the winners.
    for (let turn = 0; free.length < Math.max(UNSOLD, count - sold.length); turn++) {
        const num = LOWEST + Math.floor(chance(draw, 100 + turn) * RANGE);
        if (![...sold, ...free].some(one => one.num === num)) free.push({ num, name: '', uid: 0 });
    }
    const pool = [...sold, ...free];
    // Taking each winner out of the pool keeps a number from winning twice; the order of picking
    // decides the prize.
    return Array.from({ length: count }, (_, turn) =>
        pool.splice(Math.floor(chance(draw, turn) * pool.length), 1),
    ).flat();
}

const prizeAt = (place: number): number => (place < 1 ? 0 : place < 3 ? 1 : 2);
/**
 * The chance stays below 1, so the digit is between 1 and 9.
 */
const luckyDigit = (draw: number): number => 1 + Math.floor(chance(draw, 0) * NINE);

function tellNumbers(server: GameServer, { role, session }: Player): void {
    // Before the draw, today and the next draw are the same day and the set holds one entry.
    // Afterwards it holds two, and the player sees today's numbers followed by tomorrow's.
    const day = today(server);
    const winners = isDrawn(server) ? winnersOf(server, day) : [];
    const { numbers } = heldBy(role);
    session.send(4207, {
        selfNums: [...new Set([day, nextDraw(server)])].flatMap(draw => numbers[draw] ?? []),
        bigRewardNums: winners.map(({ num, name }) => ({ num, name })),
    });
}

function tellDigits(server: GameServer, { role, session }: Player): void {
    const day = today(server);
    const luckyNumber = isDrawn(server) ? luckyDigit(day) : NONE;
    session.send(4289, { luckyNumber, numberList: heldBy(role).digits[day] ?? [] });
}

/** Pays what the draws up to now have brought, once each. */
function payOut(server: GameServer, player: Player): void {
    const { role } = player;
    const held = heldBy(role);
    // Today's draw counts only once its time has come; until then yesterday's is the last.
    const last = today(server) - Number(!isDrawn(server));
    // A day may have numbers, digits or both, and the set makes it one draw. Object keys are
    // strings, hence the conversion.
    const draws = [...new Set([held.numbers, held.digits].flatMap(Object.keys).map(Number))];
    for (const draw of draws.filter(one => one <= last && !held.paid.includes(one))) {
        // Noted whether or not anything was won, so this draw is not gone through again for the
        // role.
        held.paid.push(draw);
        // Unsold winners carry uid 0 and an empty name; they take up a place, but no letter is
        // sent for them.
        const won = winnersOf(server, draw).flatMap(({ uid }, at) => (uid === role.uid ? [prizeAt(at)] : []));
        for (const prize of won)
            send(server, player, '天选夺宝', `恭喜您获得${'一二三'[prize]}等奖！`, PRIZES[prize]?.reward);
        const lucky = (held.digits[draw] ?? []).filter(digit => digit === luckyDigit(draw));
        // Turns the draw's day into a day of the role's calendar, so that a late login still gets
        // that evening's reward: on day 5, a draw two days back counts as day 3 and takes
        // luckyRewards[2].
        const day = calendar(role, server.date).day - (today(server) - draw);
        const reward = luckyRewards[day - 1] ?? luckyRewards.at(-1); // the last evening's numbers are drawn the day after
        for (const digit of lucky) send(server, player, '幸运多魁', `您的数字${digit}中得幸运大奖！`, reward);
    }
}

function send(server: GameServer, player: Player, title: string, content: string, items = ''): void {
    server.mails.send(player, { title, sender: '系统', content, items });
}

function tellAll(server: GameServer, player: Player): void {
    payOut(server, player);
    tellNumbers(server, player);
    tellDigits(server, player);
}

/** Nobody else holds it, and it has not just won: who buys it after the draw sees it beside the winners. */
function newNumber(server: GameServer, draw: number): number {
    const won = isDrawn(server) ? winnersOf(server, today(server)).map(winner => winner.num) : [];
    const isTaken = (num: number): boolean =>
        won.includes(num) || server.saves.roles().some(role => numbersOf(role, draw).includes(num));
    let num = LOWEST + Math.floor(server.random() * RANGE);
    // From a random start it moves up to the next free number, and from 9999 back to 1000. It ends
    // as long as one number of the range is free, which the much smaller stock provides for.
    while (isTaken(num)) num = num + 1 < LOWEST + RANGE ? num + 1 : LOWEST;
    return num;
}

export default feature({
    start(server) {
        let wasDrawn = isDrawn(server);
        server.clock.every(A_MINUTE, () => {
            // The state flips twice a day, at the draw and after midnight, and players who are
            // online are told both times.
            if (isDrawn(server) === wasDrawn) return;
            wasDrawn = !wasDrawn;
            for (const player of server.players()) tellAll(server, player);
        });
    },
    welcome: tellAll,
    newDay: tellAll,
    bought(server, player, row, count) {
        if (row !== NUMBER_ROW) return;
        const draw = nextDraw(server);
        const { numbers } = heldBy(player.role);
        // Each number is stored before the next is made, because newNumber finds taken ones by
        // reading what roles hold. Adding them all at the end could give the same number twice in
        // one purchase.
        for (let at = 0; at < count; at++) numbers[draw] = [...(numbers[draw] ?? []), newNumber(server, draw)];
        if (isDrawn(server)) player.session.confirm('今日已开奖，号码参与明日开奖');
        tellNumbers(server, player);
    },
    paid(server, player, product) {
        if (product !== PRODUCT) return;
        const draw = nextDraw(server);
        const { digits } = heldBy(player.role);
        // Unlike numbers, digits may repeat, both with one player and between players.
        digits[draw] = [...(digits[draw] ?? []), 1 + Math.floor(server.random() * NINE)];
        tellDigits(server, player);
    },
    requests: {
        4288({ server, player }, activityId) {
            if (player?.session.understands(activityId === DIGITS)) tellDigits(server, player);
        },
    },
});
