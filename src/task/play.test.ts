import { expect, it } from 'vitest';
import type { UIBase } from '#core/contracts/types';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import type { Control } from '#kit/Control';
import type { List } from '#kit/lists/List';
import { clock } from '#platform/clock';
import { stage } from '#platform/stage';
import { AlertDlgManager } from '#ui/alerts/AlertDlgManager';
import { steer } from '#world/ai/steer';
import { equipmentId } from '../../content/tables/items/equipment';
import { ITEM } from '../../content/tables/items/ids';
import { REASON } from '../../practice/game/role/Bag';
import { playGame } from '../../tests/harness/game';
import { TaskState, TaskType } from './model/taskTypes';
import { TaskPanelCtrl } from './panel/TaskPanelCtrl';
import { MobileNewTaskAlert } from './tracker/MobileNewTaskAlert';

const HOUR = 3_600_000;
/** Seconds for which a newcomer waits to see whether it goes on by itself. */
const PATIENCE = 7;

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

it('jumps to the NPC that the player walks to', () => {
    gd.task.gotask(gd.task.currentMainTask);
    game.until(() => gd.task.isIngTaskGo && game.own.isMove);
    gd.task.jumpToNpc();
    expect(game.until(() => talk() !== null, 3000)).toBeLessThan(3000);
});

it('ends a talk once the player steers away from it', () => {
    game.until(() => talk() !== null);
    steer(6);
    game.until(() => talk() === null, 3000);
    steer(-1);
});

it('never speaks over a window that the player reads', () => {
    uim.show(UIType.RolePop);
    gd.task.gotask(gd.task.currentMainTask);
    game.until(() => talk() !== null);
    const [speaks, reads] = [talk(), uim.getUI(UIType.RolePop)].map(view => view?.parent?.view);
    const layers = reads?.parent?.children ?? [];
    expect(layers.indexOf(speaks as never)).toBeLessThan(layers.indexOf(reads as never));
    const { id, state } = { ...gd.task.currentMainTask };
    game.play(PATIENCE * 1000);
    expect(gd.task.currentMainTask).toMatchObject({ id, state }); // it waits to be read
    uim.hide(UIType.RolePop);
});

/** Lets time pass without drawing. */
function pass(ms: number): void {
    stage.root.visible = false;
    game.play(ms, 50);
    stage.root.visible = true;
}

function tap(control: Control | undefined | null, times = 1): void {
    if (!control) throw new Error('There is nothing to tap');
    game.screen.frame();
    const { x, y } = control.toStage(Math.min(60, control.width / 2), control.height / 2);
    for (let i = 0; i < times; i++) game.screen.tap(x, y);
}

const cellsOf = (window: UIBase | undefined, list: string): readonly Control[] =>
    (window?.getChildByName(list) as List | null | undefined)?.children ?? [];

/** Makes room in the bag. */
function sellLoot(): void {
    const { bag, role } = game.role;
    for (const { itemId, count } of role.bag.slice(0, 5)) bag.pay(itemId, count);
    game.server.bagChanged(game.role, REASON.plain);
}

/** What a newcomer does with what is on the screen; mostly nothing, since the tasks go on by themselves. */
function doWhatIsOffered(): void {
    const [alert] = AlertDlgManager.ins.all;
    const recycling = uim.getUI(UIType.RecyclePop);
    const bag = uim.getUI(UIType.BagPop);
    if (alert) tap(alert.btn_agree);
    else if (recycling) {
        const isOpen = (group: Control): boolean => !Reflect.get(group, 'data')[1];
        const isMarked = Object.keys(gd.bag.recycleLids).length > 0;
        const group = isMarked ? null : cellsOf(recycling, 'itemList').find(isOpen);
        tap(group ?? recycling.getChildByName('btn_oneKey'));
    } else if (bag) {
        const isFood = (cell: Control): boolean => Reflect.get(cell, 'data')?.itemId === ITEM.rations;
        tap(cellsOf(bag, 'itemContainer').find(isFood), 2);
    } else if (talk()) tap(talk()?.btn_do);
    else if (uim.getUI(UIType.H5RightActiveCtrl)) tap(tracker().taskRenderDic[TaskType.Main]);
}

it('leads a newcomer through the main line to its end', () => {
    game.sent.splice(0);
    const handedIn = new Set<unknown>();
    const begin = clock.now;
    let [before, still] = ['', 0];
    while (gd.task.currentMainTask && clock.now - begin < HOUR) {
        pass(1000);
        const { currentMainTask, dailyTaskDic } = gd.task;
        const now = JSON.stringify([currentMainTask, dailyTaskDic, game.own.gridX, game.own.gridY]);
        still = now === before ? still + 1 : 0;
        before = now;
        if (still > PATIENCE && game.role.hp > 0) doWhatIsOffered();
        const isTraining = currentMainTask?.state === TaskState.NotAccepted && gd.arpgInst.autoFightType === 1;
        if (isTraining) game.server.growth.gain(game.role, 200); // it would take half an hour
        if (talk()?.txt_refused.visible) sellLoot();
        if (game.role.hp > 0) game.role.hp = game.role.maxHp; // nor has it brought the potions and the gear
        for (const [id, task] of game.sent.splice(0)) if (id === 102002 && Number(task) < 200_000) handedIn.add(task);
    }
    expect([...handedIn]).toEqual([1, 2, 3, 4, 5, 7, 8, 9, 12, 13, 14, 15, 17, 19, 20, 21]);
    expect(gd.task.currentMainTask).toBeNull();
    game.play(500);
    expect(gd.task.ingTaskid?.type).toBe(TaskType.MainUiTask); // the chapters lead on
});

it('shows why the server refuses a reward, and takes it as soon as there is room', () => {
    const { bag, role } = game.role;
    const spare = equipmentId(4, 0, 1);
    sellLoot();
    while (bag.takes([{ itemId: spare, count: 1 }], true)) bag.give(spare, 1, true);
    game.server.bagChanged(game.role, REASON.plain);
    role.tasks[TaskType.Main] = { id: 14, state: TaskState.Finish, counts: { 1401: 12 } };
    game.server.tasks.show(game.role);
    game.until(() => gd.task.currentMainTask?.id === 14);
    gd.task.gotask(gd.task.currentMainTask);
    game.until(() => talk()?.txt_refused.visible === true, 60_000);
    const panel = talk();
    expect(panel?.txt_refused.text).toBe('背包空间不足');
    game.play(10_000);
    expect([talk() === panel, panel?.btn_do.label, panel?.btn_do.enabled]).toEqual([true, '领取奖励', true]);
    for (const thing of role.bag.slice(-3)) bag.remove(thing);
    game.server.bagChanged(game.role, REASON.plain);
    game.until(() => gd.task.currentMainTask?.id === 15);
});

it('shows the boss that a task asks for', () => {
    game.role.role.tasks[TaskType.Main] = { id: 15, state: TaskState.Accepted, counts: {} };
    game.server.tasks.show(game.role);
    game.until(() => gd.task.currentMainTask?.id === 15);
    game.travel(103, 36, 46);
    game.play(2000);
    tap(tracker().taskRenderDic[TaskType.Main]);
    game.play(1000);
    expect(uim.getUI(UIType.TaskBossTipCtrl)?.getChildByName('txt_name')).toMatchObject({ text: '黄巾渠帅·程远志' });
    tap(tracker().taskRenderDic[TaskType.Main]);
    expect(uim.getUI(UIType.TaskBossTipCtrl)).toBeUndefined();
});
