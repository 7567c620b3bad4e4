import { expect, it } from 'vitest';
import { Long } from '#net/messages/Long';
import { ITEM } from '../../../content/tables/items/ids';
import { Client } from '../../game/testing/Client';
import { openWorld } from '../../game/testing/openWorld';

const [ART, SEAL] = [120_004, 1392];

it('learns an art into a slot that is not locked, dearer with each lock', () => {
    const client = new Client(openWorld({ random: () => 0 })).enter('tester1');
    const { role, bag } = client.player;
    const learn = (): void => {
        bag.give(ART, 1, true);
        const book = bag.things.filter(({ itemId }) => itemId === ART).at(-1);
        client.ask(241001, Long.createLongFromNumber(book?.lid ?? 0));
    };
    delete role.companion;
    learn();
    expect(client.all(241008)).toEqual([]); // there is no pet
    role.companion = 2001;
    learn();
    expect(client.last(241008)).toMatchObject({ success: true, pos: 901, info: { itemId: ART, level: 1 } });
    client.ask(241003, 1, 902);
    expect(client.last(241004).ret).toBe(-1); // nothing to keep there
    client.ask(241003, 1, 901);
    expect(client.last(241004)).toEqual({ ret: 0, locked: [901] });
    const before = client.all(241008).length;
    learn();
    expect(client.all(241008)).toHaveLength(before); // no seal
    bag.give(SEAL, 1, true);
    learn();
    expect([client.last(241008).pos, bag.total(SEAL)]).toEqual([902, 0]);
    role.coins = { [ITEM.boundGold]: 2000 };
    const art = client.last(241008).info?.uniqueId ?? Long.Zero;
    client.ask(241007, art); // one of the books that are left goes into it
    expect(client.last(241008)).toMatchObject({ pos: 902, info: { level: 2 } });
    for (const book of bag.things.filter(({ itemId }) => itemId === ART)) bag.remove(book);
    client.ask(241007, art);
    expect(client.all(241008)).toEqual([]);
});
