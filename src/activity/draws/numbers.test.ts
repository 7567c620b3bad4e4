/*
 * Plays through the number sale and lucky digit scenes, checking labels, buttons and the messages
 * sent. Server events are imitated in two ways: by raising the day change notification on gd.serv,
 * and by feeding a message through receive.
 */
import { expect, it } from 'vitest';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { receive } from '#main/gallery';
import { clock } from '#platform/clock';
import { watchScene } from '../../../tests/harness/scene';
import { shownPage } from '../testPage';
import type { ActivityTianXuanDuoBao } from './numbers/ActivityTianXuanDuoBao';
import type { ActivityTianXuanNunber } from './numbers/ActivityTianXuanNunber';
import type { ActivityTianXuanZhiRenPop } from './numbers/ActivityTianXuanZhiRenPop';
import type { ActivityXinYunDuoKui } from './numbers/ActivityXinYunDuoKui';

const scene = await watchScene('Numbers');

it('sells ten numbers only while ten are left, and opens what the player holds', async () => {
    await scene.show('on sale');
    const shown = shownPage<ActivityTianXuanDuoBao>();
    expect([shown.btn_buyone.enabled, shown.btn_buyten.enabled]).toEqual([true, false]);
    expect(scene.tap(shown.btn_buyone)[0]).toEqual([[16001, 7200, 1, 0]]);
    // The player's numbers open in a popup that holds a page of its own. Its buy button must close
    // the popup and leave the sale's page shown, which the two values below confirm.
    scene.tap(shown.txt_mynum);
    const pop = uim.getUI(UIType.ActivityTianXuanZhiRenPop) as ActivityTianXuanZhiRenPop;
    const own = pop.page as ActivityTianXuanNunber;
    expect(own.grp_tobuy.visible).toBe(true);
    scene.tap(own.btn_buy);
    expect([uim.getUI(UIType.ActivityTianXuanZhiRenPop), shownPage<ActivityTianXuanDuoBao>().actMsg.id]).toEqual([
        undefined,
        100_025,
    ]);
});

it('sells numbers again when the next day begins', async () => {
    await scene.show('sold out');
    const shown = shownPage<ActivityTianXuanDuoBao>();
    expect(shown.txt_time.text).toBe('已结束');
    // The new day's start has to be in place before the notification, because the page reacts at
    // once: the label is checked with no frame in between.
    gd.serv.curZeroTime = clock.date;
    gd.serv.sendNotif(Notif.serverDayChanged);
    expect([shown.txt_time.text, scene.sent]).toEqual(['19:59:59', [[16002, 72]]]);
});

it('asks for the digits of the next day when it begins', async () => {
    await scene.show('digits drawn');
    // Drops the messages sent while the scene opened, so that the comparison covers the day change
    // alone.
    scene.sent.length = 0;
    gd.serv.sendNotif(Notif.serverDayChanged);
    expect(scene.sent).toEqual([[4288, 100_026]]);
});

it('sells no digit once the lucky one was drawn', async () => {
    await scene.show('digits');
    const shown = shownPage<ActivityXinYunDuoKui>();
    expect([shown.btn_buy.visible, shown.img_num2.source, shown.img_num3.source]).toEqual([
        ...[true, 'labor_word_digital_7', 'labor_word_digital_10'],
    ]);
    // The same page is kept open while the draw's result arrives, which shows that the button
    // disappears without the page being opened again.
    receive(4289, { luckyNumber: 4, numberList: [3, 0, 7] });
    // The page needs a frame to redraw after the message, unlike the day change above.
    scene.frame();
    expect([shown.btn_buy.visible, shown.txt_desc_state.text]).toEqual([false, '已开奖，不可购买']);
});
