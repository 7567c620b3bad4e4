/*
 * Plays through the guild windows in their gallery states and checks what is shown and what is
 * sent. A test opens a state, feeds it messages with receive, lets a frame pass where drawing has
 * to catch up, and then reads controls or taps them. A tap yields two lists: the messages sent,
 * each as its number and arguments, and the errors shown. Both scenes are shared by the whole
 * file, so each test that needs a window begins by showing its state afresh.
 */
import { expect, it } from 'vitest';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import type { Control } from '#kit/Control';
import type { List } from '#kit/lists/List';
import { receive } from '#main/gallery';
import { Long } from '#net/messages/Long';
import type { PopCommon } from '#ui/PopCommon';
import { watchScene } from '../../../tests/harness/scene';
import type { UnionAct } from './activities/UnionAct';
import type { UnionPopInfo } from './info/UnionPopInfo';
import { strongerCamp } from './list/GuildRow';
import { UnionListInfo } from './list/UnionListInfo';
import type { UnionListInfoRenderer } from './list/UnionListInfoRenderer';
import type { UnionPopMember } from './members/UnionPopMember';
import type { UnionPositionDialog } from './members/UnionPositionDialog';
import { UnionPopRedInfo } from './packets/UnionPopRedInfo';
import type { UnionRedPackDialog } from './packets/UnionRedPackDialog';
import { longAgo } from './testGuild';
import type { UnionBaoDiZhuanPan } from './works/UnionBaoDiZhuanPan';
import type { unionJuanXian } from './works/unionJuanXian';

const id = Long.createLongFromNumber;
const window = await watchScene('UnionPop');
const dialogs = await watchScene('UnionDialogs');

/**
 * The casts are not checked: the caller must name the page that the state really opens.
 */
const page = <P>(): P => (uim.getUI(UIType.UnionPop) as PopCommon).page as P;
const activity = <P>(): P => page<UnionAct>().page as P;
const row = (at: number): UnionListInfoRenderer =>
    (page<UnionListInfo>().unionList as List).getCell(at) as UnionListInfoRenderer;

it('asks a guild to take the player in, unless it has left one a moment ago', async () => {
    await window.show('without a guild');
    expect(window.tap(row(0).btn_sqhh)[0]).toEqual([[23001, id(71)]]);
    // Sets the server's clock to now, as the rest of the waiting time is counted from it.
    gd.serv.heart(id(longAgo(0) * 1000));
    // The time sent is when the wait ends: 61 seconds ahead, hence 00:01:01 in the error. The
    // later message with the present time ends the wait, and the same tap sends the application.
    receive(23071, longAgo(-61));
    expect(window.tap(row(0).btn_sqhh)).toEqual([[], ['退会冷却中，00:01:01后可申请加入行会！']]);
    expect([row(0).btn_sqhh.visible, row(0).txt_ysq.visible]).toEqual([true, false]);
    receive(23071, longAgo(0));
    expect(window.tap(row(0).btn_sqhh)[0]).toEqual([[23001, id(71)]]);
});

it('keeps the order by members when the player has applied', async () => {
    await window.show('without a guild');
    window.tap(page<UnionListInfo>().btn_num);
    // Read before the answer arrives, to show that marking guild 75 as applied for redraws the row
    // without undoing the chosen order.
    const first = row(0).txt_leader.text;
    receive(23002, [{ unionId: 75, applyState: 2 }]);
    window.frame();
    expect([first, row(0).txt_leader.text, row(0).txt_ysq.visible]).toEqual(['刘景升', '刘景升', true]);
});

it('shows something wherever a link leads', async () => {
    await window.show('without a guild');
    // A guest has no third tab, so chooseTab leads him to the list of guilds.
    uim.show(UIType.UnionPop, new UIData(undefined, 2, 2)); // where members find the treasure ground
    expect(page()).toBeInstanceOf(UnionListInfo);
    await window.show('info');
    // At this level the treasure ground stays closed, so UnionAct falls back to its first open
    // activity, the red packets.
    receive(23131, { juyiLevel: 1, juyiExp: 0 }); // too low for that
    uim.show(UIType.UnionPop, new UIData(undefined, 2, 2));
    expect(activity()).toBeInstanceOf(UnionPopRedInfo);
});

