import { expect, it, vi } from 'vitest';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { ncm, uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { playGame } from '../../../tests/harness/game';
import type { ActivityPage } from '../ActivityPage';
import { groupCalls } from '../buttons/buttonDots';
import { pagesOf, shownPage } from '../testPage';
import type { ActivityChongwuleyuan } from './ActivityChongwuleyuan';
import type { ActivityLuckDial } from './ActivityLuckDial';
import type { ActivityLuckyChouJiang } from './ActivityLuckyChouJiang';
import type { ActivityXinYunChouJiang } from './ActivityXinYunChouJiang';
import type { ActivityZaJinDan } from './ActivityZaJinDan';
import type { LuckDialItem } from './LuckDialItem';
import type { LuckyBaoKu } from './LuckyBaoKu';

const WHEELS = 55;
const [LUCKY, SQUARE, PETS, GOLD, HOUSE] = [55_001, 55_008, 100_031, 100_032, 100_033];
const [TALISMANS, MAP] = [2, 4615];

const game = await playGame();
const open = pagesOf(game);
const { tapOn: tap } = game;
game.role.bag.give(TALISMANS, 1000, false);
game.role.bag.give(MAP, 10, false);
game.server.bagChanged(game.role, 0);
game.play(500);

it('calls from the main screen for turns that are free', () => {
    game.play(3000, 50);
    expect(groupCalls(WHEELS)).toBe(true);
});

it('stops the pointer on what the server gave, and stamps it', () => {
    const page = open<ActivityLuckDial>(LUCKY);
    tap(page.btn_go);
    const { thisIndex } = gd.activity.fuliWheelInfo[LUCKY] ?? { thisIndex: -1 };
    expect([page.btn_go.touchEnabled, thisIndex >= 0]).toEqual([false, true]);
    game.play(3500);
    expect([page.btn_go.touchEnabled, page.rotationGro.rotation % 360]).toEqual([true, thisIndex * 45 + 22.5]);
    const cell = page.list_item.getCell(thisIndex) as LuckDialItem;
    expect(cell.data).toMatchObject({ param: { state: 1 } });
    expect([page.grp_won.visible, page.item_won.data?.itemId]).toEqual([true, cell.data?.itemId]);
});

it('leads the frame to what was won, also when the page closes on the way', () => {
    const page = open<ActivityXinYunChouJiang>(SQUARE);
    tap(page.btn_go);
    expect(page.btn_go.touchEnabled).toBe(false);
    uim.hide(UIType.ActivityPop);
    expect([page.btn_go.touchEnabled, page.img_select.visible]).toEqual([true, true]);
});

it('opens an egg of pets and shows what was in it', () => {
    gd.activity.showTipsbox231 = false;
    const page = open<ActivityChongwuleyuan>(PETS);
    const cell = page.list_render.getCell(3);
    if (cell) tap(cell, 2500);
    expect([page.grp_tip.visible, gd.activity.fuliWheelInfo[PETS]?.preReward[0]?.split('#')[1]]).toEqual([true, '3']);
    const told = vi.spyOn(ncm, 'err');
    const other = page.list_render.getCell(0);
    if (other) tap(other, 2500);
    expect([told.mock.calls, gd.activity.fuliWheelInfo[PETS]?.preReward.length]).toEqual([
        [['请先收下已获得的奖励']],
        1,
    ]);
    told.mockRestore();
    tap(page.btn_sure);
    expect(gd.activity.clickChongwuleyuan).toBe(true);
});

it('breaks one egg of gold with the first hammer', () => {
    const page = open<ActivityZaJinDan>(GOLD);
    for (const place of [2, 4]) {
        const cell = page.list_egg.getCell(place);
        if (cell) tap(cell, 2500);
    }
    expect(gd.activity.zjdData[GOLD]).toMatchObject({ count: 0, zaJinDanRewardBean: [{ index: 2 }] });
});

it('rolls a die and walks to its number; a second roll ends the first walk', () => {
    gd.activity.showAlert = false;
    const page = open<LuckyBaoKu>(HOUSE);
    tap(page.btn_get);
    expect([page.btn_get.enabled, page.gp_result.visible]).toEqual([false, true]);
    ActivityModel.ins().send176(HOUSE, 1, 0);
    game.play(8000);
    const { index = 0 } = gd.activity.luckyBaokuData[HOUSE] ?? {};
    expect([page.btn_get.enabled, page.gp_gt.x]).toEqual([true, page.list_cell.x + 62 * Math.min(8, index - 1) + 6]);
});

it('leads from the rewards for hunts to the hunt that they count', () => {
    const rewards = Object.values(cm.activitys).find(({ showType }) => showType === 253);
    const page = open<ActivityLuckyChouJiang>(rewards?.id ?? 0);
    tap(page.btn_lq);
    const shown = shownPage<ActivityPage>();
    expect(shown.actMsg.id).toBe(Number(rewards?.param));
});
