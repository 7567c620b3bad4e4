/*
 * Checks that a draw needs money paid on the day, that it uses this money up, and that the prize
 * appears in the common list.
 */
import { expect, it } from 'vitest';
import { Client } from '../../game/testing/Client';
import { openWorld } from '../../game/testing/openWorld';
import { PICK } from './content';

it("buys draws of a chosen group with the day's money", () => {
    const server = openWorld();
    const client = new Client(server).enter('tester1');
    client.ask(4227, PICK, 2);
    expect(client.last(7002)).toBe('抽奖次数不足');
    client.pay(300); // 30 yuan
    client.ask(4227, PICK, 2);
    const { cfgId } = client.last(4230);
    // Chance is not fixed here, so only the group is checked, not which prize came.
    expect([Math.floor(cfgId / 100), client.last(4229)]).toMatchObject([
        2,
        { useCount: 1, bean: [{ key: 2, value: 1 }] },
    ]);
    // The draw took all 30 yuan, so even the group for 6 is out of reach.
    client.ask(4227, PICK, 1);
    expect(client.last(7002)).toBe('抽奖次数不足');
    client.ask(4228, PICK);
    expect(client.last(4231).beans).toMatchObject([{ cfgId }]);
});
