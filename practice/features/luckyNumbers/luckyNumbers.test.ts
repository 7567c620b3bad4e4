/*
 * Plays both lotteries from shortly before a draw until after it, and for the numbers past
 * midnight as well. Expected prizes are worked out from the winners the server announces, so the
 * tests do not depend on which numbers come up.
 */
import { expect, it } from 'vitest';
import { Client } from '../../game/testing/Client';
import { dice } from '../../game/testing/dice';
import { openWorld } from '../../game/testing/openWorld';
import { DIGITS, NUMBER_ROW, PRIZES, PRODUCT } from './content';

const [TALISMANS, HOUR, STORE] = [2, 3_600_000, 72];

/** It is two minutes before the draw. */
const open = () => {
    const server = openWorld({ random: dice(3) });
    const now = new Date(server.date);
    // Hour 43 rolls over into the next day, so this is 19:58 of tomorrow and lies ahead whatever
    // the starting time.
    server.clock.advance(new Date(now).setHours(43, 58, 0, 0) - now.getTime());
    return server;
};
/**
 * Three minutes lead from 19:58 to 20:01, which leaves the timer that looks once a minute room to
 * notice the draw.
 */
const DRAW = 3 * 60_000;
const lettersOf = ({ player }: Client, title: string): string[] =>
    (player.role.mails ?? []).flatMap(mail => (mail.title === title ? [mail.items] : []));

it('draws six of the numbers in the evening, and pays whoever holds them, once', () => {
    const server = open();
    const client = new Client(server).enter('tester1');
    client.player.bag.give(TALISMANS, 5000, true);
    client.ask(16001, NUMBER_ROW, 60, 0);
    const { selfNums, bigRewardNums } = client.last(4207);
    expect([new Set(selfNums).size, bigRewardNums]).toEqual([60, []]);
    client.ask(16002, STORE);
    expect(client.last(16003).storeInfo[0]?.serverDayBuyNum).toBe(60);
    // With 60 sold, 141 more would make 201, one above the common stock of 200.
    client.ask(16001, NUMBER_ROW, 141, 0);
    expect(client.last(7002)).toBe('全服已售完');
    client.heard.length = 0;
    server.clock.advance(DRAW);
    const winners = client.last(4207).bigRewardNums;
    // At least two winners must be the player's: the pool holds 60 sold numbers and 4 unsold ones,
    // and six are drawn from it.
    const own = winners.flatMap((winner, at) => (winner && selfNums.includes(winner.num) ? [at] : []));
    expect([winners.length, own.length > 0, own.every(at => winners[at]?.name === 'tester1')]).toEqual([6, true, true]);
    // Places 0, 1 to 2 and 3 to 5 stand for first, second and third prize.
    const due = own.map(at => PRIZES[at < 1 ? 0 : at < 3 ? 1 : 2]?.reward);
    expect(lettersOf(client, '天选夺宝').sort()).toEqual(due.sort());
    client.ask(16001, NUMBER_ROW, 1, 0);
    expect(client.last(4207).selfNums).toHaveLength(61); // the last one for tomorrow
    client.leave();
    // Goes on to about one in the morning. The drawn numbers leave the list and the one bought
    // after the draw remains.
    server.clock.advance(5 * HOUR);
    const again = new Client(server).enter('tester1');
    expect(again.last(4207)).toMatchObject({ selfNums: { length: 1 }, bigRewardNums: [] });
    // Logging in again runs the payout once more, which must not add letters.
    expect(lettersOf(again, '天选夺宝')).toHaveLength(due.length);
});

it('sells nine digits a day, and pays each that is lucky', () => {
    const server = open();
    const client = new Client(server).enter('tester1');
    for (let at = 0; at < 9; at++) {
        client.pay(PRODUCT);
    }
    // The tenth purchase of the day is refused.
    client.ask(44009, PRODUCT);
    expect(client.last(7002)).toBe('已达到购买上限');
    client.ask(4288, DIGITS);
    const { luckyNumber, numberList } = client.last(4289);
    expect([luckyNumber, numberList.length]).toEqual([-1, 9]);
    client.heard.length = 0;
    server.clock.advance(DRAW);
    const drawn = client.last(4289).luckyNumber;
    // A digit bought several times pays as often as it is held; if none matches, no letter is
    // expected.
    expect(lettersOf(client, '幸运多魁')).toHaveLength(numberList.filter(digit => digit === drawn).length);
});
