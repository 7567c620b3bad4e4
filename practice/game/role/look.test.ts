/*
 * Gives one player levels, gear and a guild directly, then lets a second player on the same server
 * look at them and checks the answer.
 */
import { expect, it } from 'vitest';
import { Long } from '#net/messages/Long';
import { Client } from '../testing/Client';
import { openWorld } from '../testing/openWorld';
import { levelsOf } from './ascents';

const [GOLD, SABRE, SOUL, RING] = [499, 101110, 5101, 41];

it('tells of somebody what they have reached and what was made of their gear', () => {
    const other = new Client(openWorld()).enter('tester1');
    const { role } = other.player;
    role.level = 40;
    other.player.bag.give(GOLD, 2000, false);
    other.ask(23004, '桃园义盟', 1, 0, 1);
    // Each pair is a part and its level. The levels differ from each other, and from the 9 of
    // `strength`, so a value that lands in the wrong field shows up.
    const reached = {
        rank: [0, 3],
        spirit: [0, 4],
        lineage: [2, 5],
        chaos: [1, 6],
        formations: [1, 7],
        tempering: [RING, 8],
    };
    for (const [name, [part = 0, level = 0]] of Object.entries(reached)) levelsOf(role, name)[part] = level;
    role.strength[1] = { level: 9, blessing: 0 };
    role.worn[1] = { lid: 50, itemId: SABRE, count: 1, bound: true, cell: 0, refined: { gemId: SOUL } };
    const client = new Client(other.server).enter('tester2');
    client.ask(6006, Long.createLongFromNumber(role.uid));
    // Only the fields named here are compared. `fenghao` comes from `spiritOf` and is one more
    // than the 4 stored under `spirit`.
    expect(client.last(6007)).toMatchObject({
        unionName: '桃园义盟',
        gzLevel: 3,
        fenghao: 5,
        shenWeiLV: 6,
        zhenFaLV: 7,
        chuangChen: expect.arrayContaining([{ key: 2, value: 5 }]),
        refinementInfoList: [{ subType: RING, level: 8 }],
        qiangHuaBean: [{ index: 1, level: 9 }],
        equipItemBeanList: expect.arrayContaining([
            expect.objectContaining({ subtype: 1, itemId: SABRE, gemId: SOUL }),
        ]),
    });
});
