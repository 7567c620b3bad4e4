/*
 * Plays two scenes through a client in an open world: worn artifacts that are taken off must land
 * in quick cells, and using a stone must cost exactly one.
 */
import { expect, it } from 'vitest';
import { Long } from '#net/messages/Long';
import { Client } from '../../game/testing/Client';
import { openWorld } from '../../game/testing/openWorld';
import { artifactAt, STONE } from './content';

const [SWORD, BOOK] = [155, 156];

it('lays artifacts that are taken off into the first free quick cell', () => {
    const client = new Client(openWorld()).enter('tester1');
    const { role, bag } = client.player;
    role.level = 10;
    for (const position of [SWORD, BOOK]) {
        bag.give(artifactAt(position), 1, true);
        const lid = bag.things.find(({ itemId }) => itemId === artifactAt(position))?.lid ?? 0;
        client.ask(13017, 1, Long.Zero, position, Long.from(lid));
    }
    // Gives the cells of sword and book in that order; undefined while a piece is worn and so
    // isn't among the bag's things.
    const cells = (): unknown[] =>
        [SWORD, BOOK].map(at => bag.things.find(({ itemId }) => itemId === artifactAt(at))?.cell);
    const taken = bag.things.filter(({ cell }) => cell >= 10_001).map(({ cell }) => cell);
    const free = [10_001, 10_002, 10_003, 10_004].filter(cell => !taken.includes(cell));
    expect(cells()).toEqual([undefined, undefined]);
    client.ask(13078, Long.create(0, BOOK));
    client.ask(13078, Long.create(0, SWORD));
    // The book came off first and so holds the first free cell, which is why the expected order is
    // reversed.
    expect(cells()).toEqual([free[1], free[0]]);
});

it('spends a teleport stone', () => {
    const client = new Client(openWorld()).enter('tester1');
    client.player.bag.give(STONE, 2, true);
    client.ask(10004, 1, STONE, Long.Zero, 0);
    expect(client.player.bag.total(STONE)).toBe(1);
});
