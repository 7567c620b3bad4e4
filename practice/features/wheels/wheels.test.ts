import { expect, it } from 'vitest';
import { ITEM } from '../../../content/tables/items/ids';
import { Client } from '../../game/testing/Client';
import { openWorld } from '../../game/testing/openWorld';
import { EGGS, LUCKY, PATTERN, RANK } from './content';

const enter = () => {
    const client = new Client(openWorld()).enter('tester1');
    return { client, bag: client.player.bag };
};

it('gives one turn for a start, and another one when enough was paid', () => {
    const { client } = enter();
    client.ask(4088, LUCKY);
    const { thisIndex, alreadyExtractIndex, canDrawCount, extraRechargeCount } = client.last(4087);
    expect([alreadyExtractIndex, canDrawCount, extraRechargeCount]).toEqual([[thisIndex], 0, 60]);
    client.ask(4088, LUCKY);
    expect(client.last(7002)).toBe('抽奖次数不足');
    client.pay(300); // 30 yuan
    client.ask(4088, LUCKY);
    expect(client.last(4087)).toMatchObject({ canDrawCount: 1, extraRechargeCount: 380 });
});

it('brings the prizes back once all have been won, the first one as something else', () => {
    const { client, bag } = enter();
    bag.give(ITEM.token, 100, false);
    for (let at = 0; at < 8; at++) client.ask(4088, PATTERN);
    expect(client.all(4087).map(({ roundTimes, totalRound }) => [roundTimes, totalRound])).toEqual([
        [8, 3],
        [0, 2],
    ]);
    expect([client.last(4087).preReward.length, bag.total(ITEM.token)]).toEqual([1, 79]);
});

it('pays points for what is paid on a day, once a day', () => {
    const { client } = enter();
    client.pay(300);
    client.pay(302);
    client.ask(4088, RANK);
    expect(client.last(4213)).toMatchObject({
        scores: [
            { index: 0, count: 1 },
            { index: 1, count: 1 },
        ],
    });
    client.ask(4088, RANK);
    client.ask(4088, RANK); // 10 + 20 points are used up
    expect(client.last(7002)).toBe('积分不足');
});

it('remembers which egg held what', () => {
    const { client, bag } = enter();
    bag.give(ITEM.lingfu, 1000, false);
    client.ask(4291, EGGS, 5);
    client.ask(4291, EGGS, 5);
    expect(client.all(4087)).toEqual([]);
    client.ask(4291, EGGS, 2);
    const { alreadyExtractIndex: won, preReward } = client.last(4087);
    expect(preReward).toEqual([`${won[0]}#5`, `${won[1]}#2`]);
});
