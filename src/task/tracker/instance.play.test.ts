import { expect, it } from 'vitest';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { CAVE } from '../../../practice/features/fireDragon/content';
import { playGame } from '../../../tests/harness/game';

const game = await playGame({ hasTasks: true });

it('leaves the player in an instance that was entered on the way to an NPC, and goes on outside', () => {
    const { role, server } = game;
    game.until(() => gd.arpgInst.findNPCid > 0 && game.own.isMove);
    role.role.level = 7;
    server.instances.enter(role, CAVE);
    role.role.level = 1;
    game.play(8000);
    expect(gd.arpgInst.cfgId).toBe(CAVE);
    server.instances.leave(role);
    game.until(() => uim.getUI(UIType.TaskPanelCtrl) !== undefined);
});

it('goes on outside with what has come due in an instance', () => {
    const { role, server } = game;
    uim.hide(UIType.TaskPanelCtrl);
    role.role.level = 7;
    server.instances.enter(role, CAVE);
    role.role.level = 1;
    game.play(1000);
    gd.arpgInst.seek(); // he was on his way to nobody
    gd.task.goOnSoon();
    game.play(5000);
    expect([gd.arpgInst.cfgId, gd.task.isIngTaskGo]).toEqual([CAVE, false]);
    server.instances.leave(role);
    game.until(() => uim.getUI(UIType.TaskPanelCtrl) !== undefined);
});
