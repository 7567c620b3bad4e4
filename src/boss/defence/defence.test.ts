import { expect, it } from 'vitest';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { loadScene } from '#kit/gallery/scenes';
import { showScene } from '#kit/gallery/showScene';
import { openScreen } from '../../../tests/harness/screen';
import type { ShiMuShaoZhuBtnGroup } from './ShiMuShaoZhuBtnGroup';

const screen = await openScreen();
await showScene(await loadScene('Defences'), 'guards, before the first wave');
const buttons = uim.getUI(UIType.ShiMuShaoZhuBtnGroup) as ShiMuShaoZhuBtnGroup;

it.each([
    { when: 'the score is one short', currentIntegral: 9, lowerGuard: 0, points: [false, false, true] },
    { when: 'the score is exactly enough', currentIntegral: 10, lowerGuard: 2, points: [true, false, true] },
    { when: 'all low guards are there', currentIntegral: 30, lowerGuard: 3, points: [false, true, true] },
    { when: 'a wave goes on', currentIntegral: 0, count: 2, monsterDieCount: 7, points: [false, false, false] },
    { when: 'a wave is over', currentIntegral: 0, count: 2, monsterDieCount: 8, points: [false, false, true] },
    { when: 'the last wave is over', currentIntegral: 0, count: 3, monsterDieCount: 10, points: [false, false, false] },
])('points at what can be done: $when', ({ points, when: _when, ...state }) => {
    Object.assign(gd.shiMuShaoZhu, { count: 0, lowerGuard: 0, seniorGuard: 0, monsterDieCount: 0, ...state });
    if (!gd.shiMuShaoZhu.count) buttons.refr();
    gd.shiMuShaoZhu.sendNotif(Notif.guardDefenceChanged);
    screen.frame();
    const { img_tips_low, img_tips_high, img_tips_start } = buttons;
    expect([img_tips_low, img_tips_high, img_tips_start].map(({ visible }) => visible)).toEqual(points);
});
