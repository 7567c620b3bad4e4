import { cm } from '#core/cm';
import type { GoalVipContract } from '#core/contracts/GoalVipContract';
import type { FakeVipGoalBean, In } from '#core/contracts/messages';
import { DataBase } from '#core/DataBase';
import type { Dict } from '#core/Dict';
import { gd } from '#core/gd';
import { Logic } from '#core/Logic';
import { emIns } from '#core/late';
import { Notif } from '#core/Notif';
import type { Row } from '#core/tables/Row';
import { readCost, readNumbers } from '#core/text/lists';
import type { Player } from '#world/entities/Player';

/** How far a level is. */
const LevelState = { locked: 0, ready: 1, taken: 2 } as const;
/** How far the goals of a level are. */
export const GoalReward = { none: 0, ready: 1, taken: 2 } as const;

/** The levels of the divine weapon that players unlock with things. */
export class GoalVipData extends DataBase implements GoalVipContract {
    /** The highest unlocked level. */
    lv = 0;
    /** Whoever greets members pays the day's reward while this is above 0. */
    dayReward = 0;
    goalLevelStateDic: Dict<number> = {};
    rewardStateData: Dict<number> = {};
    goalData: Dict<Dict<FakeVipGoalBean>> = {};
    /** The levels that are listed in this run. */
    radiodrawingList: Row<'killVip'>[] = [];
    private _canGetDirty = false;
    private _canGet = false;

    updateData({ fakeVipList, dayReward }: In<121002>): void {
        this.dayReward = dayReward;
        this.goalLevelStateDic = {};
        this.lv = 0;
        for (const entry of fakeVipList ?? []) {
            if (!entry) continue;
            const isUnlocked = entry.isReceivePrize > 0;
            this.goalLevelStateDic[entry.level] = isUnlocked ? entry.dayReward + 1 : LevelState.locked;
            if (isUnlocked) this.lv = Math.max(this.lv, entry.level);
        }
        this._canGetDirty = true;
        this.sendNotif(Notif.goalVipChanged);
        gd.angler.updateAnglerChange();
        (emIns.firstPlayer as Player | undefined)?.setFaQiEffect(this.lv);
    }

    /** The row of the highest level that the server has told of. */
    getLastId(): Row<'killVip'> | undefined {
        return cm.killVip[Math.max(0, ...Object.keys(this.goalLevelStateDic).map(Number))];
    }

    checkRedhint(): boolean {
        if (this.canGet()) return true;
        const [cost] = readCost(cm.killVip[this.lv + 1]?.store ?? '');
        return cost !== undefined && gd.bag.getCount(cost.id, true) >= cost.count;
    }

    /** Whether today's reward waits: one a day, whatever the level. */
    canGet(): boolean {
        if (this._canGetDirty) {
            const states = Object.values(this.goalLevelStateDic);
            this._canGet = states.includes(LevelState.ready) && !states.includes(LevelState.taken);
            this._canGetDirty = false;
        }
        return this._canGet;
    }

    changeRewardState({ level, isReceivePrize }: In<121004>): void {
        this.rewardStateData[level] = isReceivePrize;
        this.sendNotif(Notif.goalVipRewardChanged);
        gd.angler.updateAnglerChange();
    }

    changeGoalInfo({ level, fakeVipGoalBean: goal }: In<121005>): void {
        if (!goal) return;
        this.goalData[level] ??= {};
        const goals = this.goalData[level];
        if (goals) goals[goal.goalId] = goal;
        this.sendNotif(Notif.goalVipRewardChanged);
    }

    checkHintByLv(level: number): boolean {
        return this.rewardStateData[level] === GoalReward.ready;
    }

    checkHint(): boolean {
        return Object.entries(this.rewardStateData).some(
            ([level, state]) =>
                level !== '0' &&
                state === GoalReward.ready &&
                Logic.checkCondition(cm.killVip[level]?.showCondition ?? ''),
        );
    }

    initKillVipList(): void {
        if (this.radiodrawingList.length) return;
        this.radiodrawingList = Object.values(cm.killVip).filter(
            ({ level, showCondition }) => level !== 0 && Logic.checkCondition(showCondition),
        );
    }

    /** Whether the ware of a level whose goals are paid has not been bought in its time. */
    checkGRewardHint(): boolean {
        this.initKillVipList();
        return this.radiodrawingList.some(({ level, storeid }) => {
            const bought = gd.store.storeInfoDic[storeid];
            if (this.rewardStateData[level] !== GoalReward.taken || !bought) return false;
            const [kind] = readNumbers(cm.store[storeid]?.singleLimit ?? '');
            if (kind === 1 || kind === 5) return bought.dayBuyNum === 0;
            return (kind === 4 ? bought.weekBuyNum : bought.lifeBuyNum) === 0;
        });
    }
}
