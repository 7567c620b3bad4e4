import { expect, it } from 'vitest';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { receive } from '#main/gallery';
import { blankAnswer } from '#net/messages/catalogue';
import type { PopCommon } from '#ui/PopCommon';
import { watchScene } from '../../../tests/harness/scene';
import { becomeSmith } from '../../../tests/harness/smith';
import type { ZanZhuDuiHuanPop } from './ZanZhuDuiHuanPop';
import type { ZanZhuHuiShou } from './ZanZhuHuiShou';

const scene = await watchScene('Sponsors');

it('sends no exchange that must fail', async () => {
    await scene.show('exchanges'); // 60 points, 4 yuan, 440 of 500 ingots left
    const window = uim.getUI(UIType.ZanZhuDuiHuanPop) as ZanZhuDuiHuanPop;
    expect(scene.tap(window.btn_duiHuan1_50)).toEqual([[], ['真实充值金额不足，无法兑换']]);
    expect(scene.tap(window.btn_duiHuan1_10)).toEqual([[[10054, 10]], []]);
    expect(scene.tap(window.btn_duiHuan2_50)).toEqual([[[10058, 50]], []]);
    receive(10053, { recharge: 5, yuanBao: 490 });
    expect(scene.tap(window.btn_duiHuan1_50)).toEqual([[[10054, 50]], []]);
    expect(scene.tap(window.btn_duiHuan2_all)).toEqual([[], ['今日剩余可兑换元宝不足，无法兑换']]);
});

it('asks how much may be exchanged once the player has recharged', async () => {
    await scene.show('exchanges');
    receive(39106, blankAnswer(39106));
    expect(scene.sent).toContainEqual([10052]);
});

it('hands in all that is held', async () => {
    await scene.show('hand in');
    const window = uim.getUI(UIType.ZanZhuPop) as PopCommon;
    expect(window.radioName).toEqual(['赞助回收', '限时首爆', '']); // the store has not answered
    const page = window.page as ZanZhuHuiShou;
    expect(scene.tap(page.btn_yiJianHuiShou)[0]).toEqual([[10056, [1, 3]]]);
    becomeSmith({});
    expect(scene.tap(page.btn_yiJianHuiShou)).toEqual([[], ['没有可回收的物品']]);
});
