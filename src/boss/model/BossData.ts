import { CallBack3 } from '#core/CallBack3';
import { cm } from '#core/cm';
import { BossConst, type BossContract } from '#core/contracts/BossContract';
import type { In } from '#core/contracts/messages';
import type { BossEntry } from '#core/contracts/types';
import { DataBase } from '#core/DataBase';
import { DateUtil } from '#core/DateUtil';
import type { Dict } from '#core/Dict';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { late, ncm, uim } from '#core/late';
import { Notif } from '#core/Notif';
import { MapClass } from '#core/registries/MapClass';
import { UIType } from '#core/registries/UIType';
import { escapeText } from '#core/text/richText';
import { BossModel } from '#net/messages/groups/BossModel';
import { DuplicateModel } from '#net/messages/groups/DuplicateModel';
import { type FieldBoss, PlayModel } from '#net/messages/groups/PlayModel';
import { Category, rowsOf } from './bossRows';
import { Floors } from './Floors';
import { dropGroup, firstNumber } from './monsters';
import { isPersonal } from './personalBosses';

/** Ownership claims by kind of boss: "type#item#price#max#free|…". */
const CLAIMS = 43250;
/** The kind of the bosses on the trial maps. */
const TRIAL = 19;
/** Classes of maps that several servers share; the large ones among them. */
const SHARED_MAPS = [2, 43, 49, 50, 53, 55, 56, 57, 58, 59, 61, 63, 66];
const LARGE_SHARED_MAPS = [MapClass.honourBattle, MapClass.kingContest, MapClass.canyon, MapClass.league];
/** What the tower answers to a challenge that it refuses. */
const TOWER_REFUSALS: Dict<string> = { 1: '进入失败,没有可挑战任务', 3: '奖励未领取！' };
const AGREED = [1, 2];
/** Types of maps with field bosses. */
const FIELDS = [1, 6, 7];

/** What the server last said about bosses: who lives, what they still drop for the player, who may claim them. */
export class BossData extends DataBase implements BossContract {
    static readonly Play_Arpg = BossConst.Play_Arpg;
    static readonly Boss_page_Yw = BossConst.Boss_page_Yw;
    static readonly Boss_page_Mj = BossConst.Boss_page_Mj;
    /** Map types whose list of field bosses is open: their bosses come back without a reminder. */
    static popMPTypeArr: readonly number[] | null = null;
    /** The field boss of which a reminder is shown: its map, and the type of that map. */
    static mapPlayId = 0;
    static mapPlayType = 0;

    arpgBossInfoDic: Dict<BossEntry> = {};
    arpgMapInfo: Dict<{ curNum: number; maxNum: number }> = {};
    /** Map -> 1: the player wants to hear when its boss is back. */
    arpgBossSetDic: Dict<number> = {};
    bossDoubleDic: Dict<number> = {};
    isbossRemin = true;
    actBtnState = true;
    oldActBtnState = true;
    materialbossdic: Dict<number> = {};
    lumodupNum = 0;
    /** Grade tabs that were chosen last: of all pages, of the birth charts, of the welfare bosses. */
    bossSel = 1;
    MingGeSel = 1;
    fuliSel = 1;
    /** Group of monsters -> drops that were taken, and those bought on top. */
    bossDropCount: Dict<{ group: number; count: number }> = {};
    bossDropAddCount: Dict<{ group: number; count: number }> = {};
    /** Challenges left, by instance and by group of instances. */
    dupCountData: Dict<number> = {};
    dupCountDataGroup: Dict<number> = {};
    /** The instance of a welfare that waits; 0: none. */
    gmTreasureFuli = 0;
    /** Rows whose bosses the player wants to be reminded of. */
    reliveSet: number[] = [];
    /** Kind of boss -> claims that were used, and bought, today. */
    bossnum: Dict<{ affiliationCount: number; monsterType: number }> = {};
    bossbuynum: Dict<{ bugAffiliationCount: number; monsterType: number }> = {};
    bossTypeCount: Dict<number> = {};
    goldBossNum = 0;
    goldBossDayNum = 0;
    /** Gold bosses by monster, and how many there are on each map. */
    goldBossInfo: Dict<In<158005>> = {};
    goldBossDic: Dict<number> = {};
    lunhuitaData: In<240002> | null = null;
    worldBossHurtRank: In<209001> | null = null;
    worldBossResultHurtRank: In<209002> | null = null;
    rankData: In<157002> | null = null;
    fireMonkeyInfo: In<71064> | null = null;
    readonly floors = new Floors();
    /** Map type -> the maps of its bosses, in the server's order. */
    private readonly arpgBossListDic: Dict<number[]> = {};
    /** Map -> when its boss is back, and map type -> when one challenge is restored; in ms of the server. */
    private readonly bossReturns: Dict<number> = {};
    private readonly restorations: Dict<number> = {};

