import { expect, it } from 'vitest';
import { gd } from '#core/gd';
import { emIns, uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { js_gameVars } from '#core/settings';
import { playGame } from '../../../tests/harness/game';
import { H5HomeUIDownCtrl } from '../bars/H5HomeUIDownCtrl';
import { MoneyStrip } from '../widgets/MoneyStrip';

/** Among wolves. */
const MEADOW = [103, 47, 21] as const;
const CAST = 69001;

js_gameVars.mobileUI = true;
const game = await playGame();

it('strikes the nearest monster when the thumb touches the large key, and on while it is held; shows its bar until it falls', () => {
    const bar = uim.getUI(UIType.H5HomeUIDownCtrl);
    if (!(bar instanceof H5HomeUIDownCtrl)) return expect.fail('There is no bar');
    game.travel(...MEADOW);
    game.until(() => Object.keys(emIns.getAllMonster()).length > 0);
    uim.hide(UIType.GameMemoryDialog); // what greets the player
    const { x, y } = bar.grp_skillBtn0.view.getGlobalPosition();
    game.sent.length = 0;
    game.screen.tap(x + 50, y);
    game.until(() => game.sent.some(([id]) => id === CAST));
    expect(uim.getUI(UIType.BloodMainView)?.visible).toBe(true);
    game.role.hp = 100_000;
    game.screen.press(x + 50, y);
    game.until(() => uim.getUI(UIType.BloodMainView) === undefined);
    game.screen.release(x + 50, y);
});

it('strikes the next monster when the sign for it is tapped, and stays when there is nobody to strike', () => {
    const bar = uim.getUI(UIType.H5HomeUIDownCtrl);
    if (!(bar instanceof H5HomeUIDownCtrl)) return expect.fail('There is no bar');
    const tapOn = ({ view }: { view: { getGlobalPosition(): { x: number; y: number } } }): void => {
        const { x, y } = view.getGlobalPosition();
        game.screen.tap(x, y);
    };
    game.travel(10010, 30, 40);
    const place = [game.role.x, game.role.y];
    tapOn(bar.img_p);
    game.play(2000);
    expect([game.role.x, game.role.y]).toEqual(place);
    game.travel(...MEADOW);
    game.until(() => Object.keys(emIns.getAllMonster()).length > 0);
    game.sent.length = 0;
    tapOn(bar.img_m);
    game.until(() => game.sent.some(([id]) => id === CAST));
});

it('presses the keys of the ring by the digits 1 to 9', () => {
    const pressed: number[] = [];
    gd.player.usehandyKey = index => pressed.push(index);
    for (let digit = 1; digit <= 9; digit++) {
        game.screen.key('keydown', `Digit${digit}`);
        game.screen.key('keyup', `Digit${digit}`);
    }
    expect(pressed).toEqual([20, 21, 22, 23, 24, 25, 26, 27, 28]);
});

it('shows how long the way to the server takes, and offers to talk to whoever is near', () => {
    const bar = uim.getUI(UIType.H5HomeUIDownCtrl);
    if (!(bar instanceof H5HomeUIDownCtrl)) return expect.fail('There is no bar');
    game.play(6000);
    const latency = Number.parseInt(bar.mstxt.text, 10);
    expect(Math.abs(latency - 40), `${latency} ms`).toBeLessThanOrEqual(20);
    game.travel(10010, 11, 30);
    game.until(() => bar.btn_npcTips.visible && bar.btn_npcTips.label === ' 仓吏 ');
    game.travel(...MEADOW);
    game.until(() => !bar.btn_npcTips.visible);
});

it('makes room for a window that takes the whole screen, and comes back after it', () => {
    const seen = (): unknown[] => {
        const root = uim.getUI(UIType.MainUICtrlB);
        const parts = [UIType.H5HomeUIDownCtrl, UIType.HomeSmallMapCtrl, UIType.HomeUIVirtual];
        const shows = parts.map(uiType => uim.getUI(uiType)?.visible);
        return [...shows, root?.children.some(part => part instanceof MoneyStrip)];
    };
    uim.hideWithshowOrHide(false, 0);
    expect(seen()).toEqual([false, false, false, true]);
    uim.hideWithshowOrHide(true, 0);
    expect(seen()).toEqual([true, true, true, false]);
    const activities = uim.getUI(UIType.ActiveButtonsUICtrl);
    expect(activities?.visible).toBe(true);
    uim.show(UIType.PvpTopCtrl);
    for (const shows of [false, true]) uim.hideWithshowOrHide(shows, 0);
    expect(activities?.visible, 'in a battle').toBe(false);
});
