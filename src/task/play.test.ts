import { expect, it } from 'vitest';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import type { Control } from '#kit/Control';
import { playGame } from '../../tests/harness/game';
import { TaskState, TaskType } from './model/taskTypes';
import { TaskPanelCtrl } from './panel/TaskPanelCtrl';
import { MobileNewTaskAlert } from './tracker/MobileNewTaskAlert';

/** The tracker's place in the panel at the left edge. */
const tracker = (): MobileNewTaskAlert => {
    const list = Reflect.get(uim.getUI(UIType.H5RightActiveCtrl) ?? {}, 'taskpanel');
    if (!(list instanceof MobileNewTaskAlert)) throw new Error('The tracker does not show');
    return list;
};

const game = await playGame({ hasTasks: true });
const talk = (): TaskPanelCtrl | null => {
    const panel = uim.getUI(UIType.TaskPanelCtrl);
    return panel instanceof TaskPanelCtrl ? panel : null;
};

it('goes on with a trip that was cut short', () => {
    game.until(() => gd.arpgInst.findNPCid > 0 && game.own.isMove);
    game.own.pathArr = null;
    game.until(() => !game.own.isMove);
    game.play(500);
    expect(talk()).toBeNull();
    game.until(() => talk() !== null);
});

it('leads a new player through the first tasks by taps on the tracker', () => {
    const tap = (control: Control | undefined): void => {
        if (!control) throw new Error('There is nothing to tap');
        const { x, y } = control.toStage(control.width / 2, control.height / 2);
        game.screen.tap(x, y);
    };
    /** One tap, the trip, and the button of whoever waits at its end. */
    const follow = (): void => {
        const { id = 0, state = 0 } = gd.task.currentMainTask ?? {};
        if (!talk()) tap(tracker().taskRenderDic[TaskType.Main]);
        game.until(() => talk() !== null || gd.task.currentMainTask?.state !== state, 120_000);
        if (gd.task.currentMainTask?.state !== state) return; // it was done on the way, as a fight is
        tap(talk()?.btn_do);
        game.until(() => gd.task.currentMainTask?.id !== id || gd.task.currentMainTask.state !== state);
    };
    game.sent.splice(0);
    while (gd.task.currentMainTask?.id !== 5) follow();
    const asked = (message: number): unknown[] => game.sent.filter(([id]) => id === message).map(([, task]) => task);
    expect({ accepted: asked(102008), handedIn: asked(102002) }).toEqual({
        accepted: [1, 2, 3, 4],
        handedIn: [1, 2, 3, 4],
    });
    expect(game.role.role.map).toBe(103);

    game.until(() => gd.task.currentMainTask?.state === TaskState.Accepted); // the talk goes on by itself
    expect(talk()).toBeNull();
});

it('shows why the server refuses a task, until the player is ready for it', () => {
    game.role.role.tasks[TaskType.Main] = { id: 13, state: TaskState.NotAccepted, counts: {} };
    game.server.tasks.show(game.role);
    game.until(() => gd.task.currentMainTask?.id === 13);
    gd.task.gotask(gd.task.currentMainTask);
    game.until(() => talk() !== null, 60_000);
    const panel = talk();
    game.until(() => panel?.txt_refused.visible === true);
    expect(panel?.txt_refused.text).toMatch(/^达到\d+级后才能接取该任务$/);
    game.play(10_000);
    expect([talk() === panel, panel?.btn_do.label, panel?.btn_do.enabled]).toEqual([true, '接取任务', true]);
});