    /** Map -> seconds until its boss is back; 0: it lives. */
    get arpgBossTimeDic(): Dict<number> {
        return secondsUntil(this.bossReturns);
    }

    /** Map type -> seconds until one challenge is restored. */
    get arpgMapTimeDic(): Dict<number> {
        return secondsUntil(this.restorations);
    }

    override sendLoginReq(): void {
        BossModel.ins().send18();
        for (const mapType of FIELDS) PlayModel.ins().send9(mapType); // reminders and counts live on the lists
        this.checkTianGuanData(); // the red dots of the sky coffins live on the answers
    }

    updateARPGBoss({ mapType, curNum, maxNum, restoreTime, bosses }: In<73010>): void {
        this.countChallenges({ mapType, curNum, maxNum, restoreTime });
        this.arpgBossListDic[mapType] = bosses.flatMap(boss => (boss && this.keepFieldBoss(boss) ? boss.mapId : []));
        this.sendNotif(Notif.fieldBossListChanged, mapType);
    }

    setArpgBossSetInfo(settings: In<73015>): void {
        for (const setting of settings) {
            if (!setting) continue;
            this.arpgBossSetDic[setting.mapId] = setting.remind;
            this.bossDoubleDic[setting.mapId] = setting.doubleReward;
        }
        for (const mapType of Object.keys(this.arpgBossListDic))
            this.sendNotif(Notif.fieldBossListChanged, Number(mapType));
    }

    updateCount(records: In<73021>): void {
        for (const record of records) {
            if (!record) continue;
            this.countChallenges(record);
            this.sendNotif(Notif.fieldBossListChanged, record.mapType);
        }
    }

    updateBossHp({ mapId, hp, totalHp }: In<73025>): void {
        const entry = Object.values(this.arpgBossInfoDic).find(({ mapcfg }) => mapcfg.id === mapId);
        if (entry) {
            const left = hp.toNumber();
            Object.assign(entry, { hp: left, hpTotal: totalHp.toNumber(), dieState: left > 0 ? 0 : 1 });
        }
        this.sendNotif(Notif.fieldBossHpChanged, mapId);
    }

    /** The guild, or the team, calls to a boss. */
    unionZhaohuan(record: In<73022>): void {
        followCall('行会成员{0}召唤你前往{1}挑战BOSS，是否前往？', record);
    }

    teamZhaoHuan(record: In<73038>): void {
        followCall('队友{0}召唤你前往{1}挑战BOSS，是否前往？', record);
    }

    updateReliveSet(rows: number[]): void {
        this.reliveSet = rows;
    }

    getBossListByType(mapType: number, playKind: number): BossEntry[] {
        if (playKind !== BossConst.Play_Arpg) return [];
        return (this.arpgBossListDic[mapType] ?? []).flatMap(mapId => this.arpgBossInfoDic[mapId] ?? []);
    }

    checkCanShowDialog(mapId: number): boolean {
        return this.arpgBossSetDic[mapId] === 1;
    }

    getmonsterHp(monsterId: number): number | undefined {
        return Object.values(this.arpgBossInfoDic).find(({ mapcfg }) => mapcfg.monsterId === monsterId)?.hp;
    }

