/*
 * Holds the player's progress in the season's pass and decides whether something there waits to be
 * collected. One server record replaces the whole state; the level id in it leads to the table row
 * that gives season and level. From these and the list of paid rows follow the levels still to be
 * paid, which serve both the red dot and the request for the rewards. A request marks nothing as
 * paid here: that comes with the next record.
 */
import { cm } from '#core/cm';
import type { In } from '#core/contracts/messages';
import type { PeakContract } from '#core/contracts/PeakContract';
import { DataBase } from '#core/DataBase';
import type { Dict } from '#core/Dict';
import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import type { Row } from '#core/tables/Row';
import { PeakModel } from '#net/messages/groups/PeakModel';

const TASK = { running: 1, ready: 2, taken: 3 } as const;
const DONE = 2;

/** The pass of the league's season: its levels, its tasks, and what they pay. */
export class PeakData extends DataBase implements PeakContract {
    season = 1;
    lv = 0;
    /** Within the level. */
    exp = 0;
    bigPrize = 0;
    buyExpCount = 0;
    /** Rows of levels whose reward is taken. */
    rewardList: number[] = [];
    rewardDic: Dict<boolean> = {};
    taskInfoList: In<284005>['taskInfoList'] = [];
    hint = false;

    updateData({ levelId, exp, bigPrize, buyExpCount, rewardList, taskInfoList }: In<284005>): void {
        // An unknown level id leaves the former level and season in place, while the other fields
        // are still replaced.
        const row = this.getDfLevel(levelId);
        if (row) {
            this.lv = row.level;
            this.season = row.num;
        }
        const rewardDic = Object.fromEntries(rewardList.map(id => [id, true]));
        this.exp = exp;
        this.bigPrize = bigPrize;
        this.buyExpCount = buyExpCount;
        this.rewardList = rewardList;
        this.rewardDic = rewardDic;
        this.taskInfoList = taskInfoList;
        this.sendNotif(Notif.warriorOrderChanged);
        // Must come after the assignments above, because openLevels reads the season, the level
        // and the paid rows. Entries of the task list may be null.
        const hint =
            taskInfoList.some(task => task && this.getBeanState(task) === TASK.ready) || this.openLevels().length > 0;
        // The red dots are told only when the answer changes, not with each record.
        if (hint === this.hint) return;
        this.hint = hint;
        gd.angler.sendNotif(Notif.redDotsChanged);
    }

    getBeanState(task: NonNullable<In<284005>['taskInfoList'][number]>): number {
        // A drawn reward outranks the status, so a finished task that has been paid no longer
        // counts as ready.
        if (task.hasDrawCount > 0) return TASK.taken;
        return task.status === DONE ? TASK.ready : TASK.running;
    }

    /**
     * The id alone doesn't tell the season, so the rows of each season are searched; undefined if
     * none fits.
     */
    getDfLevel(id: number): Row<'dflevel'> | undefined {
        for (const levels of Object.values(cm.dflevel))
            for (const row of Object.values(levels)) if (row.id === id) return row;
        return undefined;
    }

    getCurSeasonCfgArr(): Row<'dflevel'>[] {
        return Object.values(cm.dflevel[this.season] ?? {}).sort((a, b) => a.level - b.level);
    }

    getCurSeasonLevelCfg(level: number): Row<'dflevel'> | undefined {
        return cm.dflevel[this.season]?.[level];
    }

    /** 1: today's tasks, 2: those of the week. */
    getTaskCfgs(group: number): Row<'dfzhanling'>[] {
        return (cm.dfzhanling[this.season]?.[group] ?? []).filter(row => row !== null && row !== undefined);
    }

    receiveAllReward(): void {
        // Asks for the open levels in one request, and sends nothing when there are none.
        const open = this.openLevels();
        if (open.length) PeakModel.ins().send4(open);
    }

    /** Rows of the levels that are reached and not yet paid. */
    private openLevels(): number[] {
        // At level 2 with row 21 paid, rows 21, 22 and 23 for levels 1 to 3 give [22]: the first
        // is paid, the last isn't reached.
        return this.getCurSeasonCfgArr().flatMap(({ id, level }) =>
            level <= this.lv && !this.rewardDic[id] ? [id] : [],
        );
    }
}
