/*
 * Drives the hall of fame through prepared states of one scene and checks its texts and the
 * messages it sends. The scene is created once and shared, so each test begins by showing the
 * state it needs. The tests then tap or change the global data, and read the same controls again.
 */
import { expect, it } from 'vitest';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { watchScene } from '../../../../tests/harness/scene';
import type { MingRenTangMingRenRender, MingRenTangRongYaoUI } from './MingRenTangRongYaoUI';
import type { MingRenTangUI } from './MingRenTangUI';
import type { MingRenTangUIPop } from './MingRenTangUIPop';

const scene = await watchScene('HallOfFame');
const hall = (): MingRenTangUI => (uim.getUI(UIType.MingRenTangUIPop) as MingRenTangUIPop).page as MingRenTangUI;

it('tells the way to the next place, shows whoever is tapped, and asks for news at most every ten seconds', async () => {
    await scene.show('celebrities');
    const { txt_gap, txt_rank, txt_name, btn_refresh, grp_page } = hall();
    expect([txt_rank.text, txt_gap.text, txt_name.text]).toEqual(['我的排名：6', '距离上一名还差：740', '夏侯云']);
    const { list_item } = grp_page.children[0] as unknown as MingRenTangRongYaoUI;
    scene.tap(list_item.getCell(2) as MingRenTangMingRenRender);
    expect(txt_name.text).toBe('司马青');
    gd.activity.sendNotif(Notif.celebrityRanksArrived);
    // A tap gives back two lists, the messages sent and the notices shown. Here one request goes
    // out for period 1.
    expect(scene.tap(btn_refresh)).toEqual([[[4100, 1, 0]], []]);
    expect(txt_name.text).toBe('司马青'); // still, though the ranking came anew
    // The second tap comes right after the first, so it sends nothing and only yields the notice.
    expect(scene.tap(btn_refresh)).toEqual([[], ['请于10秒后再点击！']]);
});

it('says which sum of today comes next, and shows nothing once all periods are over', async () => {
    await scene.show('recharges of today');
    expect([hall().txt_info.text, hall().txt_gap.text]).toEqual(['今日累充30元可达标', '']);
    await scene.show('over');
    expect([hall().grp_all.visible, gd.activity.curMingRenTangActMsg]).toEqual([false, null]);
});

it('goes on with the next period when it stands open over midnight', async () => {
    await scene.show('celebrities');
    const { txt_period } = hall();
    // The text is copied first, because the same control shows the new period later.
    const before = txt_period.text;
    // Setting the day tells nobody, so the notification must follow, and then a frame in which the
    // page can redraw.
    gd.serv.openDay = 8;
    gd.serv.sendNotif(Notif.serverDayChanged);
    scene.frame();
    expect([before, txt_period.text, scene.sent]).toEqual(['第一期', '第二期', [[4100, 2, 0]]]);
});
