/*
 * Tests what the tip of an item tells, where its preview goes and which taps close it, and then
 * the buff tip with its countdown. Rows are written straight into the tables and the player's bag,
 * and the tips are opened the way the program does it, through the manager or uim. Tables and bag
 * are shared by all tests, so a test that needs other values sets them itself before it opens a
 * tip.
 */
import { beforeEach, expect, it } from 'vitest';
import { Capability } from '#core/Capability';
import { cm } from '#core/cm';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { row } from '#core/tables/Row';
import { getCol } from '#core/text/getCol';
import { UIData } from '#core/UIData';
import type { Label } from '#kit/Label';
import { attributes, item } from '../../../tests/harness/items';
import { openViews } from '../../../tests/harness/views';
import { BuffSmallTips } from './BuffSmallTips';
import { TipKind, TipsManager } from './TipsManager';
import { ToolTipsSimple } from './ToolTipsSimple';

const screen = await openViews({ ToolTipsSimple, BuffSmallTips });
const tips = TipsManager.Instance;
/**
 * Seconds by the server's clock, the unit in which end times are given.
 */
const now = (): number => Math.floor(DateUtil.serverNow() / 1000);

beforeEach(() => {
    tips.closeTip();
    attributes();
    Object.assign(gd.player, { career: 2 });
    // Each style gets a colour of its own, so that a check of the colour tells which style was
    // used.
    for (const [style, textColor] of Object.entries({ 49: 'ff0000', 50: '0000ff', 4013: '00ff00', 4012: 'ff0001' }))
        cm.textstyle[style] = row('textstyle', { textColor });
});

/**
 * The check also narrows the type, which gives the tests access to the labels of this tip.
 */
function open(itemId: number, more = {}, x = 0, y = 0): ToolTipsSimple {
    tips.showTips(TipKind.item, { itemId, ...more }, 3, x, y);
    if (!(tips._curTip instanceof ToolTipsSimple)) throw new Error('No tip');
    return tips._curTip;
}
/**
 * Null stands for a hidden label, whatever text it still holds.
 */
const textOf = (label: Label): string | null => (label.visible ? label.text : null);

// With career 2 the second part of a divided description is expected. For kind 3 the divider is &,
// and | stays as plain text; for kind 8 it is |. Goals add a line with the progress.
it.each([
    { kind: 3, description: 'a&b&c', text: 'b' },
    { kind: 3, description: 'a|b', text: 'a|b' },
    { kind: 8, description: 'a|b|c', text: 'b' },
    { kind: 3, description: 'a', goals: [{ current: 1, target: 5 }], text: 'a\n目标进度 : 1/5' },
])('describes: $text', ({ goals, text, ...columns }) => {
    item(5, columns);
    expect(open(5, { goals }).txt_desc.text).toBe(text);
});

it.each([
    { left: -60, style: 49 },
    { left: 3600, style: 50 },
])('tells until when it is good: $left s', ({ left, style }) => {
    item(5, { kind: 3, description: 'a' });
    // The date is the last run of the description, so its colour can be checked apart from the
    // text before it. A past end has style 49, a future one style 50.
    const { runs } = open(5, { time: now() + left }).txt_desc;
    const end = runs?.[runs.length - 1];
    expect([end?.text.endsWith(' 到期'), end?.color]).toEqual([true, getCol(style)]);
});

it('tells how often it can still be used, and what the player has', () => {
    item(5, { kind: 3, dailyLimit: 3 });
    item(20, { kind: 1 });
    // The remaining number comes first here: 0 of the daily limit of 3. Once it is deleted, the
    // counted uses decide, and 4 - 1 gives 3/4.
    gd.bag.itemSurplusNum[5] = 0;
    const { txt_syNum, txt_have } = open(5);
    expect([textOf(txt_syNum), txt_syNum.runs?.[1]?.color]).toEqual(['今日剩余使用次数: 0/3', getCol(4012)]);
    expect(textOf(txt_have)).toBeNull();
    delete gd.bag.itemSurplusNum[5];
    gd.bag.itemUseCount[5] = { totalCount: 4, usedCount: 1 };
    expect(textOf(open(5).txt_syNum)).toBe('今日剩余使用次数: 3/4');
    Object.assign(gd.bag, { cqb: 7, bind_cqb: 8 });
    expect(textOf(open(20).txt_have)).toBe('拥有元宝：7\n拥有绑定元宝：8');
});

