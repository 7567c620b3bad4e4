/*
 * Runs the demon task window on its gallery scene and checks the rows behind the list, the
 * requests its buttons send and how a line moves on to its next task. Later steps build on the
 * table and progress left by earlier ones, so their order matters.
 */
import { expect, it } from 'vitest';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { loadScene } from '#kit/gallery/scenes';
import { showScene } from '#kit/gallery/showScene';
import { decodeRequest, isRequest } from '#net/messages/catalogue';
import { wire } from '#net/messages/wire';
import { openScreen } from '../../../tests/harness/screen';
import type { TianMoTaskDialog } from './TianMoTaskDialog';
import type { DemonTask, TianMoTaskRender } from './TianMoTaskRender';

it('shows how far each line of demon tasks has come, and claims what is done', async () => {
    const screen = await openScreen();
    const place = await showScene(await loadScene('TianMoTaskDialog'), 'one of each state');
    const view = uim.getUI(UIType.TianMoTaskDialog) as TianMoTaskDialog;
    // Reads the list's data and not the drawn labels, reduced to id, count and state.
    const lines = (): unknown[] =>
        (view.list_task.items.source as DemonTask[]).map(({ cfg, count, state }) => [cfg.id, count, state]);
    expect(lines()).toEqual([
        [1, '10/10', 2],
        [2, '4/10', 1],
        [3, '10/10', 3],
        [4, '0/10', 1],
    ]);
    const sent: unknown[][] = [];
    // Replaces the sender, so that requests are recorded in decoded form instead of going out.
    wire.send = (id, bytes) => void (isRequest(id) && sent.push([id, ...(decodeRequest(id, bytes) as unknown[])]));
    for (const at of [0, 1]) {
        screen.frame();
        const { x, y } = (view.list_task.getCell(at) as TianMoTaskRender).btn_get.toStage(30, 20);
        screen.tap(x, y);
    }
    // The done first task sends its claim with id 1 and then asks for news; the tap on the open
    // second task sends nothing.
    expect(sent).toEqual([[251003, 1], [251001]]);
    const next = cm.tianmoTask[1];
    // Task 1 now leads to task 5, which ends the line. Both share a type, so they still fill one
    // place in the list.
    if (next) Object.assign(cm.tianmoTask, { 1: { ...next, next: 5 }, 5: { ...next, id: 5, next: 5, rate: 20 } });
    // Task 1 is taken and task 5 stands at 1 of 20, so the line moves on to task 5.
    gd.tianmo.tianMoTaskInfo = { taskInfo: [{ key: 5, value: 1 }], reward: [1] };
    gd.tianmo.sendNotif(Notif.demonTasksChanged);
    screen.frame();
    expect(lines()[0]).toEqual([5, '1/20', 1]);
    // Once the last task is taken the line shows it in full, 20/20, even without a progress entry.
    gd.tianmo.tianMoTaskInfo = { taskInfo: [], reward: [1, 5] };
    gd.tianmo.sendNotif(Notif.demonTasksChanged);
    screen.frame();
    expect(lines()[0]).toEqual([5, '20/20', 3]);
    place.dispose();
});