    iskuafumap(mapId: number): boolean {
        return SHARED_MAPS.includes(cm.map[mapId]?.cls ?? 0);
    }

    isDakuafumap(mapId: number): boolean {
        return LARGE_SHARED_MAPS.includes(cm.map[mapId]?.cls ?? 0);
    }

    /** Of every group: one that is not named has not left anything yet, as on a new day. */
    setAllBossDropCount(records: In<30003>): void {
        this.bossDropCount = {};
        keepGroups(this.bossDropCount, records);
        this.sendNotif(Notif.bossDropCountsChanged);
    }

    updateBossDropCount(record: In<30004>): void {
        if (!record) return;
        this.bossDropCount[record.group] = record;
        this.sendNotif(Notif.bossDropCountsChanged);
    }

    setAllBossAddDropCount(records: In<30005>): void {
        keepGroups(this.bossDropAddCount, records);
        this.sendNotif(Notif.bossDropCountsChanged);
    }

    updateAllBossAddDropCount(record: In<30006>): void {
        if (record) this.setAllBossAddDropCount([record]);
    }

    /** Most drops that the player gets from this monster's group; 0: it has none. */
    getBossMaxCountById(monsterId: number): number {
        const own = dropGroup(monsterId);
        return own ? own.most + (this.bossDropAddCount[own.group]?.count ?? 0) : 0;
    }

    /** Drops that were taken from this monster's group. */
    getBossDropCount(monsterId: number): number | null {
        const own = dropGroup(monsterId);
        if (!own) return null;
        return Math.min(this.bossDropCount[own.group]?.count ?? 0, this.getBossMaxCountById(monsterId));
    }

    /** Drops left for the boss of a row. */
    getYsValleyCount(rowId: number): number {
        const monsterId = firstNumber(cm.bossTiaoZhan[rowId]?.showid);
        return this.getBossMaxCountById(monsterId) - (this.getBossDropCount(monsterId) ?? 0);
    }

    setDuplicateCount(records: { duplicateId: number; count: number }[]): void {
        this.dupCountData = {};
        for (const record of records) this.countDuplicate(record);
        this.sendNotif(Notif.challengeCountsChanged);
    }

    updateDuplicateCount(record: { duplicateId: number; count: number }): void {
        this.countDuplicate(record);
        this.sendNotif(Notif.challengeCountsChanged);
    }

    updateAffiliationNum({ beans, buyBeans }: In<30016>): void {
        for (const bean of beans) if (bean) this.bossnum[bean.monsterType] = bean;
        for (const bean of buyBeans) if (bean) this.bossbuynum[bean.monsterType] = bean;
        this.sendNotif(Notif.bossOwnershipChanged);
    }

    /** [kind, item and amount that one claim costs, most bought a day, free ones a day]; empty: no such kind. */
    getGlobalByBossType(monsterType: number): number[] {
        const entries = globalText(CLAIMS)
            .split('|')
            .map(entry => entry.split('#').map(Number));
        return entries.find(([type]) => type === monsterType) ?? [];
    }

    setBossAssistInfo(texts: string[]): void {
        for (const text of texts) {
            const [type = 0, count = 0] = text.split('#').map(Number);
            this.bossTypeCount[type] = count;
        }
        this.sendNotif(Notif.bossAssistCountsChanged);
    }

    getBossAssistInfo(bossType: number): number {
        return this.bossTypeCount[bossType] ?? 0;
    }

    /** Claims are left on the trial maps. */
    checkFeishengshilianHint(): boolean {
        const [, , , , free] = this.getGlobalByBossType(TRIAL);
        const used = this.bossnum[TRIAL]?.affiliationCount;
        if (free === undefined || used === undefined) return false;
        return free + (this.bossbuynum[TRIAL]?.bugAffiliationCount ?? 0) > used;
    }

    /** Asks for the counts of all sky coffins. */
    checkTianGuanData(): void {
        for (const row of rowsOf(Category.skyCoffin))
            if (Logic.checkCondition(row.condition)) DuplicateModel.ins().send44(row.duplicateid);
    }

