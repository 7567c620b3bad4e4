import { expect, it } from 'vitest';
import { rules } from '../../practice/game/rules';
import { Layout } from '../maps/Layout';
import { plans } from '../maps/plans';
import { bossLists, DENS, waysToBosses } from './bosses';

it('leads players to cells where they can stand, out of the sight of every chief', () => {
    const layouts = new Map(plans.map(plan => [plan.id, { cells: new Layout(plan).cells(), columns: plan.columns }]));
    const wrong = Object.values(waysToBosses).filter(({ toMapId, x = 0, y = 0 }) => {
        const layout = layouts.get(toMapId ?? 0);
        const isSeen = DENS.some(
            ([map, , homeX, homeY]) =>
                map === toMapId && Math.max(Math.abs(homeX - x), Math.abs(homeY - y)) <= rules.sightRange,
        );
        return isSeen || !layout?.cells[y * layout.columns + x];
    });
    expect(wrong).toEqual([]);
});

it('names as many maps as ways for each boss', () => {
    const count = (ids = ''): number => ids.split('#').length;
    expect(Object.values(bossLists).filter(({ deliver, mapid }) => count(deliver) !== count(mapid))).toEqual([]);
});
