import { cm } from '#core/cm';
import { checkCondition } from '#core/conditions/checkCondition';
import type { In } from '#core/contracts/messages';
import { checkCostItems } from '#core/costs/costs';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { ActivityPurchases } from './ActivityPurchases';

type Milestone = Row<'treasuryCountCfg'>;

const HUNTS = 252;
const HOUSE_GROUP = 100;
const HOUSE = 290;
/** Rows of the treasure house's rewards in their table. */
const LAPS = 2;

/** Draws, wheels, hunts and what their number earns. */
export abstract class ActivityDraws extends ActivityPurchases {
    checkZhongYuanXunBaoRed(activityId: number): boolean {
        this.zhongYuanXunbaoRed =
            canHunt(activityId) ||
            this.hasCountReward(activityId, gd.xunbao.zhongYuanXunBaoCount) ||
            gd.xunbao.xunbaoRecycleFlag;
        return this.zhongYuanXunbaoRed;
    }

    checkZhongYuanXunBaoHint2(activityId: number): boolean {
        return (
            canHunt(activityId) ||
            gd.xunbao.xunbaoRecycleFlag ||
            this.hasCountReward(activityId, gd.xunbao.teJieXunBaoCountDic[activityId] ?? 0)
        );
    }

    checkLuckyChoujiang(activityId: number): boolean {
        const hunt = Number(cm.activitys[activityId]?.param) || 0;
        return hunt > 0 && this.hasCountReward(hunt, gd.xunbao.mibaoNewCount[hunt] ?? 0);
    }

    checkXunbaoHint(activityId: number): boolean {
        const { xunbaoRecycleFlag, warehouses, activityFreeTime } = gd.xunbao;
        if (xunbaoRecycleFlag || Object.keys(warehouses).length > 0) return true;
        const isFree = !activityFreeTime || DateUtil.serverNow() / 1000 > activityFreeTime;
        return (isFree && checkCondition(cm.activitys[activityId]?.param)) || canHunt(activityId);
    }

    checkLuckyRouletteHint(row: Row<'activitys'>): boolean {
        if (!this.activitygroups[row.group]) return false;
        const wheel = gd.luckyRoulerre.luckyRouletteData;
        const used = wheel?.usedCount ?? 0;
        if (gd.xunbao.checkXunbaoRecycleHint() || (wheel?.totalCount ?? 0) > used) return true;
        return (cm.zhuanpanbaodi[row.id] ?? []).some(
            ({ id, times }) => times <= used && !wheel?.rewardList.includes(id),
        );
    }

    getLongHuntCount(activityId: number): number {
        return gd.xunbao.longzhuData[activityId] ?? 0;
    }

    /** 0 not reached, 1 claimable, 2 taken. */
    isLongZhuReward(activityId: number, num: number): number {
        if (this.getLongHuntCount(activityId) < num) return 0;
        if (this.LongZhuRewards.includes(`${activityId}#${num}`)) return 2;
        return cm.activityLongZhu[activityId]?.some(row => row.num === num) ? 1 : 0;
    }

    /** The next milestone and how far it is. */
    getChoicePreset(activityId: number): { num: number; re: number } | undefined {
        const count = this.getLongHuntCount(activityId);
        const ahead = (cm.activityLongZhu[activityId] ?? []).map(({ num }) => num).filter(num => num > count);
        return ahead.length ? { num: Math.min(...ahead), re: Math.min(...ahead) - count } : undefined;
    }

    checkLzHunt(activityId: number): boolean {
        return (cm.activityLongZhu[activityId] ?? []).some(({ id, num }) => this.isLongZhuReward(id, num) === 1);
    }

    getdataByAct(activityId: number): In<4177> | null {
        return this.luckyBaokuData[activityId] ?? null;
    }

    getBaokuRewardState(activityId: number, index: number): number {
        return this.getdataByAct(activityId)?.rewardInfo.find(reward => reward?.rewardIndex === index)?.state ?? 0;
    }

