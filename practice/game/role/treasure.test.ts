/*
 * Follows a treasure map from use to dig, checking that the spot stays the same and that the map
 * is spent only by a successful dig.
 */
import { expect, it } from 'vitest';
import { Long } from '#net/messages/Long';
import { Client } from '../testing/Client';
import { openWorld } from '../testing/openWorld';

const MAP = 4615;
const FIELD = 103;

it('leads to one spot until it is dug, and gives what lies there only to whoever stands near', () => {
    const server = openWorld();
    const client = new Client(server).enter('tester1');
    const { player } = client;
    player.bag.give(MAP, 2, false);
    const use = () => client.ask(10004, 1, MAP, Long.Zero, 0);
    use();
    const spot = client.last(106002);
    expect(server.mapData(FIELD)?.grid.stands(spot.x, spot.y)).toBe(true);
    // The player is still too far from the spot, so both maps remain.
    client.ask(67047);
    expect(player.bag.total(MAP)).toBe(2);
    use();
    expect(client.last(106002)).toEqual(spot);
    server.world.moveTo(player, FIELD, spot.x, spot.y);
    client.ask(67047);
    expect(client.last(106003)).toHaveLength(3);
    // The first dig cleared the spot, so without using the second map this does nothing.
    client.ask(67047);
    expect(player.bag.total(MAP)).toBe(1);
});
