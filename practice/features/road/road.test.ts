import { expect, it } from 'vitest';
import { Client } from '../../game/testing/Client';
import { openWorld } from '../../game/testing/openWorld';

it('moves one field for each point that the tasks of the day bring', () => {
    const client = new Client(openWorld()).enter('tester1');
    client.ask(4185, 2);
    expect(client.all(4186)).toEqual([]); // one field at a time
    client.ask(4185, 1);
    expect(client.last(4186)).toMatchObject({ totalPoint: 1, rewardDrawList: [1] });
    client.ask(4185, 2);
    expect(client.all(4186)).toEqual([]); // no point left
});
