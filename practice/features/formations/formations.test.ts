import { expect, it } from 'vitest';
import { ITEM } from '../../../content/tables/items/ids';
import { Client } from '../../game/testing/Client';
import { openWorld } from '../../game/testing/openWorld';

const SOUL_JADE = 1301;
const [RING, FOOTPRINTS] = [1, 3];
const [LIFE, FIRST_LOOK] = [1, 1401];

it('fills a bar for each level, which makes stronger and gives its look; both lines together bring a suit', () => {
    const client = new Client(openWorld()).enter('tester1');
    const { role, bag } = client.player;
    const lifeNow = (): number => client.player.body.attributes.get(LIFE) ?? 0;
    const life = lifeNow();
    client.ask(245002, RING);
    expect(client.all(245003)).toEqual([]); // nothing to pay with
    role.coins = { [ITEM.boundGold]: 9999 };
    bag.give(SOUL_JADE, 99, true);
    client.ask(245002, RING);
    expect(client.last(245003).magicCircleBeanList[0]).toMatchObject({ level: 0, progress: 10, baoJi: 0 });
    for (let i = 0; i < 2; i++) client.ask(245002, RING);
    expect(client.last(245003).magicCircleBeanList[0]).toMatchObject({ level: 1, progress: 0 });
    expect([lifeNow(), role.wornLooks[4], bag.total(SOUL_JADE)]).toEqual([life + 24, FIRST_LOOK, 96]);
    for (let i = 0; i < 4; i++) client.ask(245002, RING);
    for (let i = 0; i < 7; i++) client.ask(245002, FOOTPRINTS);
    expect(client.last(245003).circleSuitConfigId).toBe(1);
    expect(lifeNow()).toBe(life + 2 * 24 + 40);
});
