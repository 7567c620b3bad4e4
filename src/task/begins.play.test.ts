import { expect, it } from 'vitest';
import { gd } from '#core/gd';
import { TOWN } from '../../content/tables/places';
import { playGame } from '../../tests/harness/game';
import { TaskType } from './model/taskTypes';

const game = await playGame({
    hasTasks: true,
    prepare(role) {
        Object.assign(role, { level: 10, map: TOWN, x: 32, y: 37 });
        role.tasks[TaskType.Main] = { id: 9, state: 1, counts: {} };
    },
});

it('leaves whoever chooses his way before the main screen stands on that way', () => {
    gd.arpgInst.headFor(); // as the map panel does
    gd.map.gotoStagePoint(25, 32, TOWN, true);
    game.playUnseen(12_000);
    expect([gd.map.curMapId, game.own.gridX, game.own.gridY]).toEqual([TOWN, 25, 32]);
});
