import { expect, it } from 'vitest';
import { gd } from '#core/gd';
import { js_gameVars } from '#core/settings';
import { Vars } from '#core/Vars';
import { NetManager } from '#net/NetManager';
import { log } from '#platform/log';
import { AlertDlgManager } from '#ui/alerts/AlertDlgManager';
import { playGame } from '../../../tests/harness/game';
import { deliverToFindNpc, flyTo } from './deliver';

const TO_STOREKEEPER = 10802;
const FIELD = 103;
/** Nobody walks so many cells within a tick. */
const STEPS = 6;
/** Ms after a hunt's end for which the main task waits. */
const SPOILS = 4000;
const game = await playGame({ hasTasks: true });
/** The main task leads the player away. */
const isOnTheWay = (): boolean => gd.task.isIngTaskGo && game.own.isMove;

it('goes on with a trip on which the line was lost', () => {
    NetManager.Instance.rememberServer();
    Object.assign(js_gameVars, { username: 'tester1' });
    Object.assign(gd.serv, { loginName: 'tester1' });
    Vars.token = 'tok-tester1';
    game.until(isOnTheWay);
    const line = log.lines.length;
    for (const session of [...game.server.sessions]) session.cut();
    game.until(() => AlertDlgManager.ins.all.length > 0);
    game.play(500);
    for (const alert of AlertDlgManager.ins.all) game.tapOn(alert.btn_cancel);
    game.until(isOnTheWay);
    expect(log.lines.slice(line).filter(text => /Error/.test(text))).toEqual([]);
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
    game.until(() => where().some((place, at) => Math.abs(place - (before[at] ?? 0)) > STEPS));
    game.play(SPOILS / 2);
    const arrived = where();
    game.play(3 * SPOILS);
    expect(where()).toEqual(arrived);
});

it('walks on to nobody and nowhere after a flight to another cell of the map', () => {
    const [[x, y], [flownX, flownY]] = [
        [32, 17],
        [40, 22],
    ];
    game.travel(FIELD, x, y);
    gd.map.gotoStagePoint(x - 20, y, FIELD);
    game.until(() => game.own.isMove);
    flyTo(flownX, flownY, 1);
    game.play(5000);
    expect(where()).toEqual([FIELD, flownX, flownY]);
});
