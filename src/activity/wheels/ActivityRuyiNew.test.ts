/*
 * Feeds the page server messages by number, so the order of the `receive` calls is the scenario:
 * counts and records first, then the result. The labels must not change until the dial has run its
 * course.
 */
import { expect, it } from 'vitest';
import { receive } from '#main/gallery';
import { Long } from '#net/messages/Long';
import { watchScene } from '../../../tests/harness/scene';
import { SCENE_ACTIVITY as activityId } from '../testGoals';
import { shownPage } from '../testPage';
import type { ActivityRuyiNew } from './ActivityRuyiNew';

const scene = await watchScene('Draws');

it('tells what was won once the wheel has stopped, whatever the server says first', async () => {
    await scene.show('pick');
    const page = shownPage<ActivityRuyiNew>();
    const before = [page.txt_desc.text, page.txt_taken.text];
    const beans = [{ time: Long.Zero, name: '张翼德', cfgId: 107 }];
    receive(4229, { activityId, useCount: 2, bean: [{ key: 1, value: 2 }], beans });
    receive(4230, { activityId, cfgId: 107 });
    scene.frame();
    expect([page.txt_desc.text, page.txt_taken.text]).toEqual(before);
    // Long enough for the spin to end; message 4231 then stands for the records that `stopped`
    // asks for.
    scene.frame(3000);
    scene.frame();
    receive(4231, { activityId, beans });
    scene.frame();
    expect([page.txt_desc.text.includes('张翼德'), page.txt_taken.text]).toEqual([true, '已抽次数：2']);
});
