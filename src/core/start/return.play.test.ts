import { expect, it } from 'vitest';
import { gd } from '#core/gd';
import { HOARD } from '../../../practice/features/hoards/content';
import { playGame } from '../../../tests/harness/game';

const ACCEPTED = 2;

it('leaves whoever comes back into the game on the event map where he was, whatever his task asks for', async () => {
    const game = await playGame({
        hasTasks: true,
        prepare(role) {
            role.tasks[1] = { id: 3, state: ACCEPTED, counts: {} };
            Object.assign(role, { level: 10, map: HOARD, x: 22, y: 35 });
        },
    });
    game.play(12_000);
    expect(gd.map.curMapId).toBe(HOARD);
});
