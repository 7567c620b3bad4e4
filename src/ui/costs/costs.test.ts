/*
 * Checks both ways of showing a cost against a bag whose counts the tests set themselves. The
 * first tests draw with CostComponent and compare texts, colours and answers; the last goes
 * through a page, its keyed widgets and a bag notification. All of them share the held counts and
 * the made-up item rows.
 */
import { beforeEach, expect, it } from 'vitest';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Notif } from '#core/Notif';
import { row } from '#core/tables/Row';
import { Group } from '#kit/Group';
import { Label } from '#kit/Label';
import { openViews } from '../../../tests/harness/views';
import { UIBase } from '../UIBase';
import { CostComponent, type CostOptions } from './CostComponent';
import { UseConsumptionOb } from './UseConsumptionOb';
import { UseConsumptionRender } from './UseConsumptionRender';

const screen = await openViews({});
const [GEM, HERB, SAND] = [2, 30, 31];
const held: Record<number, number> = {};
for (const id of [GEM, HERB, SAND]) cm.item[id] = row('item', { 0: id, 2: `物品${id}` });
// Ids that are not in held count as 0, and the question about bound twins is ignored.
Object.assign(gd.bag, { getCount: (id: number) => held[id] ?? 0 });

// Tests change these counts, SAND to 1 and GEM to 9, so each one starts from the same stock.
beforeEach(() => void Object.assign(held, { [GEM]: 3, [HERB]: 5, [SAND]: 0 }));

/**
 * With needShowAll the colour sits in the runs and not on the label, so the first run, the held
 * count, is asked first.
 */
const texts = (group: Group): unknown[] =>
    group.children
        .filter((part): part is Label => part instanceof Label)
        .map(({ text, color, runs }) => [text, runs?.[0]?.color ?? color]);
const [MET, SHORT] = [Html.New101, Html.New106];
const TEXT = 0xffffff;

// The last case has 0 needed and 0 held: the count is drawn as met, yet the answer is false,
// because update also wants something to be held.
it.each<{ cost: string; option: CostOptions; enough: boolean; shows: unknown[] }>([
    { cost: '', option: {}, enough: true, shows: [['消耗：无', TEXT]] },
    { cost: '', option: { perfix: 0 }, enough: true, shows: [] },
    { cost: `${GEM}#5`, option: { perfix: 0 }, enough: false, shows: [['5', SHORT]] },
    { cost: `${GEM}#5`, option: { perfix: 0, needShowAll: true }, enough: false, shows: [['3/5', SHORT]] },
    {
        cost: `${GEM}#3&${HERB}#2`,
        option: { perfix: 0 },
        enough: true,
        shows: [
            ['3', MET],
            ['2', MET],
        ],
    },
    { cost: `${HERB}#150000`, option: { perfix: 0, isWan: 1 }, enough: false, shows: [['15万', SHORT]] },
    { cost: `${SAND}#0`, option: { perfix: 0 }, enough: false, shows: [['0', MET]] },
])('draws the cost "$cost" with $option', ({ cost, option, enough, shows }) => {
    const group = new Group();
    // The order in the array matters: setCost fills the group before texts reads it.
    expect([new CostComponent(group, option).setCost(cost), texts(group)]).toEqual([enough, shows]);
});

it('tells whether a cost can be paid now', () => {
    const line = new CostComponent(new Group());
    // Before any cost is set there is nothing to pay, and satisfied answers false.
    expect(line.satisfied()).toBe(false);
    line.setCost(`${GEM}#3&${SAND}#1`);
    expect(line.satisfied()).toBe(false);
    // No new setCost is needed, as both satisfied and update ask the bag again.
    held[SAND] = 1;
    expect([line.satisfied(), line.update()]).toEqual([true, true]);
});

class Page extends UIBase {
    readonly box = new Group();
    override createChildren(): void {
        super.createChildren();
        this.addChild(this.box);
    }
}

/**
 * Lists the counts of all cells, widget by widget in the order of the children.
 */
const costs = (group: Group): string[] =>
    group.children.flatMap(child =>
        child instanceof Group
            ? child.children.map(cell => (cell instanceof UseConsumptionRender ? cell.detail.text : ''))
            : [],
    );

it('keeps one widget for each key of a view, and lets it follow the bag', () => {
    const page = new Page();
    page.show();
    const { box } = page;
    // An empty cost under an unknown key creates no widget.
    page.addUseConsumptionDic(null, box, 'a');
    expect(box.children).toHaveLength(0);
    page.addUseConsumptionDic(new UseConsumptionOb(`${GEM}#5`), box, 'a');
    // The same key takes over the widget already there, so 7 replaces 5 and x becomes 10 without a
    // second child.
    page.addUseConsumptionDic(new UseConsumptionOb(`${GEM}#7`, '', null, false, true), box, 'a', 10, 20);
    page.addUseConsumptionDic(new UseConsumptionOb(`${HERB}#1&404#9&${SAND}#2`), box, 'b'); // there is no thing 404
    expect([costs(box), box.children[0]?.x]).toEqual([['3/7', '1', '2'], 10]);
    held[GEM] = 9;
    gd.bag.sendNotif(Notif.bagChanged);
    // The notification only asks for a redraw; the frame carries it out, and "3/7" turns into
    // "9/7".
    screen.frame();
    expect(costs(box)).toEqual(['9/7', '1', '2']);
    page.clearUseConsumptionDicByKey('a');
    expect(costs(box)).toEqual(['1', '2']);
    page.dispose();
});
