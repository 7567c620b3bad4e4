/*
 * Checks the order and the pause of the free packs, and what arrives when a bundle is paid.
 */
import { expect, it } from 'vitest';
import { ITEM } from '../../../content/tables/items/ids';
import { Client } from '../../game/testing/Client';
import { openWorld } from '../../game/testing/openWorld';

/**
 * The bundle is the second one, 10 * 53035 + 5 + 1; the pause is in milliseconds here.
 */
const [CHAIN, BUNDLE, FIVE_MINUTES] = [53031, 530_356, 300_000];

it('brings one free pack after the other, five minutes apart', () => {
    const { server } = openClient();
    const client = new Client(server).enter('tester1');
    const claimed = (pack: number) => {
        client.ask(4001, CHAIN, 1, pack, 1);
        return client.all(4284).at(-1)?.datas;
    };
    // Pack 2 is refused first for being out of turn, then for coming too early. Neither refusal
    // sends the chain again, hence undefined.
    expect([claimed(2), claimed(1), claimed(2)]).toEqual([undefined, [1], undefined]);
    server.clock.advance(FIVE_MINUTES);
    expect(claimed(2)).toEqual([1, 2]);
});

it('hands over the packs that a bundle holds', () => {
    const { client } = openClient();
    client.pay(BUNDLE);
    const { bag } = client.player;
    // The box is the bundle's own reward, the other two come from the packs inside.
    expect([ITEM.soldierBox, ITEM.meteorIron, ITEM.treasureMap].map(id => bag.total(id))).toEqual([1, 6, 8]);
});

function openClient() {
    const server = openWorld();
    return { server, client: new Client(server).enter('tester2') };
}
