/*
 * Asks an opened world to raise and change companions, then checks what the client is told, what
 * the bag still holds and how much life was gained. The second test sends no requests; it writes
 * the role directly and compares sums of life.
 */
import { expect, it } from 'vitest';
import { Client } from '../testing/Client';
import { openWorld } from '../testing/openWorld';

const [PELT, GOLD, TALISMANS, LIFE] = [1002, 499, 6, 1];
const [WOLF, NOBODY] = [4020, 99999];

it('raises a companion for its food, and changes it for another one of the same level', () => {
    const client = new Client(openWorld()).enter('tester1');
    const { bag, role } = client.player;
    const life = (): number => client.player.body.attributes.get(LIFE) ?? 0;
    Object.assign(role, { coins: { [GOLD]: 1000, [TALISMANS]: 60 }, level: 7 });
    bag.things.length = 0;
    bag.give(PELT, 4, true);
    client.ask(239002);
    expect([client.last(239001), bag.total(PELT), bag.total(GOLD)]).toEqual([2001, 2, 900]);
    const before = life();
    client.ask(239004, 4000); // it would begin anew
    client.ask(239004, 4001);
    // The change costs 50 of the 60 talismans; the refused request for 4000 took none.
    expect([client.last(239001), life() - before, bag.total(TALISMANS)]).toEqual([4001, 24, 10]);
    role.companion = 4005;
    client.ask(239002);
    expect([client.last(7002), role.companion]).toEqual(['需要达到8级', 4005]);
});

it('makes companions stronger by the seventh artifact', () => {
    const { player } = new Client(openWorld()).enter('tester1');
    const lifeWith = (artifact: number, companion: number): number => {
        Object.assign(player.role, { companion, ascents: { artifactLevels: { 0: artifact } } });
        player.shape();
        return player.body.attributes.get(LIFE) ?? 0;
    };
    // Life also rises with the artifact alone. Subtracting the gain without a companion leaves
    // what the step from 6 to 7 adds through the wolf: a tenth of the wolf's life, rounded up.
    const gain = (companion: number): number => lifeWith(7, companion) - lifeWith(6, companion);
    const ofWolf = lifeWith(0, WOLF) - lifeWith(0, NOBODY);
    expect(gain(WOLF) - gain(NOBODY)).toBe(Math.ceil(ofWolf / 10));
});
