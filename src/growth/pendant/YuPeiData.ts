/*
 * Keeps the pendant's level, the day's points, the tasks and the boxes already taken, as the
 * server reports them. The init and update methods store an answer and then notify, so listeners
 * already find the new state. The check methods derive everything else on demand: a box's state
 * comes from points and receivedArr, and the hints build on that state, the opening of the tab and
 * the costs held.
 */
import { cm } from '#core/cm';
import type { In } from '#core/contracts/messages';
import type { YuPeiContract } from '#core/contracts/YuPeiContract';
import { DataBase } from '#core/DataBase';
import type { Dict } from '#core/Dict';
import { gd } from '#core/gd';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import type { Row } from '#core/tables/Row';
import { OfficialModel } from '#net/messages/groups/OfficialModel';
import { isCostHeld } from '../shared/heldCost';

type Task = NonNullable<In<56001>['dailyTaskInfoList'][number]>;

/** The tab of the welfare hall. */
const TAB = 1;
export const BoxState = { closed: 0, ready: 1, taken: 2 } as const;
/** Other boxes never call the player. */
const CALLS = 1;

/** The jade pendant, and the daily tasks and boxes around it. */
export class YuPeiData extends DataBase implements YuPeiContract {
    /**
     * Key into yupeiDic; it stays 0 until updateCfg is called.
     */
    cfgId = 0;
    dailyPoint = 0;
    readonly dailydic: Dict<Task> = {};
    receivedArr: number[] = [];

    override sendLoginReq(): void {
        OfficialModel.ins().send7();
    }

    initData({ dailyPoint, dailyTaskInfoList, dailyRewardDrawList }: In<56001>): void {
        this.dailyPoint = dailyPoint;
        // Tasks are merged by id, so an entry that the message does not name remains, whereas the
        // list of taken boxes is replaced as a whole.
        for (const task of dailyTaskInfoList) if (task) this.dailydic[task.id] = task;
        this.receivedArr = dailyRewardDrawList;
        this.sendNotif(Notif.pendantTasksArrived);
    }

    updateReceived({ rewardDrawList }: In<56003>): void {
        this.receivedArr = rewardDrawList;
        this.sendNotif(Notif.pendantBoxesClaimed);
    }

    updateCfg(value: number): void {
        this.cfgId = value;
        this.sendNotif(Notif.pendantLevelChanged);
    }

    /** Offers to finish a task at once. */
    setQuick(taskId: number): void {
        this.sendNotif(Notif.pendantQuickFinish, taskId);
    }

    getNowLvCfg(): Row<'yupeiDic'> | undefined {
        return cm.yupeiDic[this.cfgId];
    }

    checkReceived(id: number): boolean {
        return this.receivedArr.includes(id);
    }

    /**
     * Points are checked first, and exactly needPoints is enough: at 40 needed, 39 gives closed
     * and 40 gives ready or taken. An unknown id counts as closed.
     */
    checkRewardById(id: number): number {
        const box = cm.dailyReward[id];
        if (!box || this.dailyPoint < box.needPoints) return BoxState.closed;
        return this.checkReceived(id) ? BoxState.taken : BoxState.ready;
    }

    /** The first box that is not taken yet; at the end of the day the last one. */
    getCanGetCfg(): Row<'dailyReward'> | undefined {
        const boxes = Object.values(cm.dailyReward);
        // A closed box also counts as not taken, so this can return one that still lacks points.
        // An empty table gives undefined.
        return boxes.find(({ id }) => this.checkRewardById(id) !== BoxState.taken) ?? boxes.at(-1);
    }

    checkHint(): boolean {
        return Object.values(cm.dailyReward).some(({ id }) => this.checkHintChoseId(id));
    }

    /**
     * Calls for a ready box of type CALLS whose own conditions hold, while the tab is open. An
     * unknown id gives false, as box?.type is then undefined.
     */
    checkHintChoseId(id: number): boolean {
        const box = cm.dailyReward[id];
        return (
            box?.type === CALLS &&
            this.checkRewardById(id) === BoxState.ready &&
            isOpen() &&
            Logic.checkCondition(box.conditions) === true
        );
    }

    checkCanUp(): boolean {
        return isOpen() && isCostHeld(this.getNowLvCfg()?.cost);
    }

    checkAllHint(): boolean {
        return this.checkHint() || this.checkCanUp();
    }

    /** Whether the manual has a page that the player has not seen. */
    checkZnHint(): boolean {
        // onceRedDic counts from 0 and the pages from 1, so page 1 looks at entry 0. A page
        // without a prompt is skipped, and one without conditions counts as reachable.
        return Object.values(cm.zn).some(
            ({ id, prompt, conditions }) =>
                Boolean(prompt) &&
                !gd.angler.onceRedDic[id - 1] &&
                (!conditions || Logic.checkCondition(conditions) === true),
        );
    }
}

/**
 * Any result other than true counts as not open, which silences the hints for boxes and for the
 * level alike.
 */
const isOpen = (): boolean => Logic.checkOpenLevel(UIType.FuLiDaTingUI, TAB) === true;
