/*
 * Checks the tempering points from the data up to the window: how pending points are limited, that
 * they are sent once, and how values and tiers are worded. The tests share one scene and one set
 * of game data, so most of them first tell the points they need, either with a record of their own
 * or by showing a state of the scene.
 */
import { expect, it } from 'vitest';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { receive } from '#main/gallery';
import { blankAnswer } from '#net/messages/catalogue';
import { watchScene } from '../../../tests/harness/scene';
import type { CuitiDanYaoPop } from './CuitiDanYaoPop';
import type { CuitMedicCell } from './CuitMedicCell';
import { tierText } from './tierText';

const scene = await watchScene('CuitiDanYaoPop');
const DAILY_PILL = 950_053;
const view = () => uim.getUI(UIType.CuitiDanYaoPop) as CuitiDanYaoPop;

/**
 * Stands in for the server's record of points; the first number after the free points belongs to
 * elixir 1, the next to elixir 2. Receiving it also clears whatever was pending.
 */
const tell = (remainingPoints: number, ...spread: number[]): void =>
    receive(232002, {
        usageCount: 0,
        remainingPoints,
        bean: spread.map((count, at) => ({ type: at + 1, count })),
    });

// The maximum is 8 in every case. In the first, 6 points are spread already, so of the 10 asked
// for only min(10, 5 free, 2 room) = 2 become pending. Taking back stops at what is pending: 3
// given and 10 taken leave 0, and spread points stay untouched.
it.each([
    { what: 'up to the most of an elixir', free: 5, spread: 6, changes: [10], pending: 2 },
    { what: 'up to the free points', free: 1, spread: 0, changes: [10], pending: 1 },
    { what: 'nothing when there are none', free: 0, spread: 0, changes: [1], pending: 0 },
    { what: 'and takes back no more than that', free: 5, spread: 0, changes: [3, -10], pending: 0 },
    { what: 'and takes back some', free: 5, spread: 0, changes: [3, -1], pending: 2 },
    { what: 'nothing to take back', free: 5, spread: 3, changes: [-1], pending: 0 },
])('gives $what', ({ free, spread, changes, pending }) => {
    tell(free, spread);
    for (const change of changes) gd.cuitiData.setChooseDanyao(1, change, 8);
    expect([gd.cuitiData.getChooseDanyaoOne(1), gd.cuitiData.getTmpOnlyCount()]).toEqual([pending, free - pending]);
});

// The usual state has 6 points free and a step of 1. After a cancel, confirming sends nothing;
// after two taps 4 are left and one request carries 2 points for elixir 1 in group 1. The last
// confirm finds nothing pending.
it('spends the points once, however often the player confirms', async () => {
    await scene.show('usual');
    const { list_item, btn_confirm, btn_cancel, txt_left } = view();
    const add = (): void => void scene.tap((list_item.getCell(0) as CuitMedicCell).btn_add);
    add();
    scene.tap(btn_cancel);
    expect([txt_left.text, scene.tap(btn_confirm)[0]]).toEqual(['6', []]);
    add();
    add();
    expect([txt_left.text, scene.tap(btn_confirm)[0]]).toEqual(['4', [[232001, [{ type: 1, count: 2 }], 1]]]);
    expect(scene.tap(btn_confirm)[0]).toEqual([]);
});

it('tells what an elixir brings without the dust of fractions', async () => {
    const [first] = Object.values(cm.cuitiPoint);
    if (!first) throw new Error('no elixirs');
    const percent = Object.keys(cm.attribute_score).find(id => cm.attribute_score[id]?.type === 2);
    const { cuitiPoint } = cm;
    // A copy of the table takes the place of the real one, which is put back at the end. 3 points
    // times 10 times 0.1 is 3, and a share is divided by 100, hence 0.03%.
    cm.cuitiPoint = { ...cuitiPoint, [first.type]: { ...first, attribute: `${percent}#10`, proportion: 0.1 } };
    await scene.show('usual');
    tell(0, 3);
    scene.frame();
    expect((view().list_item.getCell(0) as CuitMedicCell).txt_value.text).toBe('+0.03%');
    cm.cuitiPoint = cuitiPoint;
});

it('tells which tier the points of a group have reached', () => {
    // Picks only the tier headings, and the mark of the highest tier, out of the whole text.
    const headings = (): string[] => tierText(1).match(/[一-龥]+·\d阶\S*?\)|\(已满级\)/g) ?? [];
    tell(0, 4);
    expect(headings()).toEqual([expect.stringMatching(/1阶.*未激活/)]);
    // 16 points in all reach the second tier, so it is shown as active with the third behind it;
    // the 4 points before reached none, which leaves the first tier alone, inactive.
    tell(0, 8, 8);
    expect(headings()).toEqual([expect.stringMatching(/2阶.*已激活/), expect.stringMatching(/3阶.*未激活/)]);
});

it('lets elixirs be used again on the next day, whatever the server said of the last one', () => {
    const day = (todayZeroTime: number): void => receive(32001, { ...blankAnswer(32001), todayZeroTime });
    day(86_400_000);
    receive(21004, [{ itemId: DAILY_PILL, surplusCount: 0 }]);
    // Forgets the requests made so far, so that 232004 can only come from the change of day.
    scene.sent.length = 0;
    day(2 * 86_400_000);
    expect(scene.sent).toContainEqual([232004]);
    expect(gd.bag.itemSurplusNum[DAILY_PILL]).toBeUndefined();
});
