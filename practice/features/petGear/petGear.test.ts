/*
 * Takes a single piece through its whole course: appraised, given a skill, worn, strengthened and
 * taken off again. The steps build on one another and share one client, one purse and the same
 * `lid`, so their order matters. Life is compared with a baseline after the steps that should
 * change it.
 */
import { expect, it } from 'vitest';
import { Long } from '#net/messages/Long';
import { ITEM } from '../../../content/tables/items/ids';
import { look } from '../../game/role/look';
import { Client } from '../../game/testing/Client';
import { openWorld } from '../../game/testing/openWorld';

const [UNKNOWN, KNOWN, STONE] = [120_180, 120_190, 1391];
const LIFE = 1;

it('appraises a piece, which then can be worn, given a skill and strengthened', () => {
    // A fixed 0.5 makes the appraisal predictable: 8000 + 0.5 * 2000 = 9000.
    const client = new Client(openWorld({ random: () => 0.5 })).enter('tester1');
    const { role, bag } = client.player;
    role.level = 10;
    // Enough for the appraisal at 500 and the first strengthening at 300.
    role.coins = { [ITEM.boundGold]: 9000 };
    bag.give(UNKNOWN + 3, 1, true);
    bag.give(STONE, 10, true);
    const piece = bag.things.find(({ itemId }) => itemId === UNKNOWN + 3);
    const lid = Long.createLongFromNumber(piece?.lid ?? 0);
    const lifeNow = (): number => client.player.body.attributes.get(LIFE) ?? 0;
    // The level was set by hand above, so the baseline is read only after this.
    client.server.growth.shape(client.player);
    const life = lifeNow();
    client.ask(258003, lid);
    expect(client.last(258005)).toMatchObject({ configId: KNOWN + 3, data: [{ key: 2, value: 9000 }] });
    client.ask(258006, lid);
    // A new skill is put in front of the rate, so key 1 comes first. The first roll costs one of
    // the ten stones.
    expect([client.last(258005)?.data[0]?.key, bag.total(STONE)]).toEqual([1, 9]);
    client.ask(13017, 1, Long.Zero, 193, lid);
    expect(client.last(10060)).toMatchObject({ pos: 193, equipItem: { configId: KNOWN + 3 } });
    expect(lifeNow()).toBe(life + 81); // 90 at 90 %
    client.ask(258001, 193);
    expect(client.last(258002).pos).toEqual([{ pos: 193, cfgId: 40002 }]);
    // Level 1 adds 20 life plus a third of the piece's full 90. The rate of 90 % does not lower
    // this part.
    expect(lifeNow()).toBe(life + 81 + 20 + 30);
    expect(look(client.server, role).ChongWuEquips).toMatchObject([{ pos: 193, equipItem: { configId: KNOWN + 3 } }]);
    client.ask(13003, 1, Long.Zero, 193);
    // Taking the piece off removes the strengthening's 50 life too, not just the piece's own 81.
    expect([client.last(10060), lifeNow()]).toEqual([{ pos: 193, equipItem: null }, life]);
    // Rate and skill both went back into the bag with the piece.
    expect(bag.find(piece?.lid ?? 0)?.piece?.data).toHaveLength(2);
});
