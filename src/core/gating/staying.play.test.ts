/*
 * Plays a client against its server and checks that a player who has gone elsewhere himself is not
 * led back, neither by the main task nor by a fight he wasn't sent away from. The tests share one
 * game, so place, level and tasks carry over from one to the next, and each sets up what it needs
 * first. Staying can only be shown by waiting: `whereabouts` lets 8000 pass before it looks.
 */
import { expect, it } from 'vitest';
import { gd } from '#core/gd';
import { Setting } from '#core/registries/Setting';
import { writeSetting } from '#core/writeSetting';
import { TaskState } from '#task/model/taskTypes';
import { ITEM } from '../../../content/tables/items/ids';
import { FIELD, TOWN } from '../../../content/tables/places';
import { Client } from '../../../practice/game/testing/Client';
import { playGame } from '../../../tests/harness/game';
import { loseLine } from '../../../tests/harness/loseLine';
import { deliverToFindNpc } from './deliver';

const TO_STOREKEEPER = 10802;
/** A main task that is offered, and paid, by somebody in the field. */
const [MAIN, FROM_FARMER] = [1, 5];
/** As long as it takes the main task to lead somebody away. */
const WHILE = 8000;

const game = await playGame({ hasTasks: true });
const { server } = game;
game.role.role.level = gd.player.level = 10;

/** The server tells of the main task, and the player sets off for it. */
function follow(state: number): void {
    game.travel(FIELD, 50, 17);
    game.role.role.tasks[MAIN] = { id: FROM_FARMER, state, counts: {} };
    server.tasks.show(game.role);
    game.play(100);
    gd.task.gotask(gd.task.currentMainTask);
    // Waits for real movement as well as the task's flag, so that whatever a test does next
    // interrupts a trip under way.
    game.until(() => gd.task.isIngTaskGo && game.own.isMove);
}

function goHome(): void {
    game.role.bag.give(ITEM.returnScroll, 1, true);
    server.bagChanged(game.role, 0);
    gd.bag.sendReqUseItem(1, ITEM.returnScroll);
    game.until(() => gd.map.curMapId === TOWN);
}

/** Where he is after a while. */
function whereabouts(): number[] {
    game.playUnseen(WHILE);
    return [gd.map.curMapId, game.own.gridX, game.own.gridY];
}

it('leaves whoever has gone elsewhere himself there when his line is lost, although the main task is done', () => {
    follow(TaskState.Finish);
    deliverToFindNpc(TO_STOREKEEPER);
    const there = whereabouts();
    loseLine(game);
    // One comparison checks two things: the first number shows that the flight reached town, the
    // other three that map and cell are the same after the lost line.
    expect([there[0], ...whereabouts()]).toEqual([TOWN, ...there]);
});

it('leaves whoever reads a scroll on his way in town, also when he has lost the line over a death before', () => {
    const { role } = game;
    role.hp = 0;
    server.world.fights.deaths.fell(server.world.fieldOf(role), role, role);
    game.play(1000);
    loseLine(game);
    game.until(() => game.role.hp > 0);
    follow(TaskState.NotAccepted);
    goHome();
    expect(whereabouts()[0]).toBe(TOWN);
});

it('takes nobody back to the fight without end but whoever was sent away from it', () => {
    // Without a main task, only the fight could still move him.
    delete game.role.role.tasks[MAIN];
    game.travel(FIELD, 32, 17);
    writeSetting(Setting.superFightDeaths, { state: true, value: 3 });
    writeSetting(Setting.superFight, { state: true, value: FIELD });
    game.play(5000);
    goHome();
    expect(whereabouts()[0]).toBe(TOWN);
    const { player: other } = new Client(server).enter('neighbour', { name: '邻人' });
    server.world.moveTo(other, TOWN, game.role.x + 1, game.role.y);
    game.play(200);
    server.world.fights.deaths.rise(other);
    expect(whereabouts()[0], 'when somebody else lives again').toBe(TOWN);
    loseLine(game);
    expect(whereabouts()[0], 'when the line was lost').toBe(TOWN);
    game.travel(FIELD, 32, 17);
    game.play(1000);
    const { role } = game;
    role.hp = 0;
    server.world.fights.deaths.fell(server.world.fieldOf(role), role, role);
    game.until(() => gd.map.curMapId === TOWN, 40_000);
    // The counterpart to the checks above: after a death in the fight he does return, so their
    // staying in town isn't due to a return that can't happen.
    game.until(() => gd.map.curMapId === FIELD);
});