it('tells at once who may call all members now', async () => {
    await window.show('members');
    receive(23024, { settingType: 2, value: 1, limitLevel: 0 });
    window.frame();
    expect(page<UnionPopMember>().txt_callAllow.text).toBe('护法以上可使用');
});

it.each([
    { jingYun: 0, shenFeng: 0, camp: 0 },
    { jingYun: 0, shenFeng: 5, camp: 2 },
    { jingYun: 10, shenFeng: 20, camp: 0 },
    { jingYun: 10, shenFeng: 21, camp: 2 },
    { jingYun: 5, shenFeng: 0, camp: 1 },
])('with $jingYun against $shenFeng the stronger camp is $camp', ({ camp, ...power }) => {
    // Taken together, the cases put the border at double: 20 against 10 is still even, 21 is not,
    // and any power beats zero.
    Object.assign(gd.zhenying, { ZYShiLiInfo: power });
    expect(strongerCamp()).toBe(camp);
});

it('lets only those who lead make war or peace, and never on the own guild', async () => {
    await window.show('other guilds');
    // Two flags for each of the first three guilds: whether btn_xz is offered and whether the time
    // of a war is shown.
    const offers = (): unknown[] => [0, 1, 2].map(at => [row(at).btn_xz.visible, row(at).txt_evTime.visible]);
    expect(offers()).toEqual([
        [false, false], // the own one
        [false, true], // at war with it
        [true, false],
    ]);
    // With position 10 the player no longer leads, and the empty list ends the war, so both flags
    // vanish from all three rows.
    receive(23017, { id: 1, position: 10 });
    receive(23125, []);
    window.frame();
    expect(offers()).toEqual(Array(3).fill([false, false]));
});

it('calls for two applicants as for one, and for what waits in its window', async () => {
    await window.show('donations');
    const calls = (): number[] => [gd.angler.union_apply, gd.angler.union_show];
    // Two applicants still give 1: union_apply is a flag, not a count.
    receive(23026, 2);
    expect(calls()).toEqual([1, 1]);
    receive(23017, { id: 1, position: 10 }); // he decides about them no more
    expect(gd.angler.union_apply).toBe(0);
    receive(23026, 2);
    // Without a guild union_show falls to 0 whatever waits, because its rule asks for haveUnion
    // first.
    receive(23060); // the guild is no more
    expect(calls()).toEqual([0, 0]);
});

it('asks who has applied as soon as the player may decide about them', async () => {
    await window.show('members');
    const { btn_sq } = page<UnionPopMember>();
    const sentBy = (position: number): unknown[] => {
        // Remembers how much was sent before, so only what this change of post causes is returned.
        const before = window.sent.length;
        receive(23017, { id: 1, position });
        window.frame();
        return [btn_sq.visible, ...window.sent.slice(before)];
    };
    // Position 10 may not decide, so nothing is asked; 15 asks once; a repeated 15 does not ask
    // again.
    expect([sentBy(10), sentBy(15), sentBy(15)]).toEqual([[false], [true, [23010]], [true]]);
});

it('shows the end of the news, and leaves who scrolls back where he reads', async () => {
    await window.show('info');
    const { sc_log } = page<UnionPopInfo>();
    // Names of 45 characters make the log longer than its view; otherwise there would be nothing
    // to scroll.
    for (const event of gd.union.unionLogList) event.operate = '常山赵子龙'.repeat(9);
    gd.union.sendNotif(Notif.guildInfoChanged);
    window.frame();
    // Must lie beyond 20, or the jump to 20 below would not be a scroll back.
    expect(sc_log.scrollY).toBeGreaterThan(20);
    expect(sc_log.scrollY).toBe(sc_log.endY);
    sc_log.scrollTo({ y: 20 });
    // Makes the page redraw for a reason other than fresh news, which must not move the reader.
    gd.task.sendNotif(Notif.taskListChanged);
    window.frame();
    expect(sc_log.scrollY).toBe(20);
});

it('grabs the newest red packet that is left', async () => {
    await window.show('red packets');
    const { btn_q } = activity<{ btn_q: Control }>();
    expect(window.tap(btn_q)[0]).toEqual([[23037, id(2)]]);
    // With all packets emptied, the tap sends nothing and shows the error instead.
    for (const packet of gd.union.unionRedPackList) packet.isNull = true;
    expect(window.tap(btn_q)).toEqual([[], ['暂无红包可领']]);
});

