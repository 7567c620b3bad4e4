/*
 * Plays one player through owning a mount: card, raising, hiding and showing it, and getting off.
 * The steps build on each other, since each request works on the looks the previous one left in
 * the role. Life is read again after the changes, so the numbers test the recomputed attributes
 * and not merely the messages.
 */
import { expect, it } from 'vitest';
import { Long } from '#net/messages/Long';
import { ITEM } from '../../../content/tables/items/ids';
import { Client } from '../../game/testing/Client';
import { openWorld } from '../../game/testing/openWorld';

const [CARD, FODDER, FIRST] = [31_501, 1394, 1501];
const [LIFE, MOUNT] = [1, 5];

it('gives a mount for its card, raises it, and shows everybody who rides', () => {
    const client = new Client(openWorld()).enter('tester1');
    const { role, bag } = client.player;
    role.level = 10;
    client.server.growth.shape(client.player);
    // Reads the attribute afresh on each call, so a comparison with the earlier `life` shows what
    // the mount has added.
    const lifeNow = (): number => client.player.body.attributes.get(LIFE) ?? 0;
    const life = lifeNow();
    bag.give(CARD, 1, true);
    client.ask(10004, 1, CARD, Long.Zero, 0);
    expect([client.last(224002).titleId, lifeNow()]).toEqual([FIRST, life + 70]);
    role.coins = { [ITEM.boundGold]: 800 };
    bag.give(FODDER, 3, true);
    client.ask(31019, FIRST, 1);
    // 140 and not 70 + 140 = 210: the raised mount replaces the first one in the sum.
    expect([client.last(224002).titleId, lifeNow()]).toEqual([FIRST + 1, life + 140]); // the best one counts
    client.ask(33008, FIRST + 1);
    expect(client.last(67111)).toMatchObject({ fashionType: MOUNT, fashionId: 0 });
    client.ask(33006, FIRST + 1);
    expect(client.last(67111)).toMatchObject({ fashionType: MOUNT, fashionId: FIRST + 1 });
    // Id 0 means no mount, which also clears the worn look.
    client.ask(224003, 0);
    expect([client.last(224002).titleId, role.wornLooks[MOUNT]]).toEqual([0, undefined]);
});
