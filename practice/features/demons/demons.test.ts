/*
 * Sets the random number by hand to decide each attempt, then follows the level of one force and
 * the items it uses up.
 */
import { expect, it } from 'vitest';
import { HEAVEN_CHARM } from '../../../content/tables/items/ids';
import { Client } from '../../game/testing/Client';
import { openWorld } from '../../game/testing/openWorld';

const CRYSTAL = 1591;

it('throws the body back a level when an attempt fails, unless it is protected', () => {
    let luck = 0;
    const client = new Client(openWorld({ random: () => luck })).enter('tester1');
    const { bag } = client.player;
    bag.give(CRYSTAL, 99, true);
    bag.give(HEAVEN_CHARM, 9, true);
    const levelAfter = (chance: number, isProtected: boolean): number | undefined => {
        // 0 lies below every chance and succeeds; 0.99 lies above the 0.92 of level 2 and fails.
        luck = chance;
        client.ask(248003, 2, isProtected);
        expect(client.last(248004).flag).toBe(luck === 0);
        return client.last(248002).shenMoDuanTiBeanList[1]?.level;
    };
    expect([levelAfter(0, false), levelAfter(0, false), levelAfter(0.99, true)]).toEqual([1, 2, 2]);
    // Attempts from levels 0, 1 and 2 cost 1, 2 and 3 crystals, the failed one included.
    expect([bag.total(CRYSTAL), bag.total(HEAVEN_CHARM)]).toEqual([99 - 1 - 2 - 3, 8]);
    expect(levelAfter(0.99, false)).toBe(1);
});
