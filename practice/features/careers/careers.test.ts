/*
 * Takes a warrior through a change of career, checking gear, skills, keys and the message to the
 * client, then tries a second change before and after the day's wait.
 */
import { expect, it } from 'vitest';
import { Client } from '../../game/testing/Client';
import { openWorld } from '../../game/testing/openWorld';

const [MAGE, TAOIST, WEAPON] = [2, 3, 1];
const [BASIC, KEY] = [10101, 21];
const DAY = 86_400_000;

it('lets a warrior become a mage: his gear goes into the bag, and a day passes until the next change', () => {
    const world = openWorld();
    const client = new Client(world).enter('tester1');
    const { role, bag } = client.player;
    role.level = 8;
    const sword = Object.keys(role.worn).length ? role.worn[WEAPON] : undefined;
    const free = bag.free;
    // Some skill of the old career, put on a key to see it replaced; the basic attack won't do,
    // because it stays on its key.
    const old = Number(Object.keys(role.skills).find(skill => Number(skill) !== BASIC));
    role.keys[KEY] = { type: 1, param: old };
    client.ask(8052, MAGE);
    expect(client.last(8054)).toEqual({ leftConvertCount: 2, cdEndTime: world.seconds + 86_400 });
    expect([client.last(8002).career, role.worn[WEAPON], bag.free]).toEqual([MAGE, undefined, free - (sword ? 1 : 0)]);
    const known = client.last(9002).skillInfo.filter(skill => skill?.level);
    expect(known.map(skill => skill?.skillId)).toEqual(Object.keys(role.skills).map(Number));
    const onKey = role.keys[KEY]?.param ?? 0;
    expect([onKey !== old, onKey in role.skills]).toEqual([true, true]);
    client.ask(8052, TAOIST);
    // Refused without touching the role, since the wait is still running.
    expect(role.career).toBe(MAGE);
    // The clock counts in milliseconds, the wait in seconds: both are one day.
    world.clock.startedAt += DAY;
    client.ask(8052, TAOIST);
    expect(role.career).toBe(TAOIST);
});
