/*
 * Runs the pages of the paid packs through states of the PaidPacks scene and checks the messages
 * they send as time passes and as the server answers. Time moves only through scene.frame, in
 * milliseconds, so a countdown is brought to its end step by step. As a tap gives the messages
 * sent and then the notices, an empty first list means that the server was not asked.
 */
import { expect, it } from 'vitest';
import { ActivityTimeUtil } from '#core/ActivityTimeUtil';
import { gd } from '#core/gd';
import { Vars } from '#core/Vars';
import type { Control } from '#kit/Control';
import type { List } from '#kit/lists/List';
import { receive } from '#main/gallery';
import { watchScene } from '../../../tests/harness/scene';
import type { ActivityPage } from '../ActivityPage';
import type { BaoJiZhuanPan } from '../recharge/payWheel/BaoJiZhuanPan';
import { shownPage } from '../testPage';
import type { ActivityWangZheLianGou } from './bargains/ActivityWangZheLianGou';
import type { ActivityZhiGou } from './direct/ActivityZhiGou';
import type { ContentLiBaoNew } from './timed/ContentLiBaoNew';
import type { TimedPackCell } from './timed/TimedPackCell';
import type { TimedPackPage } from './timed/TimedPackPage';

const scene = await watchScene('PaidPacks');
/**
 * Cells are reached by the name of their list and of the part inside, since the lists don't tell
 * the type of their cells.
 */
const button = (list: string, at: number, name: string): Control =>
    Reflect.get((shownPage<Record<string, List>>()[list] as List).getCell(at) as object, name);
const free = (): TimedPackCell => shownPage<TimedPackPage>().list_item.getCell(0) as TimedPackCell;

it('claims the milestones that were reached, each once', async () => {
    await scene.show('with milestones');
    const { step_0, step_1, step_2, rect } = shownPage<ActivityZhiGou>();
    // Of the three steps just the middle one sends a claim. The others must stay silent when
    // tapped.
    expect([step_0, step_1, step_2].map(step => scene.tap(step)[0])).toEqual([[], [[4170, 53021, 2]], []]);
    expect(Math.round(rect.width)).toBe(283); // 4 of 6
});

it('lets a free pack be claimed once its time has come', async () => {
    await scene.show('a free one later');
    expect([free().btn_buy.visible, free().hint_Img.visible]).toEqual([false, false]);
    // Most of the wait passes in one long frame, then three single seconds carry it to 292
    // seconds, by which time the pack can be claimed.
    scene.frame(289_000);
    for (let second = 0; second < 3; second++) scene.frame(1000);
    expect(scene.tap(free().btn_buy)[0]).toEqual([[4001, 53031, 1, 2, 1]]);
});

it('asks the server once when the time of a free pack has come', async () => {
    await scene.show('bundles');
    scene.frame(299_500);
    // Emptied just before the wait runs out, so that what was sent on opening doesn't count.
    scene.sent.length = 0;
    // Goes from 299.5 to 304.5 seconds. Several ticks fall after the end of the wait, and still
    // 4003 may be sent just once.
    for (let second = 0; second < 5; second++) scene.frame(1000);
    expect(scene.sent.filter(([id]) => id === 4003)).toEqual([[4003, 53]]);
    const bundles = shownPage<ContentLiBaoNew>();
    scene.tap(bundles.btn_r);
    expect([bundles.gps.visible, bundles.list_show.items.length]).toEqual([true, 2]);
});

it('buys no more at once than a day allows', async () => {
    await scene.show('many at once');
    const shop = shownPage<ActivityWangZheLianGou>();
    const set = (count: string) => {
        shop.text_num.write(count);
        return shop.txt_totalPrice.text;
    };
    // One costs 80, so 5 make 400. The 99 is cut to the 20 that are allowed, which make 1600, and
    // 0 is raised to 1.
    expect([set('5'), set('99'), set('0')]).toEqual(['总价：400', '总价：1600', '总价：80']);
});

it('turns the wheel to the sector that the server has drawn', async () => {
    await scene.show('a wheel');
    const wheel = shownPage<BaoJiZhuanPan>();
    // Both messages below share this record and differ in currentIndex alone: 10 starts the turn,
    // and the 0 that follows must not disturb it.
    const record = { activityId: 53051, rechargeCount: 10, rewardIndex: [], rewardList: [1], allBeans: [] };
    const told = wheel.txt_desc.text;
    receive(4280, { ...record, currentIndex: 10 });
    receive(4280, { ...record, currentIndex: 0 }); // the answer to a claimed milestone
    scene.frame(100);
    // While the wheel turns it takes no taps, and the text stays as it was, so the result isn't
    // given away early.
    expect([wheel.gro_go.touchEnabled, wheel.btn_recharge.enabled, wheel.txt_desc.text]).toEqual([false, false, told]);
    // Four more seconds, enough for the turn to end.
    for (let at = 0; at < 40; at++) scene.frame(100);
    expect(wheel.txt_desc.text).toBe('');
    // The remainder drops the full turns, so just the angle at which the wheel stops is compared.
    expect([Math.round(wheel.rotationGro.rotation % 360), wheel.rotationGro0.visible]).toEqual([347, true]);
    expect([wheel.gro_go.touchEnabled, wheel.btn_recharge.enabled]).toEqual([true, false]);
});

// Each seller is a function because its button exists only once the state is shown. It is called
// again for the second tap, so that a cell redrawn in between is found anew.
it.each([
    { state: 'with milestones', seller: () => button('list', 2, 'btn_get') },
    { state: 'of two kinds', seller: () => button('list_item', 1, 'btn_buy') },
    { state: 'twice as much', seller: () => button('list_item', 1, 'gp_buy') },
    { state: 'limited', seller: () => button('list_item', 0, 'btn_buy') },
    { state: 'a wheel', seller: () => shownPage<BaoJiZhuanPan>().btn_recharge },
])('takes no money any more once the page says that it is over: $state', async ({ state, seller }) => {
    Vars.payType = 2;
    await scene.show(state);
    // While the activity runs, the tap sends the request to pay and shows no notice.
    expect(scene.tap(seller())).toEqual([[[44009, expect.any(Number)]], []]);
    const { servertime } = gd.serv;
    // Moves the server's clock on by all the time that is left, turned from seconds into
    // milliseconds, so that the activity is over without playing through it.
    gd.serv.servertime +=
        1000 * (ActivityTimeUtil.checkActivityLastTime(shownPage<ActivityPage>().actMsg)?.timedis ?? 0);
    // One more second lets the page notice the end before the next tap.
    scene.frame(1000);
    expect(scene.tap(seller())).toEqual([[], ['活动已结束']]);
    // The clock is shared by all the cases, so it is put back for the next one.
    gd.serv.servertime = servertime;
});
