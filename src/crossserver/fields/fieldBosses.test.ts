/*
 * Checks how `inOrder` assigns maps to bosses, before and after the server has told of them.
 */
import { expect, it } from 'vitest';
import { gd } from '#core/gd';
import { inOrder } from './fieldBosses';

it('finds each boss of a battlefield on the map that tells of it, first on the one at its place', () => {
    gd.arpgInst.monsterPanelInfo2 = {};
    const tell = (mapId: number, ...monsters: number[]): void => {
        gd.arpgInst.monsterPanelInfo2[mapId] = {
            mapId,
            monsterList: [],
            monsterTimeList: monsters.map(id => `${id}#-1`),
        };
    };
    const maps = (): number[] => inOrder([11, 12, 13, 14], [], [1, 2]).map(({ mapId }) => mapId);
    // Nothing is told yet, so places decide: the third and fourth boss fall back to the last map.
    expect(maps()).toEqual([1, 2, 2, 2]);
    tell(1, 11, 12, 13);
    tell(2, 11, 14);
    // Both maps tell of 11, so its own map 1 wins; 12 and 13 leave map 2, which doesn't know them.
    expect(maps()).toEqual([1, 1, 1, 2]);
});