    chechTianGuanRed(): boolean {
        return rowsOf(Category.skyCoffin).some(({ condition, duplicateid }) => {
            const group = cm.duplicate[duplicateid]?.groupId;
            return group !== undefined && (this.dupCountDataGroup[group] ?? 0) > 0 && Logic.checkCondition(condition);
        });
    }

    checkPersonalBossHint(): boolean {
        return Object.entries(this.dupCountData).some(([id, count]) => {
            const row = cm.duplicate[id];
            return count > 0 && row !== undefined && isPersonal(row) && Logic.checkCondition(row.condition);
        });
    }

    updateGoldBossNum(counts: In<158001>): void {
        Object.assign(this, counts);
    }

    setGoldBossInfo(records: In<158003>): void {
        for (const record of records) if (record) this.updateGoldBossInfo(record);
    }

    setGoldBossDic(records: In<158004>): void {
        for (const record of records) if (record) this.goldBossDic[record.mapId] = record.count;
    }

    updateGoldBossInfo(record: In<158005>): void {
        this.goldBossInfo[record.monsterId] = record;
    }

    setLunHuiTaData(record: In<240002>): void {
        this.lunhuitaData = record;
        this.sendNotif(Notif.reincarnationTowerChanged);
    }

    setLunHuiTaInfo(answer: number): void {
        const refusal = TOWER_REFUSALS[answer];
        if (refusal) ncm.err(Lang.get(refusal));
    }

    finishStage(record: In<240007>): void {
        this.floors.towerEnded(record);
        this.sendNotif(Notif.reincarnationFloorEnded, record);
    }

    updateWorldBossHurtRank(record: In<209001>): void {
        this.worldBossHurtRank = record;
        this.sendNotif(Notif.worldBossRankChanged);
    }

    showWorldBossClosePanel(record: In<209002>): void {
        this.worldBossResultHurtRank = record;
        uim.offer(UIType.YJMLCResultDialog);
    }

    private countChallenges({ mapType, curNum, maxNum, restoreTime }: NonNullable<In<73021>[number]>): void {
        this.arpgMapInfo[mapType] = { curNum, maxNum };
        this.restorations[mapType] = momentIn(restoreTime);
    }

    /** False: nobody knows that map. */
    private keepFieldBoss({ mapId, hp, hpTotal, dieState, reliveTime, ownerName, num, forgeryId }: FieldBoss): boolean {
        const mapcfg = cm.mapPlay[mapId];
        if (!mapcfg) return false;
        const life = { hp: hp.toNumber(), hpTotal: hpTotal.toNumber(), dieState };
        this.arpgBossInfoDic[mapId] = { mapcfg, ...life, ownerName, num, forgeryId };
        this.bossReturns[mapId] = momentIn(reliveTime);
        return true;
    }

    private countDuplicate({ duplicateId, count }: { duplicateId: number; count: number }): void {
        this.dupCountData[duplicateId] = count;
        const row = cm.duplicate[duplicateId];
        if (row) this.dupCountDataGroup[row.groupId] = count;
    }
}

const momentIn = (seconds: number): number => DateUtil.serverNow() + 1000 * seconds;

const secondsUntil = (moments: Dict<number>): Dict<number> =>
    Object.fromEntries(
        Object.entries(moments).map(([key, moment]) => [key, Math.max(0, moment - DateUtil.serverNow()) / 1000]),
    );

type Drops = { group: number; count: number };

function keepGroups(kept: Dict<Drops>, records: readonly (Drops | null)[]): void {
    for (const record of records) if (record) kept[record.group] = record;
}

/** Asks whether the player follows a call to the boss of a map. */
function followCall(text: string, { roleName, mapId }: In<73022>): void {
    const question = Lang.get(text, escapeText(roleName), cm.map[mapId]?.name ?? mapId);
    const answered = new CallBack3((answer: number) => {
        if (AGREED.includes(answer)) gd.inst.sendReqEnterArpgMapMessaged(mapId);
    });
    late.AlertDialog.showAlert(question, '', [Lang.get('取消'), Lang.get('确定')], answered);
}
