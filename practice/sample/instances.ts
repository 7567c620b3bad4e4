/*
 * Maps each instance id to its map, level, duration and waves of monsters, once on load.
 */
import { tables } from '../../content/tables/tables';
import type { InstanceData } from '../game/instances/Instances';
import { levelOf } from './bosses';

/** Instances as the client's own tables describe them. */
export const instances: ReadonlyMap<number, InstanceData> = new Map(
    Object.entries(tables.duplicate).map(([id, { mapId = 0, condition, totalTime = 0, mWaveid = '' }]) => {
        // Waves keep the order of the text; those without a row or with a count of 0 are left out.
        const waves = mWaveid.split('&').flatMap(wave => {
            const { mid = 0, count = 0 } = tables.monsterWave?.[wave] ?? {};
            return count ? [{ breed: mid, count }] : [];
        });
        return [Number(id), { map: mapId, level: levelOf(condition), lasts: totalTime, waves }];
    }),
);
