import { expect, it } from 'vitest';
import { ITEM } from '../../../content/tables/items/ids';
import { Client } from '../../game/testing/Client';
import { openWorld } from '../../game/testing/openWorld';

const [WEEK, PRODUCT, A_DAY] = [200018, 330, 86_400_000];

it('gives a reward a day for a week, and then no more', () => {
    const server = openWorld();
    let client = new Client(server).enter('tester1');
    client.pay(PRODUCT);
    const claimed = (row: number) => {
        client.ask(4242, row, WEEK);
        client.ask(4243, WEEK);
        return client.last(4244)[0]?.reward;
    };
    expect([claimed(1002), claimed(1001)]).toEqual([[], [1001]]);
    const comeBack = (days: number) => {
        client.leave();
        server.clock.startedAt += days * A_DAY;
        client = new Client(server).enter('tester1');
    };
    comeBack(6);
    expect(claimed(1007)).toEqual([1007]);
    const letters = client.player.role.mails?.map(({ items }) => items);
    expect(letters).toContain(`${ITEM.lingfu}#300&${ITEM.potion}#50`); // of five days on which nobody came
    comeBack(1);
    expect([claimed(1001), client.last(4244)[0]?.endTime]).toEqual([[], 0]);
});
