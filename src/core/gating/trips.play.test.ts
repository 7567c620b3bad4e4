import { expect, it } from 'vitest';
import { gd } from '#core/gd';
import { js_gameVars } from '#core/settings';
import { Vars } from '#core/Vars';
import { NetManager } from '#net/NetManager';
import { log } from '#platform/log';
import { AlertDlgManager } from '#ui/alerts/AlertDlgManager';
import { playGame } from '../../../tests/harness/game';
import { deliverToFindNpc } from './deliver';

const TO_STOREKEEPER = 10802;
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

it('leaves whoever is flown to somebody there, wherever he was walking', () => {
    const place = (): number[] => [game.own.gridX, game.own.gridY];
    game.until(isOnTheWay);
    deliverToFindNpc(TO_STOREKEEPER);
    game.until(() => gd.arpgInst.mDialogNPC !== null);
    const arrived = place();
    game.play(10_000);
    expect(place()).toEqual(arrived);
});
