import type { PracticeData } from './game/data';
import { Grid } from './game/field/Grid';

/** The sample world as the game server sees it. */
export async function sampleData(): Promise<PracticeData> {
    const open = new Grid(64, 64, new Uint8Array(64 * 64).fill(1));
    return {
        maps: [{ id: 10010, grid: open, start: { x: 32, y: 37 }, npcs: [], gates: [], monsters: [] }],
        home: { map: 10010, x: 32, y: 37 },
        growth: (_career, level) => ({
            hp: 100 + 20 * level,
            mp: 50 + 10 * level,
            attack: 10 + 2 * level,
            defence: level,
            experience: 100 * level,
        }),
        skillsAt: () => [10101],
        skill: id => (id === 10101 ? { id, mp: 0, cooldown: 0, factor: 1, range: 1, radius: 0 } : undefined),
        loot: () => [],
        bonus: () => ({ hp: 0, mp: 0, attack: 0, defence: 0 }),
    };
}
