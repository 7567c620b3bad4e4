import { cm } from '#core/cm';
import type { CuiTiContract } from '#core/contracts/CuiTiContract';
import type { In } from '#core/contracts/messages';
import { DataBase } from '#core/DataBase';
import type { Dict } from '#core/Dict';
import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import type { Row } from '#core/tables/Row';
import { readCost } from '#core/text/lists';
import { CuitiModel } from '#net/messages/groups/CuitiModel';

/** Groups of elixirs. */
export const GROUP = { talent: 1, mastery: 2 } as const;
const TALENTS = [1, 2, 3] as const;
/** So many raises must be paid for before the player is called to a talent. */
const WORTH_A_CALL = 10;

/** Tempering of the body: points that elixirs bring and that the player spreads over attributes, and talents. */
export class CuiTiData extends DataBase implements CuiTiContract {
    readonly MAX_USE_COUNT = 20;
    danyaoData: In<232002> | null = null;
    /** All points, spread or not. */
    hasPoint = 0;
    numType1 = 0;
    numType2 = 0;
    /** Elixir -> points that the player is about to spend on it; and all of them together. */
    tmpUseDanyaoDic: Dict<number> = {};
    tmpUseCount = 0;
    tmpOnlyCount = 0;
    choseChangePoint = 1;
    tianfuLvDic: In<232007> | null = null;

    override sendLoginReq(): void {
        CuitiModel.ins().send4();
        CuitiModel.ins().send5();
    }

    /** Elixirs can be swallowed again. */
    beginDay(): void {
        if (this.danyaoData) CuitiModel.ins().send4();
    }

    updateDanyao(record: In<232002>): void {
        this.danyaoData = record;
        const spread = (group?: number): number =>
            record.bean.reduce((sum, bean) => {
                const counts = bean && (!group || this.getPointCfgByType(bean.type)?.type2 === group);
                return counts ? sum + bean.count : sum;
            }, 0);
        this.hasPoint = spread() + record.remainingPoints;
        this.numType1 = spread(GROUP.talent);
        this.numType2 = spread(GROUP.mastery);
        this.resetDanyao();
        this.sendNotif(Notif.elixirsArrived);
        gd.angler.sendNotif(Notif.redDotsChanged);
    }

    updateTianfu(record: In<232007>): void {
        this.tianfuLvDic = record;
        this.sendNotif(Notif.talentsChanged);
    }

    updateTianfuOne(record: In<232008>): void {
        const { tf1, tf2, perceptionConfigId } = record;
        this.tianfuLvDic = { tf1, tf2, perceptionConfigId };
        this.sendNotif(Notif.talentRaised, record);
    }

    getTianfuLv(k: number): number {
        const { tf1 = 0, tf2 = 0, perceptionConfigId = 0 } = this.tianfuLvDic ?? {};
        return [tf1, tf2, perceptionConfigId][k - 1] ?? 0;
    }

    checkNextCfg(id: number): boolean {
        return cm.cuiticfgs[id + 1] !== undefined;
    }

    /** Talents are raised in their order: behind one that is done nobody looks. */
    checkTianfuRed(): boolean {
        if (!this.tianfuLvDic) return false;
        for (const talent of TALENTS) {
            const level = this.getTianfuLv(talent);
            if (!this.checkNextCfg(level)) return false;
            const [price] = readCost(cm.cuiticfgs[level]?.[`cost${talent}`] ?? '');
            if (price && gd.bag.getCount(price.id) >= WORTH_A_CALL * price.count) return true;
        }
        return false;
    }

    getPointCfgByType(type: number): Row<'cuitiPoint'> | undefined {
        return Object.values(cm.cuitiPoint).find(row => row.type === type);
    }

    getDanyaoByType(type: number): { type: number; count: number } | undefined {
        return this.danyaoData?.bean.find(bean => bean?.type === type) ?? undefined;
    }

    getChooseDanyaoOne(type: number): number {
        return this.tmpUseDanyaoDic[type] ?? 0;
    }

    getTmpOnlyCount(): number {
        this.tmpOnlyCount = (this.danyaoData?.remainingPoints ?? 0) - this.tmpUseCount;
        return this.tmpOnlyCount;
    }

    /** Gives an elixir more of the free points, or takes some back; never beyond what there is. */
    setChooseDanyao(type: number, delta: number, max: number): void {
        const pending = this.getChooseDanyaoOne(type);
        const room = max - pending - (this.getDanyaoByType(type)?.count ?? 0);
        const change = delta > 0 ? Math.min(delta, this.getTmpOnlyCount(), room) : Math.max(delta, -pending);
        if (!change || change > 0 !== delta > 0) return;
        this.tmpUseDanyaoDic[type] = pending + change;
        this.tmpUseCount += change;
        this.getTmpOnlyCount();
        this.sendNotif(Notif.elixirPointsPending);
    }

    resetDanyao(): void {
        this.tmpUseDanyaoDic = {};
        this.tmpUseCount = 0;
        this.getTmpOnlyCount();
    }

    /** The tier that the points of a group have reached. */
    getDanyaoCfg(group: number): Row<'cuitiDanYaocfgs'> | undefined {
        const spread = group === GROUP.talent ? this.numType1 : this.numType2;
        return tiersOf(group)
            .filter(({ count }) => count <= spread)
            .at(-1);
    }

    getDanyaoNextCfg(group: number): Row<'cuitiDanYaocfgs'> | undefined {
        const tier = this.getDanyaoCfg(group);
        return tier && cm.cuitiDanYaocfgs[tier.id + 1];
    }

    /** Spends the points once: they are gone from here as soon as the server is asked. */
    danyaoUp(group: number): void {
        const bean = Object.entries(this.tmpUseDanyaoDic).map(([type, count]) => ({ type: Number(type), count }));
        if (!bean.length) return;
        CuitiModel.ins().send1(bean, group);
        this.resetDanyao();
        this.sendNotif(Notif.elixirPointsPending);
    }

    checkDanyaoRed(): boolean {
        if (!this.danyaoData?.remainingPoints) return false;
        return Object.values(cm.cuitiPoint).some(({ type, type2, max }) => {
            const spread = this.getChooseDanyaoOne(type) + (this.getDanyaoByType(type)?.count ?? 0);
            return type2 === GROUP.talent && spread < max;
        });
    }

    checkRed(): boolean {
        return this.checkDanyaoRed() || this.checkTianfuRed();
    }
}

export const tiersOf = (group: number): Row<'cuitiDanYaocfgs'>[] =>
    Object.values(cm.cuitiDanYaocfgs).filter(({ type }) => type === group);
