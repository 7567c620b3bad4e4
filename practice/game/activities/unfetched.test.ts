import { expect, it } from 'vitest';
import { Long } from '#net/messages/Long';
import { Clock } from '#platform/clock';
import { IRON_6, IRON_9, ITEM } from '../../../content/tables/items/ids';
import { CALL, CALLED, PAID } from '../../features/calledBosses/content';
import { DONATION } from '../../features/castle/content';
import { nextSiege } from '../../features/castle/week';
import { OFFERINGS, SACRIFICE } from '../../features/eventTasks/content';
import { CHALLENGE, LADDER } from '../../features/ladder/content';
import { battlesOf, seasonOf } from '../../features/league/bracket';
import { BET_COIN } from '../../features/league/content';
import { endOf } from '../../features/league/prizes';
import { Client } from '../testing/Client';
import { openWorld } from '../testing/openWorld';
import { dayNumber } from './calendar';

const [HOUR, DAY] = [3_600_000, 86_400_000];
const [FIVE_MATCH, THIRTY_YUAN] = [15, 150];
const [TALISMANS, BOUND_TALISMANS, JADE, BEAST_JADE, LADDER_COIN] = [2, 6, 1393, 1601, 90];
/** Everybody gets these for his place in two weeks of contests. */
const PLACES = /排名奖励/;

/** Changes what a feature keeps of the player. */
function keep({ player }: Client, feature: string, state: object): void {
    Object.assign(player.role.features?.[feature] as object, state);
}

interface Owned {
    what: string;
    get(client: Client): void;
    /** Whether the player still has it. */
    has?(client: Client): boolean;
    /** Else it comes by letter: item and count. */
    comes?: readonly [item: number, count: number];
}