// The effect stands 180 to the left of the tip. At x 200 that leaves 20, so it fits; at 100 it
// would start at -80, so it goes to the right. For 0 the y is 0 as well, and the tip is expected
// where the left side has room.
it.each([
    { x: 100, isRight: true },
    { x: 0, isRight: false },
    { x: 200, isRight: false },
])('puts the preview where there is room: $x', ({ x, isRight }) => {
    cm.effect[9] = row('effect', { model: 1 });
    item(5, { kind: 3, tipEffect: 9 });
    const { effGro, x: left, tips_bg } = open(5, {}, x, x && 50);
    expect([effGro.x > tips_bg.width, left + effGro.x >= 0]).toEqual([isRight, true]);
});

// The distance is measured from the lower edge of the scrolled area, so 2 hits the strip where a
// horizontal bar would lie. Only a tap on a link must leave the tip open.
it.each([
    { at: 'its text', text: '说明', bottom: 10, isOpen: false },
    { at: 'the end of its text, where a bar would be if it scrolled', text: '说明', bottom: 2, isOpen: false },
    { at: 'a text that scrolls', text: '说明'.repeat(400), bottom: 60, isOpen: false },
    { at: 'a link', text: "<a href='event:nowhere'>说明说明</a>", bottom: 10, isOpen: true },
])('closes on touch screens by a tap on $at: $isOpen', ({ text, bottom, isOpen }) => {
    Capability.mobileUI = true;
    item(5, { kind: 3, description: text });
    const { s1 } = open(5, {}, 400, 100);
    screen.frame();
    // The tap needs stage coordinates, while the area's height is in its own.
    const { x, y } = s1.toStage(20, s1.height - bottom);
    screen.tap(x, y);
    expect(tips._curTip !== null).toBe(isOpen);
    // The hook before each test doesn't reset this.
    Capability.mobileUI = false;
});

// 3700 seconds are 1 hour, 1 minute and 40 seconds, and a frame of 1000 ms takes one off. The
// pointer at 1270 is so near the edge that the tip has to move left to fit.
it('counts down what a buff has left, and closes by a tap', () => {
    cm.buff[5] = row('buff', { buffName: '士气', txt: 'text', txt1: 'other' });
    cm.buff[1007] = row('buff', { buffName: '神盾' });
    const show = (info: object): BuffSmallTips => {
        const view = uim.show(UIType.BuffSmallTips, new UIData({ info, pox: 1270, poy: 300 }));
        if (!(view instanceof BuffSmallTips)) throw new Error('No tip');
        return view;
    };
    const read = ({ txt_name, txt_des, txt_info }: BuffSmallTips) => [txt_name, txt_des, txt_info].map(textOf);
    const timed = show({ buffId: 5, endTime: now() + 3700 });
    expect(read(timed)).toEqual(['士气', 'text', '剩余时间：01:01:40']);
    screen.frame(1000);
    expect(timed.txt_info.text).toBe('剩余时间：01:01:39');
    expect(timed.x + timed.width).toBeLessThanOrEqual(1280);
    // from 1 chooses txt1 instead of txt, and an end of -1 starts no countdown, so the last label
    // stays hidden.
    expect(read(show({ buffId: 5, endTime: -1, from: 1 }))).toEqual(['士气', 'other', null]);
    // 1007 is counted by uses, so param is shown as the number left; its row has no text.
    expect(read(show({ buffId: 1007, param: 3 }))).toEqual(['神盾', null, '剩余次数：3']);
    // Without an id the param itself becomes the name.
    expect(read(show({ param: '一行' }))).toEqual(['一行', null, null]);
    screen.tapOn(timed);
    expect(uim.getUI(UIType.BuffSmallTips)).toBeUndefined();
});
