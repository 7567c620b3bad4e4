import { CallBack3 } from '#core/CallBack3';
import { cm } from '#core/cm';
import type { TaskInfo } from '#core/contracts/types';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { late, uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { getCol } from '#core/text/getCol';
import { UIData } from '#core/UIData';
import { skinned } from '#kit/skins/skinned';
import type { TextRun } from '#platform/text/TextRun';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { goalText } from '../model/goalText';
import { npcOfTask } from '../model/npcOfTask';
import { isTooHard } from '../model/TaskTravel';
import { TaskState, TaskType } from '../model/taskTypes';
import { MainTaskRadio } from '../window/MainTaskRadio';
import { checkDifferentMap } from './checkDifferentMap';
import { TaskViewItemRender } from './TaskViewItemRender';

/** A line of the tracker that is no task: the bounties. */
interface OtherTask {
    type: number;
    /** The bounty's type. */
    data: number;
}
export type TrackerEntry = TaskInfo | OtherTask;

export const isTask = (entry: TrackerEntry | null): entry is TaskInfo => entry !== null && 'goalDataList' in entry;

const ELSEWHERE = 110;
/** Ms until a followed task can be tapped again. */
const LOCK = 1000;
/** Text styles. */
const [DONE, OPEN, NAME, PLAIN] = [28, 29, 2, 31];

/** Task type -> what stands before its name. */
const MARKS: Readonly<Record<number, string>> = {
    [TaskType.Main]: '[主线]',
    [TaskType.ChuMo]: '[除魔]',
    [TaskType.RandomBoss]: '[师门]',
    [TaskType.BOSSTASK]: '[首领]',
    [TaskType.MainUiTask]: '[逐鹿]',
};

/** A task of the tracker; a tap goes on with it. */
export class MobileTaskViewItem extends skinned(ItemRendererBase<TrackerEntry>, 'MobileTaskViewItemSkin') {
    /** False while the last tap still sets off. */
    canfly = true;
    arrayc1: (readonly TextRun[])[] = [];

    protected override toInitUIInfo(): void {
        this.event_list.itemRenderer = TaskViewItemRender;
        this.touchEnabled = this.handCursor = true;
        this.onTap(() => this.changeTaskPos());
        this.on('press', () => this.showPressed(true));
        for (const end of ['release', 'releaseOutside', 'rollOut'] as const)
            this.on(end, () => this.showPressed(false));
    }

    protected override toInitDataBase(): void {
        const { data } = this;
        if (isTask(data)) this.setTaskInfo(data);
        else if (data) this.setOtherTaskInfo();
        this.event_list.items = this.arrayc1;
    }

    changeTaskPos(): void {
        const { data: entry } = this;
        const { task } = gd;
        task.stopAutoTask = false;
        if (!this.canfly || !entry) return;
        if (!isTask(entry)) {
            if (entry.type === TaskType.xuanshang)
                uim.show(UIType.MainTaskPop, new UIData(undefined, MainTaskRadio.XuanShang));
            return;
        }
        const row = cm.task[entry.id];
        if (entry.state === TaskState.Accepted && row?.showboss)
            uim.showOrHide(UIType.TaskBossTipCtrl, new UIData(entry));
        if (checkDifferentMap(entry)) {
            if (entry.type === TaskType.Main || !task.h5TaskTouchbol) task.transForTask(entry, true);
            else late.AlertDialog.showAlertById(ELSEWHERE, new CallBack3(answer => this.enterCallBacks(answer, entry)));
            task.isAutoTransfer = false;
        } else {
            this.canfly = false;
            this.later(LOCK, () => {
                this.canfly = true;
            });
            task.transForTask(entry, true);
        }
    }

    /** The player was asked whether to go to another map. */
    private enterCallBacks(answer: number, entry: TaskInfo): void {
        if (answer === late.AlertDialog.AGREE_SELECT) gd.task.h5TaskTouchbol = false;
        if (late.AlertDialog.isAgreed(answer)) gd.task.transForTask(entry, true);
    }

    private setTaskInfo(entry: TaskInfo): void {
        const { id, type, state, goalDataList } = entry;
        this.txt_title.label.runs = [
            { text: MARKS[type] ?? Lang.get('[日常]'), color: getCol(DONE) },
            { text: cm.task[id]?.name ?? '', color: getCol(NAME) },
        ];
        const npc = npcOfTask(entry);
        const person = { text: npc?.name ?? '', color: getCol(DONE), underline: true };
        if (isTooHard(entry)) this.arrayc1 = [Html.toEle(Logic.getDiscontentCondition(cm.task[id]?.condition))];
        else if (state === TaskState.NotAccepted && npc) this.arrayc1 = [[{ text: Lang.get('接取 ') }, person]];
        else if (state === TaskState.Finish && !npc)
            this.arrayc1 = [[{ text: Lang.get('领取奖励'), color: getCol(DONE) }]];
        else if (state === TaskState.Finish || !goalDataList.length)
            this.arrayc1 = npc ? [[{ text: Lang.get('回复 ') }, person]] : [];
        else this.arrayc1 = goalDataList.flatMap(goal => goalLine(goal));
    }

    private setOtherTaskInfo(): void {
        const type = (this.data as OtherTask).data;
        const row = cm.xuanShang[type];
        this.arrayc1 = [];
        if (!row) return;
        const kills = gd.xuanShang.allTypeData[type]?.killInfoList ?? [];
        const killed = kills.filter(kill => kill === 1).length;
        this.txt_title.label.runs = [
            { text: '[红包]', color: getCol(DONE) },
            { text: `${row.typeName}${killed}/${kills.length}`, color: getCol(OPEN) },
        ];
        const next = kills.findIndex(kill => kill !== 1);
        const [id = 0, count = 0] = (row.monsterId.split('&')[next] ?? '').split('|')[0]?.split('#').map(Number) ?? [];
        const text =
            next < 0 ? Lang.get('领取奖励') : Lang.get('击败{0}x{1}', cm.getMonsterConfig(id)?.name ?? '', count);
        this.arrayc1 = [[{ text, color: getCol(PLAIN) }]];
    }

    private showPressed(isPressed: boolean): void {
        this.bg.source = isPressed ? 'row_on' : 'row';
    }
}

/** Green once it is reached. */
function goalLine({ goalId, curCount }: TaskInfo['goalDataList'][number]): [readonly TextRun[]] | [] {
    const row = cm.goals[goalId];
    if (!row) return [];
    const [caption, text] = goalText(row, curCount);
    return [[{ text: caption + text || row.goInfo, color: getCol(curCount >= row.count ? DONE : PLAIN) }]];
}
