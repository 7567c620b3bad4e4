/*
 * Learns a signature by using its item and then puts it on worn gear, checking the refusal, the
 * items left and the attribute gained.
 */
import { expect, it } from 'vitest';
import { Long } from '#net/messages/Long';
import { Client } from '../testing/Client';
import { openWorld } from '../testing/openWorld';

const [SIGNATURE, WEAPON, RING] = [1041, 1, 2];
const HP = 1;

it('lets a signature that was learned strengthen one piece of worn gear', () => {
    const client = new Client(openWorld()).enter('tester1');
    const { bag, role, body } = client.player;
    bag.give(SIGNATURE, 2, true);
    role.worn[WEAPON] = { lid: 9, itemId: 101110, count: 1, bound: true, cell: 0 };
    client.ask(279002, WEAPON, 1);
    expect(client.all(7002)).toEqual(['尚未获得该签名']);
    client.ask(10004, 1, SIGNATURE, Long.Zero, 0);
    client.ask(10004, 1, SIGNATURE, Long.Zero, 0); // once is enough
    client.ask(279002, WEAPON, 1);
    // This body was taken before the requests; strengthening gives the player a new one, so the
    // old value can still be read here.
    const before = body.attributes.get(HP) ?? 0;
    expect([bag.total(SIGNATURE), client.player.body.attributes.get(HP)]).toEqual([1, before + 60]);
    // The signature moves: once it is on the ring, the weapon is no longer listed.
    client.ask(279002, RING, 1);
    expect(client.last(279005)).toEqual({ beanList: [{ index: RING, fashionId: 1 }], activiedList: [1] });
});
