import { beforeEach, expect, it } from 'vitest';
import { ITEM } from '../../../content/tables/items/ids';
import type { GameServer } from '../../game/GameServer';
import { Client } from '../../game/testing/Client';
import { openWorld } from '../../game/testing/openWorld';
import { ROAD } from './content';

const SECOND = 1000;

let server: GameServer;
let client: Client;

beforeEach(() => {
    server = openWorld();
    client = new Client(server).enter('tester1');
    client.player.role.level = 6;
    client.player.bag.give(ITEM.boundGold, 1000, true);
    client.ask(105001, 1);
});

const cart = () => server.world.fields.get(ROAD)?.monsters.get(client.last(105002).lid.toNumber());

/** The escort keeps beside the cart, and robbers fall as soon as they come. */
function escortFor(seconds: number): void {
    const field = server.world.fields.get(ROAD);
    for (let at = 0; at < seconds; at++) {
        const own = cart();
        if (!own || !field) return;
        client.player.hp = client.player.maxHp;
        field.place(client.player, own.x, own.y + 1);
        for (const robber of field.monsters.values())
            if (!robber.isCart && robber.hp > 0) {
                robber.hp = 0;
                server.world.fights.deaths.fell(field, robber, client.player);
            }
        server.clock.advance(SECOND);
    }
}

it('brings a cart along the road beside its escort, and pays once when it has arrived', () => {
    expect([client.player.role.map, client.last(105002).count]).toEqual([ROAD, 1]);
    const gold = client.player.bag.total(ITEM.boundGold);
    escortFor(120);
    expect(client.last(105003)).toEqual({ success: true, type: 1, cfgId: 1 });
    expect(client.last(105002).lid.isZero()).toBe(true);
    client.ask(105011, 0);
    client.ask(105011, 0);
    expect(client.player.bag.total(ITEM.boundGold)).toBe(gold + 1500);
    expect(client.player.role.map).not.toBe(ROAD);
});

it('lets the cart wait for an escort who is away, also behind a cut line', () => {
    escortFor(5);
    client.leave();
    server.clock.advance(2 * SECOND);
    const { x = 0 } = cart() ?? {};
    server.clock.advance(20 * SECOND);
    expect(cart()?.x).toBe(x);
    client = new Client(server).enter('tester1');
    expect([client.last(105002).localCfgId, client.player.role.map]).toEqual([1, ROAD]);
    escortFor(120);
    expect(client.last(105003).success).toBe(true);
});

it('pays little for a cart that is lost', () => {
    const own = cart();
    const field = server.world.fields.get(ROAD);
    if (!own || !field) return expect.fail('There is no cart');
    own.hp = 0;
    server.world.fights.deaths.fell(field, own, own);
    server.clock.advance(SECOND);
    expect(client.last(105003).success).toBe(false);
    const gold = client.player.bag.total(ITEM.boundGold);
    client.ask(105011, 0);
    expect(client.player.bag.total(ITEM.boundGold)).toBe(gold + 300);
});

it('tells whoever comes back what his cart has brought once his client stands on the map, where a window can open', () => {
    escortFor(120);
    client.leave();
    const heard = new Client(server).enter('tester1').heard.map(({ id }) => id);
    expect(heard.indexOf(105003)).toBeGreaterThan(heard.indexOf(67102));
});
