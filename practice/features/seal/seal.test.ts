/*
 * Plays one imprisonment from the killings to the release, against a whole server whose clock
 * moves only when the test advances it. One player goes through all steps in turn, so each check
 * rests on the state that the steps before it left.
 */
import { expect, it } from 'vitest';
import { Long } from '#net/messages/Long';
import { ITEM } from '../../../content/tables/items/ids';
import { Client } from '../../game/testing/Client';
import { openWorld } from '../../game/testing/openWorld';
import { PRISON } from './content';

const [TOWN, FIELD, INNOCENTS] = [10010, 103, 3];
/** A teleport that has its price. */
const JOURNEY = 301;
const LADDER_MATCH = 1;

it('lets nobody out before his time, and takes nothing for a way that he may not go', () => {
    const server = openWorld();
    const client = new Client(server).enter('tester1');
    const victim = new Client(server).enter('tester2');
    const { player } = client;
    // There must be something to lose, or the check that nothing was taken would prove little.
    Object.assign(player.role, { level: 50, coins: { 2: 9999, 6: 9999, 499: 9999 } });
    for (const item of [ITEM.returnScroll, ITEM.flyingSwallow]) player.bag.give(item, 5, true);
    for (const one of [client, victim]) one.stand(FIELD, 40, 22);
    // The clock stands still meanwhile, so the three deaths share one second and surely fall
    // within the span that counts.
    for (let i = 0; i < INNOCENTS; i++)
        server.world.fights.deaths.fell(server.world.fieldOf(player), victim.player, player);
    const [bossMap] = server.data.bossMaps;
    // A string and not the objects themselves, which would change along with the player and always
    // equal themselves.
    const owned = (): string => JSON.stringify([player.bag.things, player.role.coins, player.role.bosses?.spent]);
    const before = owned();
    const ways: Record<string, () => void> = {
        scroll: () => client.ask(10004, 1, ITEM.returnScroll, Long.Zero, 0),
        flight: () => client.ask(72005, 25, 32, TOWN),
        journey: () => client.ask(72001, JOURNEY),
        'map of a boss': () => client.ask(73003, bossMap?.map ?? 0),
    };
    for (const [name, go] of Object.entries(ways)) {
        go();
        // The name is part of the comparison so that a failure shows which way out it was.
        expect([name, client.all(7002), player.role.map, owned()]).toEqual([
            name,
            ['现在无法离开此地'],
            PRISON,
            before,
        ]);
    }
    client.ask(126001, LADDER_MATCH);
    server.clock.advance(20_000);
    client.ask(126017);
    expect([player.role.map, client.last(126018).leftCount]).toEqual([PRISON, 3]);
    // With the 20 seconds before, 220 have passed, more than the 180 of the sentence. The scroll
    // refused above now works.
    server.clock.advance(200_000);
    ways.scroll?.();
    expect(player.role.map).toBe(TOWN);
});
