import { expect, it } from 'vitest';
import { gd } from '#core/gd';
import { Setting } from '#core/registries/Setting';
import { playGame } from '../../../tests/harness/game';

const [FIELD, AUTO_FIGHT] = [103, 1];

it('goes on with the fight without end after a new login, whatever the main task asks for', async () => {
    const game = await playGame({
        hasTasks: true,
        prepare(role) {
            Object.assign(role, { level: 10, map: FIELD, x: 32, y: 17 });
            role.settings[Setting.superFight] = { state: true, state1: false, value: FIELD, value2: 0 };
        },
    });
    game.play(12_000);
    expect([gd.map.curMapId, gd.arpgInst.autoFightType]).toEqual([FIELD, AUTO_FIGHT]);
});
