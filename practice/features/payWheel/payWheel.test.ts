import { expect, it } from 'vitest';
import { Client } from '../../game/testing/Client';
import { openWorld } from '../../game/testing/openWorld';
import { PRODUCT, SECTORS, WHEEL, YUAN } from './content';

const TALISMANS = 2;

it('lets the wheel be turned once for each pack, and pays back what it says', () => {
    const server = openWorld();
    const client = new Client(server).enter('tester1');
    client.ask(4278, WHEEL);
    expect(client.last(7002)).toBe('购买礼包后可转动一次');
    client.pay(PRODUCT);
    const before = client.player.bag.total(TALISMANS);
    client.ask(4278, WHEEL);
    const { currentIndex, allBeans, rechargeCount } = client.last(4280);
    const [percent] = SECTORS[currentIndex - 1] ?? [0];
    expect(client.player.bag.total(TALISMANS) - before).toBe((percent * YUAN) / 10);
    expect([allBeans[0]?.cfgId, rechargeCount]).toEqual([currentIndex, 1]);
    client.ask(4279, WHEEL, 1);
    expect(client.last(4280)).toMatchObject({ currentIndex: 0, rewardList: [1] });
    client.ask(4279, WHEEL, 2);
    expect(client.all(4280)).toEqual([]);
});
