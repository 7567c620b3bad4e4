import { cm } from '#core/cm';
import { FilterUtil } from '#core/FilterUtil';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { readCost, readNumbers } from '#core/text/lists';
import { UIData } from '#core/UIData';
import { skinned } from '#kit/skins/skinned';
import { ZhouchangModel } from '#net/messages/groups/ZhouchangModel';
import { leaveWindow } from '#ui/travelFrom';
import { UIBase } from '#ui/UIBase';
import { linkOf } from '../model/TaskTravel';
import type { WeekTaskBoxCell } from './WeekTaskBoxCell';
import { WeekTaskCell } from './WeekTaskCell';
import { type WeekLineEntry, WeekState, type WeekTaskEntry } from './WeekTaskData';

/** The box for the whole board. */
const LAST_BOX = 9;
const RULES = 2870;

/** The board of weekly tasks with its boxes, and what the chosen one asks for and gives. */
export class WeekTaskView extends skinned(UIBase, 'WeekTaskSkin') {
    /** The board's place of the chosen task or box. */
    private chosen = 0;
    private entries: (WeekTaskEntry | WeekLineEntry)[] = [];

    override myCreated(): void {
        super.myCreated();
        this.list_task.itemRenderer = WeekTaskCell;
        this.list_task.onItemTap(task => this.choose(task as WeekTaskEntry));
        for (const box of this.boxes) this.addAutoEventListener(() => box.data && this.choose(box.data), box);
        this.addAutoEventListener(this.claim, this.btn_get);
        this.addAutoEventListener(this.go, this.btn_no);
        this.btn_no.filters = [FilterUtil.FILTER_GRAY];
        const help = (): void => uim.showOrHide(UIType.HelpDescPop, new UIData(RULES));
        this.addAutoEventListener(help, this.btn_lang);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.weektask);
        ZhouchangModel.ins().send1(); // answered by 288003
        this.chosen = 0;
        this.showBoard();
    }

    override update(id: number): void {
        if (id === Notif.weeklyBoardChanged) this.redraw(this.showBoard);
    }

    private get boxes(): WeekTaskBoxCell[] {
        const { cl_1, cl_2, cl_3, cl_4, cl_5, cl_6, cl_7, cl_8, cl_9 } = this;
        return [cl_1, cl_2, cl_3, cl_4, cl_5, cl_6, cl_7, cl_8, cl_9];
    }

    private get current(): WeekTaskEntry | WeekLineEntry | undefined {
        return this.entries.find(({ config }) => config.position === this.chosen);
    }

    private choose({ config }: WeekTaskEntry | WeekLineEntry): void {
        this.chosen = config.position;
        this.showBoard();
    }

    /** A chosen box marks the tasks of its line; the last one marks all boxes. */
    private showBoard(): void {
        const { weektask } = gd;
        const tasks = weektask.getTaskCfgs();
        const lines = weektask.getTaskTypeList();
        this.entries = [...tasks, ...lines];
        if (!this.current) this.chosen = tasks[0]?.config.position ?? 0;
        const line = lines.find(({ config }) => config.position === this.chosen);
        const isLast = line !== undefined && lines.indexOf(line) === LAST_BOX - 1;
        const marked = line && !isLast ? readNumbers(line.config.goals) : [];
        for (const entry of this.entries) entry.choose = entry.config.position === this.chosen;
        for (const task of tasks) if (marked.includes(task.config.position)) task.choose = true;
        for (const box of lines) if (isLast) box.choose = true;
        this.list_task.items = tasks;
        this.boxes.forEach((box, at) => {
            box.data = lines[at] ?? null;
        });
        this.showChosen();
    }

    private showChosen(): void {
        const entry = this.current;
        this.grp_chosen.visible = entry !== undefined;
        if (!entry) return;
        const { caption, target, state, progress } = 'index' in entry ? aboutLine(entry) : aboutTask(entry);
        const { link, rewards } = entry.config;
        this.txt_info.text = `${caption}:${Html.numToWan3(progress)}/${Html.numToWan3(target)}`;
        this.list_reward.items = readCost(rewards).map(({ id, count }) =>
            GridFactory.createItemGridVo(id, null, count),
        );
        this.btn_get.visible = this.img_hint.visible = state === WeekState.claimable;
        this.btn_no.visible = state === WeekState.open;
        this.btn_no.label = Lang.get(link ? '立即前往' : '未完成');
        this.img_ylq.visible = state === WeekState.claimed;
    }

    private claim(): void {
        const { config } = this.current ?? {};
        if (config) ZhouchangModel.ins().send2(config.type, config.id);
    }

    private go(): void {
        const { config } = this.current ?? {};
        if (!config?.link) return;
        leaveWindow(this);
        Logic.checkLinkOpen2(linkOf(config));
    }
}

interface About {
    caption: string;
    target: number;
    state: number;
    progress: number;
}

function aboutTask({ config }: WeekTaskEntry): About {
    const { goInfo = '', count = 0 } = cm.goals[config.goals] ?? {};
    const { progress = 0 } = gd.weektask.getTaskInfo(config.id) ?? {};
    return { caption: goInfo, target: count, state: gd.weektask.checkOneTaskState(config), progress };
}

const aboutLine = ({ config: { id, description, goals } }: WeekLineEntry): About => ({
    caption: description,
    target: readNumbers(goals).length,
    state: gd.weektask.checkLineTask(id),
    progress: gd.weektask.getLingNum(id),
});
