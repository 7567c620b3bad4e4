import { expect, it } from 'vitest';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { receive } from '#main/gallery';
import { watchScene } from '../../../../tests/harness/scene';
import type { ActivityPop } from '../../framework/ActivityPop';
import { shownPage } from '../../testPage';
import type { ActivityRenHuangJiSi } from '../offerings/ActivityRenHuangJiSi';
import { ActivityRenHuangJiSiCommit } from '../offerings/ActivityRenHuangJiSiCommit';
import type { ActivityRenHuangJiSiRender } from '../offerings/ActivityRenHuangJiSiRender';
import type { ActivityMergeXuanshang } from './ActivityMergeXuanshang';
import type { Bounty } from './bountyBoard';

const scene = await watchScene('EventTasks');
const [BOUNTIES, SACRIFICE, HOLIDAY] = [57041, 57042, 57043];
const EVENING = 23 * 3_600_000;

it('shows one bounty of each type: claimable ones, those under way, and the last one where all are claimed', async () => {
    await scene.show('bounties');
    const { list_item } = shownPage<ActivityMergeXuanshang>();
    const shown = (): number[] => (list_item.items.source as Bounty[]).map(({ id }) => id);
    expect(shown()).toEqual([21, 12, 31]);
    receive(4119, { activityId: BOUNTIES, task: { id: 12, cfgId: 12, status: 2, process: 15, goal: 15 } });
    scene.frame();
    expect(shown()).toEqual([21, 12, 31]);
});

it('calls from a tab as long as something waits there', async () => {
    await scene.show('bounties');
    const { radioDic } = uim.getUI(UIType.ActivityPop) as ActivityPop;
    const calls = () => [BOUNTIES, HOLIDAY].map(id => radioDic[id]?.hint.visible);
    expect(calls()).toEqual([true, true]);
    receive(4119, { activityId: BOUNTIES, task: { id: 21, cfgId: 21, status: 2, process: 14, goal: 10 } });
    receive(4214, { taskInfo: [1, 2, 3, 4, 5].map(order => ({ order, count: 99 })) });
    scene.frame();
    expect(calls()).toEqual([false, false]);
});

it('hands in as often as the bag pays for', async () => {
    await scene.show('sacrifice');
    const view = shownPage<ActivityRenHuangJiSi>();
    scene.tap((view.list_item.getCell(0) as ActivityRenHuangJiSiRender).btn_commit);
    const dialog = view.children.find(one => one instanceof ActivityRenHuangJiSiCommit) as ActivityRenHuangJiSiCommit;
    expect([dialog.txt_has.text, dialog.count]).toEqual(['拥有9  可提交4次', 4]);
    scene.tap(dialog.btn_add);
    scene.tap(dialog.btn_reduce);
    expect(scene.tap(dialog.btn_commit)[0]).toEqual([[4215, SACRIFICE, 1, 2, 3]]);
    expect(view.children).not.toContain(dialog);
});

it('takes nothing late on holidays, except what is complete already', async () => {
    await scene.show('holiday sacrifice');
    const { list_item, actMsg } = shownPage<ActivityRenHuangJiSi>();
    expect(actMsg.id).toBe(HOLIDAY);
    gd.serv.curZeroTime -= EVENING;
    expect(scene.tap((list_item.getCell(0) as ActivityRenHuangJiSiRender).btn_commit)[1]).toEqual([
        '每日22后不可提交！',
    ]);
    gd.serv.curZeroTime += EVENING;
});
