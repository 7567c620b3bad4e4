/*
 * Checks that weekly progress survives a change of day within its week, and is gone in the next
 * week even when the first day seen there is a Tuesday.
 */
import { expect, it } from 'vitest';
import { Client } from '../../game/testing/Client';
import { openWorld } from '../../game/testing/openWorld';

const DAY = 86_400_000;

it('brings new tasks of the week to whoever has missed its Monday', () => {
    const server = openWorld();
    const goTo = (day: number): void => {
        // Moving startedAt jumps to noon of the wanted day; the hour advanced afterwards gives the
        // clock's timers a chance to run.
        server.clock.startedAt += new Date(2027, 2, day, 12).getTime() - server.date;
        server.clock.advance(DAY / 24);
    };
    goTo(3);
    const { player } = new Client(server).enter('tester1');
    const pass = player.role.features?.leaguePass as { counts: Record<number, number> };
    pass.counts[12] = 80;
    goTo(5);
    expect(pass.counts[12]).toBe(80);
    goTo(9);
    expect(pass.counts[12]).toBeUndefined();
});
