import { expect, it } from 'vitest';
import { gd } from '#core/gd';
import { writeSetting } from '#core/writeSetting';
import { ITEM } from '../../content/tables/items/ids';
import { FIELD, TOWN } from '../../content/tables/places';
import { playGame } from '../../tests/harness/game';
import { TaskState, TaskType } from './model/taskTypes';

/** A main task that begins with somebody in the field, and the setting that flees home. */
const [FROM_FARMER, FLEES] = [5, 1170];
const game = await playGame({ hasTasks: true });

it('heals whoever has fled home on his way to somebody, before it leads him back', () => {
    const { role, server } = game;
    role.role.level = gd.player.level = 10;
    game.travel(FIELD, 50, 17);
    role.bag.give(ITEM.returnScroll, 5, true);
    server.bagChanged(role, 0);
    writeSetting(FLEES, { state: true, value: 40 });
    role.role.tasks[TaskType.Main] = { id: FROM_FARMER, state: TaskState.NotAccepted, counts: {} };
    server.tasks.show(role);
    game.play(100);
    gd.task.gotask(gd.task.currentMainTask);
    game.until(() => gd.task.isIngTaskGo && game.own.isMove);
    role.hp = Math.ceil(role.maxHp / 5);
    server.world.tell(server.world.fieldOf(role), role, 69004, {
        lid: role.lid,
        hp: role.hp,
        maxHp: role.maxHp,
        mp: 0,
        maxMp: 0,
    });
    game.until(() => gd.map.curMapId === TOWN);
    game.until(() => gd.map.curMapId === FIELD, 120_000);
    expect(role.hp / role.maxHp).toBeGreaterThan(0.9);
});
