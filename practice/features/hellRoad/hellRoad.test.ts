/*
 * Plays a day on the road with one client: ten of the dead are felled, a goal is claimed, the
 * fallen return, and midnight pays for the place.
 */
import { expect, it } from 'vitest';
import { ITEM } from '../../../content/tables/items/ids';
import { Client } from '../../game/testing/Client';
import { openWorld } from '../../game/testing/openWorld';
import { HELL } from './content';

const DAY = 86_400_000;

it('counts who falls there, who returns, and pays for kills at once and for places at midnight', () => {
    const server = openWorld();
    const client = new Client(server).enter('tester1');
    const { player } = client;
    player.role.level = 10;
    client.ask(252001);
    expect(player.role.map).toBe(HELL);
    server.clock.advance(1500);
    const field = server.world.fieldOf(player);
    const living = () => [...field.monsters.values()].filter(({ hp }) => hp > 0);
    // Six corpses, four skeletons and one leader.
    expect(living()).toHaveLength(11);
    for (const foe of living().slice(0, 10)) {
        // The fall is reported directly, without a fight, so the health that `living` looks at is
        // set by hand.
        foe.hp = 0;
        server.world.fights.deaths.fell(field, foe, player);
    }
    player.hp = player.maxHp;
    expect(client.ask(252002, 31).at(-1)?.id).toBe(7002); // the second step asks for thirty
    const gold = player.bag.total(ITEM.boundGold);
    client.ask(252002, 30);
    expect(client.last(252004)).toMatchObject({ killCount: 10, reward: [30] });
    expect(client.last(252006).killRank[0]).toMatchObject({ ranking: 1, name: player.name });
    // Asked a second time on purpose: the gold below may rise by 500 once, not twice.
    client.ask(252002, 30);
    expect(player.bag.total(ITEM.boundGold) - gold).toBe(500);
    server.clock.advance(25_000);
    expect(living()).toHaveLength(11);
    const orders = player.bag.total(ITEM.militaryOrder);
    // The only one with a score is first, which brings three orders.
    server.clock.advance(DAY);
    expect(player.bag.total(ITEM.militaryOrder) - orders).toBe(3);
});
