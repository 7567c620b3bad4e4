import { vi } from 'vitest';
import { Clock } from '#platform/clock';
import { GameServer } from '../../practice/game/GameServer';
import { SaveFile } from '../../practice/game/SaveFile';
import { dice } from '../../practice/game/testing/dice';
import { sampleData } from '../../practice/sample';
import type { Company, Game, Guest } from './client';

interface World {
    latency?: number;
    /** With tasks, which lead the player away by themselves. */
    hasTasks?: boolean;
    /** With the others who play, too. */
    hasNeighbours?: boolean;
}

/** The real client in the practice world, in one process and on one clock, with a new role on its first map. */
export async function playGame(options: World & Guest = {}) {
    const { openClient } = await import('./client');
    return openClient(await openWorld(options), options);
}

/**
 * Several real clients in one practice world, each with modules of its own: `zhao.gd` is what only his client knows. Time
 * passes for all of them at once. What the test itself imports belongs to none: constants and types will do, models won't.
 */
export async function playTogether<Guests extends readonly [Guest, ...Guest[]]>(guests: Guests, options: World = {}) {
    const world = await openWorld(options);
    const people: Game[] = [];
    for (const guest of guests) {
        vi.resetModules();
        for (const name of ['js_gameVars', 'qufu']) Reflect.deleteProperty(globalThis, name); // another page has its own
        await import('../setup');
        const { openClient } = await import('./client');
        people.push(await openClient(world, guest));
    }
    return people as { [At in keyof Guests]: Game };
}

async function openWorld({ latency = 40, hasTasks = false, hasNeighbours = false }: World): Promise<Company> {
    const server = new GameServer({
        clock: new Clock(), // its timers are not counted among the client's
        data: { ...(await sampleData()), ...(!hasTasks && { lines: new Map() }) },
        saves: new SaveFile(null),
        latency: () => latency,
        random: dice(7),
        hasNeighbours,
    });
    return { server, screens: [] };
}
