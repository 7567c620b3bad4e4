import { expect } from 'vitest';
import { gd } from '#core/gd';
import { js_gameVars } from '#core/settings';
import { Vars } from '#core/Vars';
import { NetManager } from '#net/NetManager';
import { log } from '#platform/log';
import { AlertDlgManager } from '#ui/alerts/AlertDlgManager';
import type { playGame } from './game';

const NAME = 'tester1';

/** Cuts the line, and lets the player connect again; the page loads anew at the fourth time. */
export function loseLine(game: Awaited<ReturnType<typeof playGame>>): void {
    NetManager.Instance.rememberServer();
    Object.assign(js_gameVars, { username: NAME });
    Object.assign(gd.serv, { loginName: NAME });
    Object.assign(Vars, { token: `tok-${NAME}`, is_adult: 1 });
    const line = log.lines.length;
    for (const alert of [...AlertDlgManager.ins.all]) alert.closeUI();
    for (const session of [...game.server.sessions]) session.cut();
    game.until(() => AlertDlgManager.ins.all.length > 0);
    game.play(500);
    for (const alert of AlertDlgManager.ins.all) game.tapOn(alert.btn_cancel);
    game.until(() => game.server.sessions.size > 0);
    expect(log.lines.slice(line).filter(text => /Error/.test(text))).toEqual([]);
}
