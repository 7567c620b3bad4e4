import { expect, it } from 'vitest';
import { MODELS } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { AlertDlgManager } from '#ui/alerts/AlertDlgManager';
import { isBuilt } from '#ui/classes';
import { playGame } from '../../tests/harness/game';
import { classes } from './classes';
import { secondScript } from './secondScript';

const game = await playGame({ hasWindows: false });
const isOpen = (): boolean[] => [UIType.RolePop, UIType.FriendPop].map(type => uim.getUI(type) !== undefined);

it('has all models at once, since windows are not the only ones who ask them', () => {
    expect(Object.values(MODELS).filter(name => !classes[name])).toEqual([]);
});

it('tells whoever waits for a window that its script does not come', () => {
    uim.show(UIType.RolePop);
    game.playUnseen(31_000); // no script can arrive meanwhile
    const [alert, ...others] = AlertDlgManager.ins.all;
    expect([alert?.txt_decs.text, others.length]).toEqual(['窗口加载失败，请检查网络后刷新游戏', 0]);
    alert?.closeUI();
});

it('opens a window that was asked for before its script had come, unless it was closed again', async () => {
    expect([isBuilt('RolePop'), isBuilt('NobodysPop')]).toEqual([true, false]);
    expect(secondScript.isComing('ActiveButtonsUICtrl')).toBe(false);
    uim.show(UIType.RolePop);
    uim.showOrHide(UIType.FriendPop);
    uim.showOrHide(UIType.FriendPop);
    expect(isOpen()).toEqual([false, false]);
    while (!secondScript.isHere) {
        game.play(100);
        await new Promise(resolve => setImmediate(resolve));
    }
    await new Promise(resolve => setImmediate(resolve));
    expect(isOpen()).toEqual([true, false]);
    expect([isBuilt('RolePop'), secondScript.isComing('gems')]).toEqual([true, false]);
});