    checkBaoKuHint(activityId: number): boolean {
        const row = cm.activitys[activityId];
        if (row?.activityType !== HOUSE || !this.activitygroups[HOUSE_GROUP]?.[activityId]) return false;
        return (
            (cm.actLuckyhouseCfgs[LAPS]?.[activityId] ?? []).some(
                ({ activityid, index }) => this.getBaokuRewardState(activityid, index) === 1,
            ) || readNumbers(String(row.param)).some(key => gd.bag.getCount(key) > 0)
        );
    }

    /** Whether one of a group of milestones can be claimed; remembers the group that the player is in. */
    mingJiangState(rows: Milestone[], activityId: number): boolean {
        const record = this.mibaoDic[activityId];
        if (!record) return false;
        let [reached, taken] = [0, 0];
        for (const { times, number } of rows) {
            if (record.times < times) {
                this.curMingJiangGroup = number;
                continue;
            }
            reached++;
            taken += takenAt(record, times);
            if (reached > taken) this.curMingJiangGroup = number;
        }
        return reached > taken;
    }

    checkMingJiangJingjiHit(activityId: number): boolean {
        this.curMingJiangGroup = 0;
        let state = false;
        for (const [number, rows] of Object.entries(this.treasuryCountCfgDic[activityId] ?? {})) {
            state = this.mingJiangState(rows, activityId);
            this.curMingJiangShowInfo = rows;
            if (state || this.curMingJiangGroup === Number(number)) break;
        }
        return state;
    }

    checkMiBaoHaoLiHint(): boolean {
        // the last record may be that of famous generals, which have steps of their own
        const own = Object.values(this.mibaoDic).find(({ activityId }) => cm.activitys[activityId]?.showType === HUNTS);
        const record = own ?? this.miBaoHaoLi;
        if (!record) return false;
        const rows = Object.values(cm.treasuryCountCfg);
        const isOwn = rows.some(({ actType }) => actType === record.activityId);
        const reached = rows.filter(
            ({ times, actType }) => times <= record.times && (!isOwn || actType === record.activityId),
        );
        return reached.length > reached.reduce((sum, { times }) => sum + takenAt(record, times), 0);
    }

    /** Asks once for eggs of which nothing is known. */
    checkZaJinDanHint(activityId: number): boolean {
        const eggs = this.zjdData[activityId];
        if (eggs) return eggs.count >= 1;
        if (!this.zjdInit[activityId]) {
            this.zjdInit[activityId] = true;
            ActivityModel.ins().send245(activityId);
        }
        return false;
    }

    getRandomNumberByCfgId(cfgId: number): number {
        return this.dianQiuInfo?.dianQiuRandomBeanList.find(kick => kick?.cfgId === cfgId)?.randomNumber ?? -1;
    }

    getDianQiuRedHint(activityId: number): boolean {
        const [end = 0] = readNumbers(String(cm.activitys[activityId]?.param ?? ''));
        return (this.dianQiuInfo?.availableCount ?? 0) > 0 && !DateUtil.judgeTodayTime(end);
    }

    /** Whether so many hunts have earned something that was not taken; unknown before the server has told of it. */
    private hasCountReward(activityId: number, count: number): boolean {
        const taken = this.huntPointRewardMessage[activityId]?.rewardList;
        return (
            taken !== undefined &&
            Object.values(cm.countTreasure).some(
                row => row.activityId === activityId && row.count <= count && !taken.includes(row.id),
            )
        );
    }
}

const canHunt = (activityId: number): boolean => {
    const cost = cm.fortreasureCost[activityId]?.[1]?.cost;
    return Boolean(cost) && checkCostItems(cost);
};

/** Entries that name a milestone as taken: "…#count&…". */
const takenAt = ({ params }: In<4203>, times: number): number =>
    params.filter(entry => Number(entry.split('&')[0]?.split('#')[1]) === times).length;
