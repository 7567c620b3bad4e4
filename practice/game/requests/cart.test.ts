import { expect, it } from 'vitest';
import { Client } from '../testing/Client';
import { openWorld } from '../testing/openWorld';

const TALISMANS = 2;

it('sells what lies in the cart together, three times a day, and packs the cheaper the more are bought', () => {
    const client = new Client(openWorld()).enter('tester1');
    const { bag, role } = client.player;
    bag.give(TALISMANS, 1000, false);
    role.coins[6] = 0;
    const left = (): number => role.coins[TALISMANS] ?? 0;
    const fill = (): void => {
        for (const row of [191, 195, 194, 194, 101]) client.ask(16016, 0, row); // the last one is of another store
    };
    fill();
    expect(client.last(16015).storeIds).toEqual([191, 195, 194]);
    client.ask(16018, 0);
    expect([left(), client.last(16015)]).toEqual([1000 - 16 - 8 - 5, { actId: 0, storeIds: [], buyCount: 1 }]);
    for (let times = 0; times < 3; times++) {
        fill();
        client.ask(16018, 0);
    }
    expect(left()).toBe(1000 - 3 * 29);

    client.ask(16001, 171, 1, 0);
    client.ask(16001, 172, 1, 0);
    expect(left()).toBe(1000 - 3 * 29 - 30 - (60 - 8));
});
