import { expect, it } from 'vitest';
import { cm } from '#core/cm';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { row } from '#core/tables/Row';
import { receive } from '#main/gallery';
import { watchScene } from '../../../tests/harness/scene';
import { GoalVipGoalItem } from './GoalVipGoalItem';
import type { GoalVipPanel } from './GoalVipPanel';
import type { GoalVipPanelRender } from './GoalVipPanelRender';
import type { GoalVipPop } from './GoalVipPop';

const scene = await watchScene('GoalVipPop');
const page = (): GoalVipPanel => (uim.getUI(UIType.GoalVipPop) as GoalVipPop).page as GoalVipPanel;
const dots = (): number[] =>
    page().list_tab.cells.flatMap((cell, at) => ((cell as GoalVipPanelRender).img_red.visible ? [at + 1] : []));

it('opens on the level that can be unlocked, else on the one that pays', async () => {
    await scene.show('a token at hand');
    expect([dots(), page().grp_active.visible, scene.tap(page().btn_active)[0]]).toEqual([[3], true, [[121008, 3]]]);
    await scene.show('a reward to claim');
    expect([dots(), page().btn_get.visible, scene.tap(page().btn_get)[0]]).toEqual([[2], true, [[121009]]]);
    await scene.show('claimed today');
    expect([dots(), page().btn_get.visible, page().img_got.visible]).toEqual([[], false, true]);
});

it('keeps the order of the levels', async () => {
    await scene.show('not yet its turn');
    expect([page().txt_before.visible, page().txt_before.text]).toEqual([true, '请先激活 东皇钟']);
    const first = page().list_tab.cells[0];
    if (!first) throw new Error('There are no levels');
    scene.tap(first);
    expect([page().txt_before.visible, page().grp_active.visible]).toEqual([false, true]);
});

it('tells how far a goal is, and leads to it', () => {
    receive(121002, { dayReward: 0, fakeVipList: [] });
    const cell = new GoalVipGoalItem();
    const shown = (goalId: number, curCount: number, isDone: number): unknown[] => {
        receive(121005, { level: 1, fakeVipGoalBean: { goalId, curCount, isDone } });
        cell.data = { level: 1, goalId };
        return [cell.txt_count.text, cell.img_done.visible, cell.txt_go.visible];
    };
    cm.goals[9001] = row('goals', { count: 5 });
    cm.goals[400000068] = row('goals', { count: 5 });
    expect([shown(9001, 3, 0), shown(9001, 3, 1), shown(400000068, 3, 0)]).toEqual([
        ['(3/5)', false, true],
        ['(5/5)', true, false],
        ['(0/1)', false, true],
    ]);
    cell.dispose();
});
