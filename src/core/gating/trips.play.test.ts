/*
 * Checks both sides of an interrupted main task: a lost line or an instance must not end it, while
 * a flight or a scroll of the player's own must. The tests share one running game, and the first
 * ones rely on the main task setting off without being told to. Later ones start it with `gotask`,
 * wait until the player walks, and then interfere.
 */
import { expect, it } from 'vitest';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { ITEM } from '../../../content/tables/items/ids';
import { FIELD, TOWN } from '../../../content/tables/places';
import { CAVE } from '../../../practice/features/fireDragon/content';
import { playGame } from '../../../tests/harness/game';
import { loseLine } from '../../../tests/harness/loseLine';
import { deliverToFindNpc, flyTo } from './deliver';

const TO_STOREKEEPER = 10802;
/** A main task that begins with somebody in the field, before it is accepted. */
const [MAIN, FROM_FARMER, OFFERED] = [1, 5, 1];
/** Nobody walks so many cells within a tick. */
const STEPS = 6;
/** Ms after a hunt's end for which the main task waits. */
const SPOILS = 4000;
const game = await playGame({ hasTasks: true });
/** The main task leads the player away. */
const isOnTheWay = (): boolean => gd.task.isIngTaskGo && game.own.isMove;

const isTalking = (): boolean => uim.getUI(UIType.TaskPanelCtrl) !== undefined;

/**
 * The level is 7 only for entering and back at 1 before time passes. The check inside the cave
 * proves that the talk was really cut short.
 */
function visitCave(): void {
    const { role, server } = game;
    role.role.level = 7;
    server.instances.enter(role, CAVE);
    role.role.level = 1;
    game.play(5000);
    expect([gd.arpgInst.cfgId, isTalking()]).toEqual([CAVE, false]);
    server.instances.leave(role);
}

it.each([
    ['trip', 'a lost line', isOnTheWay, () => loseLine(game)],
    ['talk', 'a lost line', isTalking, () => loseLine(game)],
    ['talk', 'an instance', isTalking, visitCave],
])('goes on with a %s that %s has cut short', (_what, _by, isUnderWay, cut) => {
    game.until(isUnderWay);
    // Joined into text so that two stages compare by value; two arrays would differ even with
    // equal contents.
    const stage = (): string => [gd.task.currentMainTask?.id, gd.task.currentMainTask?.state].join();
    const before = stage();
    cut();
    // A change of id or state shows that the task got further, not merely that it resumed.
    game.until(() => stage() !== before);
});

const where = (): number[] => [gd.map.curMapId, game.own.gridX, game.own.gridY];

it.each([
    ['to somebody', () => deliverToFindNpc(TO_STOREKEEPER)],
    ['to another map', () => gd.map.gotoStagePoint(32, 17, FIELD)],
])('leaves whoever has himself flown %s there, although the main task was leading him away', (_, fly) => {
    gd.task.gotask(gd.task.currentMainTask);
    game.until(isOnTheWay);
    gd.task.goOnSoon(SPOILS); // a hunt has just ended
    const before = where();
    fly();
    // Tells a flight from a walk: from x 32 to 40 is 8, more than 6, and counts; a step to 33
    // doesn't.
    game.until(() => where().some((place, at) => Math.abs(place - (before[at] ?? 0)) > STEPS));
    game.play(SPOILS / 2);
    const arrived = where();
    // Waits 12000, well past the 4000 after which the task may go on.
    game.play(3 * SPOILS);
    expect(where()).toEqual(arrived);
});

it('leaves whoever reads a scroll on the way to somebody in town', () => {
    const { role, server } = game;
    game.travel(FIELD, 32, 17);
    role.role.tasks[MAIN] = { id: FROM_FARMER, state: OFFERED, counts: {} };
    server.tasks.show(role);
    role.bag.give(ITEM.returnScroll, 1, true);
    server.bagChanged(role, 0);
    gd.task.gotask(gd.task.currentMainTask);
    game.until(isOnTheWay);
    gd.bag.sendReqUseItem(1, ITEM.returnScroll);
    game.until(() => gd.map.curMapId === TOWN);
    game.play(3 * SPOILS);
    expect([gd.map.curMapId, game.own.isMove]).toEqual([TOWN, false]);
});

it('walks on to nobody and nowhere after a flight to another cell of the map', () => {
    const [[x, y], [flownX, flownY]] = [
        [32, 17],
        [40, 22],
    ];
    game.travel(FIELD, x, y);
    // This walk heads for (12, 17), away from the flight's goal at (40, 22), so any walking left
    // over shows in the final cell.
    gd.map.gotoStagePoint(x - 20, y, FIELD);
    game.until(() => game.own.isMove);
    flyTo(flownX, flownY, 1);
    game.play(5000);
    expect(where()).toEqual([FIELD, flownX, flownY]);
});
