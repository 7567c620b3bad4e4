/*
 * Puts two players side by side on a masked map, gives one a companion and lets him fell the
 * other, whose client is then asked what it heard.
 */
import { expect, it } from 'vitest';
import { Client } from '../../game/testing/Client';
import { openWorld } from '../../game/testing/openWorld';
import { BEASTS } from './content';

const TIGER = 2001;

it('tells nobody who has felled him there, nor whose companion he sees', () => {
    const server = openWorld();
    const [hunter, other] = [new Client(server).enter('tester1'), new Client(server).enter('tester2')];
    for (const [at, client] of [hunter, other].entries()) client.stand(BEASTS, 20 + at, 20);
    hunter.player.role.companion = TIGER;
    server.clock.advance(1000);
    const pets = other.all(67102).flatMap(({ addPets }) => addPets.map(pet => pet?.name));
    // `fell` is called directly here, with no blow before it, so the health is emptied by hand.
    other.player.hp = 0;
    server.world.fights.deaths.fell(server.world.fieldOf(other.player), other.player, hunter.player);
    server.clock.advance(100);
    expect([pets, other.last(67127).killerName, other.all(100005)]).toEqual([['白虎'], '神秘玩家', []]);
});
