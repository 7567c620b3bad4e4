import { expect, it } from 'vitest';
import { Long } from '#net/messages/Long';
import { ITEM } from '../../../content/tables/items/ids';
import { setPiece } from '../../../content/tables/items/sets';
import { Client } from '../../game/testing/Client';
import { openWorld } from '../../game/testing/openWorld';

const [RING, STONE] = [601, 13_921];

it('casts new lines that wait beside the old ones, and leaves locked lines as they are', () => {
    const client = new Client(openWorld()).enter('tester1');
    const { role, bag } = client.player;
    role.level = 10;
    role.coins = { [ITEM.boundGold]: 2000 };
    bag.give(STONE, 2, true);
    bag.give(setPiece(RING), 1, true);
    const lid = bag.things.find(({ itemId }) => itemId === setPiece(RING))?.lid ?? 0;
    client.ask(13017, 1, Long.Zero, RING, Long.from(lid));
    const told = () => client.last(223003);

    client.ask(223001, RING, 1, []);
    const first = told().newLingGenXiLianBean;
    expect([told().oldLingGenXiLianBean.length, new Set(first.map(line => line?.type)).size]).toEqual([0, 3]);
    client.ask(223002, RING);
    expect([told().oldLingGenXiLianBean, told().newLingGenXiLianBean]).toEqual([first, []]);

    client.ask(223001, RING, 1, [1, 3]);
    expect(told().oldLingGenXiLianBean).toEqual(first);
    expect(told().newLingGenXiLianBean).toEqual(expect.arrayContaining([first[0], first[2]]));
    expect([bag.total(STONE), role.coins[ITEM.boundGold]]).toEqual([0, 500]);
    client.heard.length = 0;
    client.ask(223001, RING, 1, []);
    expect(client.all(223003)).toEqual([]); // no stone is left
});
