import { expect, it } from 'vitest';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import type { Control } from '#kit/Control';
import type { Group } from '#kit/Group';
import { loadScene } from '#kit/gallery/scenes';
import { showScene } from '#kit/gallery/showScene';
import { receive } from '#main/gallery';
import { decodeRequest, isRequest } from '#net/messages/catalogue';
import { wire } from '#net/messages/wire';
import { AlertDialog } from '#ui/alerts/AlertDialog';
import { AlertDlgManager } from '#ui/alerts/AlertDlgManager';
import type { PopCommon } from '#ui/PopCommon';
import { AudioManager } from '#ui/sound/AudioManager';
import { openScreen } from '../../../tests/harness/screen';
import { TaskState } from '../model/taskTypes';
import type { BossTaskItem } from './BossTaskItem';
import type { BossTaskView } from './BossTaskView';
import type { ShiMenTaskPanel } from './ShiMenTaskPanel';

const screen = await openScreen();
const sent: unknown[][] = [];
let place: Group | null = null;

async function open<P>(scene: string, state: string, uiType: number): Promise<P> {
    place?.dispose();
    AudioManager.Instance.isSoundMute = true;
    place = await showScene(await loadScene(scene), state);
    wire.send = (id, bytes) => void (isRequest(id) && sent.push([id, ...(decodeRequest(id, bytes) as unknown[])]));
    screen.frame(400); // nobody taps sooner in a window that has just opened
    sent.length = 0;
    return (uim.getUI(uiType) as PopCommon).page as P;
}

function tap(control: Control): void {
    const { x, y } = control.toStage(control.width / 2, control.height / 2);
    screen.tap(x, y);
    screen.frame();
}

/** The player answers the open question. */
const answer = (ticked: boolean, agreed: boolean): void => {
    const [alert] = AlertDlgManager.ins.all;
    if (!(alert instanceof AlertDialog)) throw new Error('Nothing was asked');
    if (ticked) tap(alert.checkbox);
    tap(agreed ? alert.btn_agree : alert.btn_cancel);
};

it('asks before tasks with up to two stars, until the player has ticked the box', async () => {
    const page = await open<BossTaskView>('BossTaskPop', 'offers', UIType.BossTaskPop);
    const accept = (at: number): void => {
        screen.frame(400); // a calm tap
        tap((page.list.cells[at] as BossTaskItem).btn_lqrw);
    };
    accept(2);
    expect(sent.splice(0)).toEqual([[102008, 6023]]);
    accept(1);
    answer(false, true);
    expect(sent.splice(0)).toEqual([[102008, 6012]]);
    accept(0);
    answer(true, false);
    expect([sent.splice(0), gd.task.bosstaskShowAlert]).toEqual([[], false]);
    accept(0);
    expect(sent).toEqual([[102008, 6001]]);
});

it('accepts a task by two quick taps, and has it done at once only by a later one', async () => {
    const page = await open<BossTaskView>('BossTaskPop', 'one offer', UIType.BossTaskPop);
    const [cell] = page.list.cells as BossTaskItem[];
    gd.task.bosstaskShowAlert = false;
    const tapThere = (): unknown[][] => {
        if (cell) tap(cell.btn_lqrw);
        return sent.splice(0);
    };
    expect(tapThere()).toEqual([[102008, 6001]]);
    receive(102001, { taskId: 6001, state: TaskState.Accepted, goalDataList: [] });
    screen.frame(150);
    expect(tapThere()).toEqual([]);
    screen.frame(400);
    expect(tapThere()).toEqual([[102011, 6001]]);
});

it.each([
    { state: 'offers', button: '免费刷新(2)', count: '今日已完成次数：0/10', asks: false },
    { state: 'under way', button: '一键刷新', count: '今日已完成次数：7/10', asks: true },
    { state: 'nothing left', button: '一键刷新', count: '今日已完成次数：10/10', asks: false },
])('refreshes with "$button", and asks first: $asks', async ({ state, button, count, asks }) => {
    const page = await open<BossTaskView>('BossTaskPop', state, UIType.BossTaskPop);
    expect([page.btn_refresh.label, page.txt_count.text]).toEqual([button, count]);
    tap(page.btn_refresh);
    if (asks) {
        expect(sent).toEqual([]);
        answer(false, true);
    }
    expect(sent).toEqual([[102010, 1, 6]]);
});

it.each([
    { free: 1, what: 'the last free ones' },
    { free: 0, what: 'those that cost something' },
])('deals other tasks once for two quick taps, also before the answer: $what', async ({ free }) => {
    const { btn_refresh } = await open<BossTaskView>('BossTaskPop', 'offers', UIType.BossTaskPop);
    gd.task.leftFreeCount = free;
    const tapAfter = (ms: number): number => {
        screen.frame(ms);
        tap(btn_refresh);
        return sent.splice(0).length;
    };
    expect([0, 30, 150, 400].map(tapAfter)).toEqual([1, 0, 0, 1]);
});

it('claims the reward of a sect task as often as its row says', async () => {
    const page = await open<ShiMenTaskPanel>('ShiMenTaskPop', 'reward waits', UIType.ShiMenTaskPop);
    expect(page.btn_tenGet.label).toBe('3倍领取');
    tap(page.btn_tenGet);
    tap(page.btn_get);
    expect(sent).toEqual([
        [102002, 3005, 3],
        [102002, 3005, 1],
    ]);
});

it('offers the reward of a boss who falls while the window is open', async () => {
    const page = await open<BossTaskView>('BossTaskPop', 'under way', UIType.BossTaskPop);
    const cell = (): BossTaskItem => page.list.cells[0] as BossTaskItem;
    expect([cell().txt_count.text, cell().btn_lqjl.visible]).toEqual(['任务数量：0/1', false]);
    receive(102001, { taskId: 6001, state: TaskState.Finish, goalDataList: [] });
    screen.frame();
    expect([cell().txt_count.text, cell().btn_lqjl.visible]).toEqual(['任务数量：1/1', true]);
});

it.each([
    ['BossTaskPop', 'offers', UIType.BossTaskPop, 6],
    ['ShiMenTaskPop', 'reward waits', UIType.ShiMenTaskPop, 3],
])('asks for the new day’s tasks while %s is open', async (scene, state, uiType, type) => {
    await open(scene, state, uiType);
    gd.serv.sendNotif(Notif.serverDayChanged);
    expect(sent).toEqual([[102006, type]]);
});
