import { expect, it } from 'vitest';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import { loadScene } from '#kit/gallery/scenes';
import { showScene } from '#kit/gallery/showScene';
import { openScreen } from '../../../tests/harness/screen';
import { YulanType } from './previews';
import type { YulanCommonDialog } from './YulanCommonDialog';

const screen = await openScreen();

it('shows the tabs of the event that it was opened for last, from the first one on', async () => {
    await showScene(await loadScene('Rankings'), 'two tabs');
    const dialog = uim.getUI(UIType.YulanCommonDialog) as YulanCommonDialog;
    const says = (): unknown[] => [dialog.txt_title.text, dialog.rbtn2.visible];
    expect(says()).toEqual(['积分排行奖励预览', false]);
    screen.frame(400); // the window has opened
    const { x, y } = dialog.rbtn1.toStage(40, 20);
    screen.tap(x, y);
    expect(says()).toEqual(['击杀排行奖励预览', false]);
    uim.show(UIType.YulanCommonDialog, new UIData(YulanType.shenbingcheng));
    expect(says()).toEqual(['积分奖励预览', true]);
});