/** What somebody has bought, won or earned and neither used nor fetched when a day and a month end. */
const OWNED: readonly Owned[] = [
    {
        what: 'a fortune stick',
        get: client => client.ask(259009),
        has: client => client.ask(259001) && client.last(259007).surplusCount === 4,
    },
    {
        what: 'an extreme challenge',
        get: client => client.ask(290005),
        has: client => client.ask(290001) && client.last(290002).usrExtraCount === 4,
    },
    {
        what: 'the drops of a boss',
        get: client => client.ask(30017, client.server.data.bossClaims[0]?.group ?? 0),
        has: client => client.ask(30018) && client.last(30016).buyBeans[0]?.bugAffiliationCount === 1,
    },
    {
        what: 'a battle of the ladder',
        get(client) {
            client.player.bag.give(CHALLENGE, 1, true);
            client.ask(10004, 1, CHALLENGE, Long.Zero, 0);
        },
        has: client => client.ask(126017) && client.last(126018).leftCount === 4,
    },
    {
        what: 'a battle in the canyon',
        get: client => client.ask(126006, FIVE_MATCH),
        has: client => client.ask(126004, FIVE_MATCH) && client.last(126005).leftCount === 4,
    },
    {
        what: 'a called boss',
        get: client => client.ask(4292, CALLED),
        has: client =>
            (client.ask(71002, CALL) && client.server.instances.of(client.player)?.id === CALL) ||
            letters(client, ITEM.dragonSoul) > 0,
    },
    {
        what: 'a boss for offerings',
        get(client) {
            for (const { thing, once, count, order } of OFFERINGS) {
                client.player.bag.give(thing, once * count, true);
                client.ask(4215, SACRIFICE, 1, order, count);
            }
        },
        has: client => client.ask(4236, SACRIFICE) && client.last(4235).isAlive === 1,
    },
    {
        what: 'a boss for a recharge',
        get: client => client.pay(THIRTY_YUAN),
        has: client =>
            (client.ask(4201, PAID, 2) && client.server.instances.of(client.player)?.id === CALL + 2) ||
            letters(client, ITEM.weaponSoul) > 0,
    },
    {
        what: 'penalty kicks for a recharge',
        get: client => client.pay(THIRTY_YUAN),
        has: ({ player }) => player.role.mails?.some(({ title }) => title === '点球大战') === true,
    },
    {
        what: 'penalty kicks for a recharge in the last hours, when others were paid',
        get(client) {
            keep(client, 'penaltyKicks', { day: dayNumber(client.server.date), isPaid: true });
            client.pay(THIRTY_YUAN);
        },
        has: ({ player }) => player.role.mails?.some(({ title }) => title === '点球大战') === true,
    },
    {
        what: 'a bet on the final',
        get(client) {
            const season = seasonOf(client.server);
            const final = battlesOf({ guilds: client.server.guilds, date: endOf(season) }).battles.at(-1);
            client.ask(281016);
            const bet = { battle: final?.id, guild: final?.winner?.id, name: '', result: 0, time: 0 };
            keep(client, 'league', { season, bets: [bet] });
        },
        has: client => client.player.bag.total(BET_COIN) + letters(client, BET_COIN) === 2,
    },
    {
        what: 'gifts to the castle',
        get: client => client.ask(234001, DONATION, 3000),
        has: client =>
            (client.ask(234002, DONATION) && client.last(234003).count === 3000) ||
            client.player.role.mails?.filter(({ title }) => title === '王城捐献').length === 1,
    },
    {
        what: 'gifts to the league',
        get(client) {
            client.ask(281021);
            keep(client, 'league', { given: 7000 });
        },
        comes: [BOUND_TALISMANS, 180],
    },
    {
        what: 'a place on the ladder',
        get: client => keep(client, 'ladder', { battles: 1, dan: 7 }),
        comes: [LADDER_COIN, 700 + 600],
    },
    {
        what: 'a chest for a victory',
        get: client => keep(client, 'ladder', { todayWins: 1 }),
        comes: [ITEM.boundGold, 1000],
    },
    { what: 'levels of the pass', get: client => keep(client, 'leaguePass', { level: 1 }), comes: [ITEM.skillBook, 5] },
    {
        what: 'a floor of the tower',
        get: client => keep(client, 'reincarnation', { floor: 5, climbs: 5, reward: 1 }),
        comes: [BEAST_JADE, 5],
    },
    {
        what: 'goals of an event',
        get: client =>
            keep(client, 'hellRoad', { [dayNumber(client.server.date)]: { score: 0, kills: 30, taken: [] } }),
        comes: [ITEM.boundGold, 1500],
    },
    {
        what: 'victories over demons',
        get: client =>
            keep(client, 'demonInvasion', { [dayNumber(client.server.date)]: { score: 0, kills: 3, taken: [] } }),
        comes: [ITEM.boundGold, 1000],
    },
    {
        what: 'a task of the day',
        get: ({ server, player }) => server.tasks.count(player, 'enterMap', LADDER),
        comes: [LADDER_COIN, 10],
    },
    {
        what: 'goals of the day',
        get: ({ server, player }) => server.tasks.count(player, 'kill', 0, 40),
        comes: [JADE, 3],
    },
    {
        what: 'gifts for a recharge',
        get({ server, player }) {
            const day = dayNumber(server.date);
            player.role.paid = { products: [], sizes: [], ever: 30, coins: 0, day, today: 30, coinsToday: 0 };
        },
        comes: [TALISMANS, 754],
    },
];

/** How many of a thing have come by letter. */
const letters = ({ player }: Client, item: number): number =>
    (player.role.mails ?? [])
        .filter(({ title }) => !PLACES.test(title))
        .flatMap(({ items }) => items.split('&').map(entry => entry.split('#').map(Number)))
        .reduce((sum, [id, count = 0]) => sum + (id === item ? count : 0), 0);

it.each([
    { who: 'who stays at midnight', days: 0 },
    { who: 'who is away for two weeks', days: 14 },
])('takes nothing that was bought, won or earned from $who', ({ days }) => {
    const server = openWorld({ clock: new Clock(new Date(2023, 10, 30, 22).getTime()) });
    // the last one owns nothing of all that
    const enter = (): Client[] => [...OWNED, null].map((_, at) => new Client(server).enter(`tester${at}`));
    let clients = enter();
    for (const [at, client] of clients.entries()) {
        client.player.role.level = 10;
        client.player.role.coins = { [TALISMANS]: 9999, [BOUND_TALISMANS]: 9999, [ITEM.lingfu]: 9999 };
        OWNED[at]?.get(client);
    }
    if (days) for (const client of clients) client.leave();
    server.clock.startedAt += days * DAY;
    server.clock.advanceTo(server.clock.now + 2 * HOUR, true);
    server.clock.advance(60_000);
    if (days) clients = enter();
    const idle = clients.at(-1) as Client;
    const lost = OWNED.filter(({ has, comes: [item, count] = [0, 0] }, at) => {
        const client = clients[at] as Client;
        return has ? !has(client) : letters(client, item) - letters(idle, item) !== count;
    });
    expect(lost.map(({ what }) => what)).toEqual([]);
});

