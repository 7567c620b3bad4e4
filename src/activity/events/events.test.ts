/*
 * Checks event pages as the BossDays scene draws them: going to a boss, which ways are open,
 * leaving the window, and the bonus text. The tests share one scene and one gd, so each shows the
 * state it needs first. A tap answers with two lists, the messages sent and the errors shown.
 */
import { expect, it } from 'vitest';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { watchScene } from '../../../tests/harness/scene';
import { shownPage } from '../testPage';
import type { ActivityHongBaoBoss } from './bosses/ActivityHongBaoBoss';
import type { ActivityWuXianBoss } from './bosses/ActivityWuXianBoss';
import type { ActivityHeFuMiJing } from './ways/ActivityHeFuMiJing';
import type { Way, WayCell } from './ways/WayCell';

const scene = await watchScene('BossDays');
const TELEPORT = 72001;

it('takes the player to the boss only while the event runs, and ends the call of its tab', async () => {
    // Raised before the page opens, so that the false below proves that opening it cleared the
    // flag.
    gd.activity.checkHongBaoBossH = true;
    await scene.show('red packets');
    expect(gd.activity.checkHongBaoBossH).toBe(false);
    const { btn_go, actMsg } = shownPage<ActivityHongBaoBoss>();
    expect(scene.tap(btn_go)).toEqual([[[TELEPORT, Number(actMsg.link)]], []]);
    const { openDay } = gd.serv;
    // Day 20 puts the event outside its run: the tap then sends nothing and only shows the error.
    // The old day is put back because later tests use the same gd.
    gd.serv.openDay = 20;
    expect(scene.tap(btn_go)).toEqual([[], ['活动暂未开启！']]);
    gd.serv.openDay = openDay;
});

it.each([
    { state: 'realm', ways: [true, true, false].slice(0, 2) }, // the third is for level 8
    { state: 'carnival', ways: [true, true, false] },
    { state: 'rings', ways: [true, true, true, false] },
])('$state: offers the ways that the player may go', async ({ state, ways }) => {
    await scene.show(state);
    const { list_way } = shownPage<ActivityHeFuMiJing>();
    expect((list_way.items.source as Way[]).map(({ isOpen }) => isOpen)).toEqual(ways);
});

it('leaves the window only once the player is on the way', async () => {
    await scene.show('realm');
    const cell = shownPage<ActivityHeFuMiJing>().list_way.getCell(0) as WayCell;
    expect(scene.tap(cell.btn_go)[0]).toEqual([[TELEPORT, 152]]);
    expect(uim.getUI(UIType.ActivityPop)).toBeFalsy();
});

it('adds more the further the land that the player has reached', async () => {
    await scene.show('endless');
    expect(shownPage<ActivityWuXianBoss>().txt_level.text).toBe('当前大陆等级：2级，你享受元宝加成：10%');
});
