import { expect, it } from 'vitest';
import { Client } from '../../game/testing/Client';
import { openWorld } from '../../game/testing/openWorld';

const TIGER = 2001;
const [TOWN, FIELD] = [10010, 103];
const STEP = 400;

it('lets a companion walk behind its owner, for everybody who sees him, and come along to other maps', () => {
    const server = openWorld();
    const [owner, other] = [new Client(server).enter('tester1'), new Client(server).enter('tester2')];
    const petOf = (client: Client) => client.all(67102).flatMap(({ addPets }) => addPets.flatMap(pet => pet ?? []))[0];
    for (const [at, client] of [owner, other].entries()) client.stand(TOWN, 30 + at, 40);
    server.clock.advance(STEP);
    expect(petOf(owner)).toBeUndefined();
    owner.player.role.companion = TIGER;
    server.clock.advance(STEP);
    const pet = petOf(other);
    expect([pet?.ownerName, petOf(owner)?.lid]).toEqual([owner.player.name, pet?.lid]);
    const { x, y } = owner.player;
    server.world.fieldOf(owner.player).place(owner.player, x + 4, y);
    server.clock.advance(STEP);
    expect(other.last(67103)).toMatchObject({ lid: pet?.lid, mode: 2 });
    server.world.moveTo(owner.player, FIELD, 20, 20);
    server.clock.advance(2 * STEP);
    expect(other.all(67102).flatMap(({ exitIdList }) => exitIdList)).toContainEqual(pet?.lid);
    expect(petOf(owner)).toBeDefined();
});
