import { expect, it, vi } from 'vitest';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Logic } from '#core/Logic';
import { row } from '#core/tables/Row';
import { loadScene } from '#kit/gallery/scenes';
import { showScene } from '#kit/gallery/showScene';
import { openScreen } from '../../../tests/harness/screen';
import { TaskState } from '../model/taskTypes';
import { MobileNewTaskAlert } from './MobileNewTaskAlert';

const [VALLEY, MATERIALS] = [20, 14];
const VALLEY_BOSS = 401;
const screen = await openScreen();
const place = await showScene(await loadScene('TaskWindows'), 'boss');

it('follows counts of which nobody brings news', () => {
    let left = 5;
    gd.boss.getYsValleyCount = () => left;
    gd.boss.dupCountData = {};
    cm.taskguide = {
        1: row('taskguide', { index: 1, type: VALLEY, title: '秘境' }),
        2: row('taskguide', { index: 2, type: MATERIALS, title: '材料', disappear: 1 }),
    };
    const tracker = place.addChild(new MobileNewTaskAlert());
    tracker.show();
    const shown = (): string[] => {
        screen.frame(2000);
        screen.frame();
        return Object.values(tracker.taskRender1Dic).map(({ txt_desc }) => txt_desc.text.trim());
    };
    expect(shown()).toEqual(['5次']);
    left = 4;
    gd.boss.dupCountData = { 28001: 2 };
    expect(shown()).toEqual(['2次', '4次']);
    left = 3;
    expect(shown()).toEqual(['2次', '3次']);
    tracker.preDis();
    cm.taskguide = {};
});

it('leads to what a guide speaks of', () => {
    const [boss] = Object.values(cm.bossTiaoZhan).filter(({ deliver }) => cm.deliver[Number(deliver)]);
    if (!boss) return expect.fail('There is no way to any boss');
    cm.taskguide = { 1: row('taskguide', { index: 1, type: VALLEY, title: '秘境' }) };
    cm.bossTiaoZhan = { ...cm.bossTiaoZhan, [VALLEY_BOSS]: boss };
    const tracker = place.addChild(new MobileNewTaskAlert());
    tracker.show();
    screen.frame();
    const chosen = vi.spyOn(Logic, 'deliverToFindNpc').mockReturnValue(true);
    const { x, y } = tracker.taskRender1Dic[VALLEY]?.toStage(90, 30) ?? { x: 0, y: 0 };
    screen.tap(x, y);
    expect(chosen.mock.calls).toEqual([[Number(boss.deliver), true]]);
    chosen.mockRestore();
    tracker.preDis();
    cm.taskguide = {};
});

const [HUNT, PATROL, GATHERING, FIRST_DAY] = [5532, 5531, 52101, 54101];
it.each([
    { what: 'a task that leads somewhere', id: HUNT, listed: [true, true, false] },
    { what: 'a task that leads nowhere', id: PATROL, listed: [false, true, false] },
    { what: 'a task of the gathering, which has a page', id: GATHERING, listed: [false, false, false] },
    { what: 'a goal of the first days, which has a page', id: FIRST_DAY, listed: [false, false, false] },
])('lists $what: accepted, finished and rewarded: $listed', ({ id, listed }) => {
    const tracker = place.addChild(new MobileNewTaskAlert());
    tracker.show();
    const isListedIn = (state: number): boolean => {
        gd.task.UpdateTaskProcess({ taskId: id, state, goalDataList: [{ goalId: id, curCount: 20 }] });
        screen.frame();
        return tracker.taskRenderDic[cm.task[id]?.type ?? 0] !== undefined;
    };
    expect([TaskState.Accepted, TaskState.Finish, TaskState.Committed].map(isListedIn)).toEqual(listed);
    tracker.preDis();
});