it.each([
    { held: 0, sent: 1 },
    { held: 7, sent: 7 },
    { held: 25, sent: 10 },
])('offers $sent at once with $held in the bag', async ({ held, sent }) => {
    await window.show('offering');
    // Sets the amount held directly. The three cases pin the range: at least 1, at most 10, and in
    // between what the bag has.
    Object.assign(activity<object>(), { showNum: held });
    expect(window.tap(activity<{ btn_donate: Control }>().btn_donate)[0]).toEqual([[23130, sent]]);
});

it('gives no more than is there and than the day allows', async () => {
    await window.show('donations'); // 3 pelts, 2 of them a donation; 64 pieces of ore, 5 of them one, 5 a day
    const { list_item, input_num, btn_add, btn_sure } = activity<unionJuanXian>();
    const ask = (at: number): void => {
        const { btn_donate } = (list_item as List).getCell(at) as unknown as { btn_donate: Control };
        window.tap(btn_donate);
    };
    ask(0);
    input_num.write('5');
    // 3 pelts at 2 each make one donation, so 5 is cut to 1, and btn_add cannot raise it.
    expect(input_num.text).toBe('1');
    window.tap(btn_add);
    expect(window.tap(btn_sure)[0]).toEqual([[23138, 1, 1]]);
    // Two of the day's five ore donations are now used. The 64 pieces would do for 12, but the day
    // leaves 3, and 3 are sent.
    receive(23137, [{ configId: 2, donateCount: 2 }]);
    ask(1);
    input_num.write('12');
    expect(window.tap(btn_sure)[0]).toEqual([[23138, 2, 3]]);
});

it.each([
    { slot: 0, angle: 22.5 },
    { slot: 7, angle: 337.5 },
])('stops the wheel at $angle degrees for slot $slot, and stamps what was won', async ({ slot, angle }) => {
    await dialogs.show('wheel');
    const wheel = uim.getUI(UIType.UnionBaoDiZhuanPan) as UnionBaoDiZhuanPan;
    receive(264008, slot);
    expect(wheel.btn_cj.touchEnabled).toBe(false);
    // 32 frames of 100 ms let the wheel come to rest; until then the button stays locked. Eight
    // slots of 45 degrees are hit in the middle: slot 7 gives 7 × 45 + 22.5 = 337.5.
    for (let ms = 0; ms < 3200; ms += 100) dialogs.frame(100);
    expect([wheel.btn_cj.touchEnabled, wheel.rotationGro0.rotation]).toEqual([true, angle]);
    expect(wheel.list_item.items.getItemAt(slot)).toMatchObject({ param: { state: 1 } });
});

it('shows which posts are taken', async () => {
    await dialogs.show('a new post');
    const { btn_fbz, btn_cy } = uim.getUI(UIType.UnionPositionDialog) as UnionPositionDialog;
    // Both posts of this rank are filled, so its button is locked, while the other has 2 of 21
    // taken and stays open.
    expect([btn_fbz.caption.text, btn_fbz.touchEnabled]).toEqual(['副会长(2/2)', false]);
    expect([btn_cy.caption.text, btn_cy.touchEnabled]).toEqual(['帮众(2/21)', true]);
});

it.each([
    { money: 5, num: 10, held: 300, error: '灵符不能小于红包数量' },
    { money: 301, num: 10, held: 300, error: '灵符不足' },
    { money: 900, num: 10, held: 1000, error: '超过今日红包金额上限' },
])('refuses a red packet of $money in $num shares: $error', async ({ money, num, held, error }) => {
    await dialogs.show('give a red packet');
    const dialog = uim.getUI(UIType.UnionRedPackDialog) as UnionRedPackDialog;
    // Each case breaks one rule: 5 does not give ten shares one each, 301 is more than the 300
    // held, and 900 is held but exceeds the 800 left for the day.
    Object.assign(dialog, { money, num, leftMoney: 800 });
    gd.bag.allmoney = held;
    expect(dialogs.tap(dialog.btn_send)).toEqual([[], [error]]);
});