const BEGIN = new Date(2023, 10, 6, 22).getTime();
const DIGITS = [1, 2, 3, 4, 5, 6, 7, 8, 9];

/** What lies in activities of the first two weeks: feature, what it keeps, and what that brings when they end. */
const LEFT: readonly (readonly [feature: string, state: object, item: number, count: number])[] = [
    ['payWheel', { bought: 1 }, TALISMANS, 60 + 60],
    ['calledBosses', { waits: 2 }, ITEM.dragonSoul, 2],
    ['calledBosses', { period: 3 }, TALISMANS, 30],
    ['paidChallenges', { waiting: [2] }, TALISMANS, 260],
    ['countedPacks', { count: 3 }, ITEM.officerBox, 1],
    ['dailyPacks', { days: 3 }, ITEM.officerBox, 1],
    ['platformRecharge', { yuan: 30 }, BOUND_TALISMANS, 60 + 300],
    ['dailyFunds', { paidAt: 1, days: 2 }, ITEM.weaponSoul, 1 + 2],
    ['luxury', { beaten: { 1: 30, 3: 80 } }, ITEM.runeStone, 3],
    ['gathering', { points: 30 }, ITEM.boundGold, 2000],
    ['diceHouse', { laps: 1 }, TALISMANS, 60],
    ['eventTasks', { done: { 13: 20 } }, TALISMANS, 40],
    ['road', { points: 6 }, ITEM.ironOre, 3],
    ['goldenEggs', { yuan: 648 }, IRON_6, 1],
    ['flipCards', { paid: 648 }, IRON_6, 1],
    ['fateWheel', { yuan: 60 }, ITEM.runeStone, 10 * 3],
    ['wheels', { paid: 648 }, IRON_9, 1],
    ['wheels', { points: 20 }, ITEM.treasureMap, 10 * 2],
    ['wheels', { tiers: [{ count: 5, time: 0 }] }, TALISMANS, 188],
    ['draws', { 54001: { total: 1, won: [], taken: [] } }, ITEM.skillBook, 2 + 3 + 3],
    ['draws', { 54011: { total: 1, won: [], taken: [] } }, ITEM.officerBox, 1],
    ['newYearPrayer', { words: [2, 2, 2, 2, 2] }, BOUND_TALISMANS, 188],
    ['blessings', { 1231: { progress: 60, rewardList: [1] } }, ITEM.treasureMap, 3],
    ['luckyNumbers', { digits: { [dayNumber(BEGIN) + 14]: DIGITS } }, ITEM.dragonSoul, 1], // drawn the day after
    ['gearRefund', { 4: { day: dayNumber(BEGIN), paid: 0 } }, TALISMANS, 1176],
    ['rechargeDays', { days: { 9: 30 }, taken: [9201] }, ITEM.skillBook, 5],
    ['siege', { siege: nextSiege(BEGIN), score: 300 }, ITEM.boundGold, 1000 + 2000],
    ['huntWarehouse', { things: [{ lid: 1, itemId: ITEM.tigerSoul, count: 2 }] }, ITEM.tigerSoul, 2],
];

it('sends by letter what was earned or paid for in activities, once, when they end', () => {
    const server = openWorld({ clock: new Clock(BEGIN) });
    // the last one has nothing
    const enter = (): Client[] => [...LEFT, null].map((_, at) => new Client(server).enter(`tester${at}`));
    for (const [at, client] of enter().entries()) {
        const [feature = '', state = {}] = LEFT[at] ?? [];
        if (feature) keep(client, feature, state);
        client.leave();
    }
    server.clock.startedAt += 14 * DAY;
    const clients = enter();
    const idle = clients.at(-1) as Client;
    const won = (): number[] =>
        LEFT.map(([, , item], at) => letters(clients[at] as Client, item) - letters(idle, item));
    expect(won()).toEqual(LEFT.map(([, , , count]) => count));
    server.clock.startedAt += DAY;
    server.clock.advance(60_000);
    expect(won()).toEqual(LEFT.map(([, , , count]) => count));
});
