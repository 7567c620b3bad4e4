import { expect, it } from 'vitest';
import { Long } from '#net/messages/Long';
import { ITEM } from '../../../content/tables/items/ids';
import { Client } from '../../game/testing/Client';
import { openWorld } from '../../game/testing/openWorld';

const JADE = 1393;
const LIFE = 1;
/** Among wolves. */
const FIELD = 103;

it('counts what is done each day, gives a box once for its points, and raises the pendant for jade', () => {
    const client = new Client(openWorld()).enter('tester1');
    const { role, bag, body } = client.player;
    client.ask(56007);
    expect(client.last(56001)).toMatchObject({ dailyPoint: 10, dailyRewardDrawList: [] }); // for coming
    client.ask(56002, 2);
    expect(client.all(56003)).toEqual([]);
    client.ask(56002, 1);
    expect([client.last(56003), bag.total(JADE)]).toEqual([{ rewardDrawList: [1] }, 2]);
    client.ask(56002, 1);
    expect([client.all(56003), bag.total(JADE)]).toEqual([[], 2]);
    role.coins = { [ITEM.boundLingfu]: 30, [ITEM.boundGold]: 400 };
    client.ask(56005, 2);
    expect([client.last(56001).dailyPoint, bag.total(ITEM.boundLingfu)]).toEqual([50, 0]);
    const life = body.attributes.get(LIFE) ?? 0;
    client.ask(56008);
    expect(client.all(56009)).toEqual([]); // one jade is lacking
    bag.give(JADE, 1, true);
    client.ask(56008);
    expect([client.last(56009), client.player.body.attributes.get(LIFE)]).toEqual([2, life + 50]);
});

it('counts as spoils what monsters leave, not what players put down', () => {
    const server = openWorld();
    const client = new Client(server).enter('tester1');
    client.stand(FIELD, 47, 21);
    const { player } = client;
    const field = server.world.fieldOf(player);
    const [monster] = field.monsters.values();
    const spoils = [undefined, monster?.breed].map(breed => {
        const { x, y } = player;
        server.world.drops.drop(field, { x, y, breed }, { itemId: JADE, count: 5, ownerId: 0 });
        client.ask(67069, [...field.drops.keys()].map(Long.createLongFromNumber));
        client.ask(56007);
        return client.last(56001).dailyTaskInfoList.at(-1)?.progress;
    });
    expect([spoils, player.bag.total(JADE)]).toEqual([[0, 1], 10]);
});
