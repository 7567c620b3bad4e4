import type { DataBase } from '#core/DataBase';
import type { Dict } from '#core/Dict';
import type {
    AssistCall,
    GuildInfo,
    GuildMember,
    GuildSetting,
    GuildSummary,
    In,
    Long,
    MonsterBean,
    ShobakRoleBean,
} from './messages';
import type { MonsterObject } from './types';

/** What other code asks of `gd.union`. */
export interface UnionContract extends DataBase {
    haveUnion: boolean;
    isUnionYaBiao: boolean;
    closeActivityAvce: boolean;
    _farAway: boolean;
    unionInfo: NonNullable<GuildInfo['unionInfo']> | null;
    unionName: string;
    unionLevel: number;
    unionJuYiExp: number;
    leftCoinDonateCount: number;
    leftItemDonateCount: number;
    contribution: number;
    contributionHistory: number;
    joinCd: number;
    extend: number;
    todayCount: number;
    todayMoney: number;
    todaySendMoney: number;
    sbkFPState: number;
    sbkFPTime: number;
    sbkOpenCount: number;
    sbkStartTime: number;
    diaoxDieCoolTime: number;
    nextChallengetId: number;
    tutenDayNum: number;
    deliverYaBiaoTime: number;
    sbkLastTime: number;
    unionPosition: NonNullable<GuildInfo['positionInfo']> | null;
    unionLogList: NonNullable<GuildInfo['unionEventBean'][number]>[];
    doReqSetInfo: [autoAccept: number, minLevel: number];
    unionList: GuildSummary[];
    unionApplyList: In<23012>;
    unionAffairApply: In<23122>;
    unionWarList: Dict<{ time: Long }>;
    unionAllianceList: Dict<{ time: Long }>;
    unionMemberList: GuildMember[];
    onlineNum: number;
    unionSettingDic: Dict<GuildSetting>;
    unionRedPackList: NonNullable<In<23040>['unionRedPackBeanList'][number]>[];
    unionRedPackRecordList: In<23040>['unionRedPackRecordBean'];
    sbkLeaderBean: ShobakRoleBean | null;
    sbkSecondBean: ShobakRoleBean | null;
    sbkThirdBean: ShobakRoleBean | null;
    sbkFPRewardState: In<40018>['rewardState'];
    sbkHistory: string[];
    sbkCurPersonList: In<40006>['personInfos'];
    sbkAllPersonList: In<40006>['systemScoreInfos'];
    sbkFPInfo: In<40018> | null;
    warlordUnion: In<40009> | null;
    unionChallengetInfo: In<23030> | null;
    unionChallengetRankInfo: In<23033>;
    rankRewardInfo: In<23043>;
    unionBossInfo: In<23028>;
    myAssData: AssistCall | null;
    unionSkill: In<23077>;
    storageLog: In<23070>;
    tutenDic: Dict<{ type: number; level: number; exp: number }>;
    unionYaBiaoInfo: In<23134> | null;
    unionYaBiaoResult: In<23132> | null;
    biaoCheAllEntityInfo: Dict<{ monster: MonsterBean | null; robUnionId: Long }>;
    biaoCheEntityInfo2: { lid: Long; x: number; y: number; hp: number; maxHp: number } | null;

    CanUpShenhuang(): boolean;
    changeMemberPosition(record: In<23017>): void;
    changeUnionActiveInfo(record: In<23021>): void;
    /** Called without the value of 23013. */
    changeUnionName(): void;
    changeUnionSettingInfo(record: GuildSetting): void;
    checkJuanXianRed(): boolean;
    clearUnionInfo(): void;
    getRoleInfoByLong(roleId: Long): GuildMember | undefined;
    getSbkCurRankInfo(record: In<40006>): void;
    getUnionBossTrueHp(maxHp: number, mapClass: number): number;
    getUnionPosition(): number;
    getWarlordUnion(record: In<40009>): void;
    resoverJuanxianDt(record: In<23137>): void;
    setAssistInfo(record: In<23087>): void;
    setRedPackInfo(record: In<23040>): void;
    setShobakHistoryInfo(list: string[]): void;
    setShobakMBInfo(record: In<40004>): void;
    setShobakRankInfo(record: In<40002>): void;
    setStorage(record: In<23062>): void;
    setTutengData(record: In<292003>): void;
    setUnionLzInfo(record: In<157008>): void;
    setUnionOwnMapInfo(record: In<23115>): void;
    setUnionRelation(record: In<23125>): void;
    updataTTHint(): boolean;
    updateAssisterList(record: In<23109>): void;
    updateAssistState(record: In<23089>): void;
    updateBeInvitedInfo(record: In<23057>): void;
    updateDatiFood(record: In<23124>): void;
    updateKuaFuUnionList(record: In<23127>): void;
    updateSingleAssistInfo(record: In<23091>): void;
    /** Kind 1, 2, 3 for 23064, 23066, 23068. */
    updateStorage(kind: number, record: In<23064>): void;
    updateUnionAnnounce(value: string): void;
    updateUnionBossInfo(record: In<23074>): void;
    updateUnionInfo(record: GuildInfo): void;
    updateUnionList(record: In<23003>): void;
    updateUnionListState(record: In<23002>): void;
    updateUnionSkillInfo(record: In<23079>): void;
    updateUnionYaBiao(monster: MonsterObject): void;
    updateUnionYaBiaoResult(record: In<23132>): void;
    updateZeroUnionDonate(): void;
    zhaoHuanUnionBoss(record: In<23076>): void;
    updateMapUnionYaBiaoInfo(record: { monster: MonsterBean | null; robUnionId: Long }): void;
    changeUnionApplyList(record: In<23012>): void;
    changeUnionBossList(record: In<23028>): void;
    changeUnionChallenget(record: In<23030>): void;
    changeUnionChallengetRank(record: In<23033>): void;
    setFirstRewardId(record: In<23043>): void;
    GetCall(record: In<23052>): void;
    setStorageLog(record: In<23070>): void;
    setUnionSkillInfo(record: In<23077>): void;
    setMyAssData(record: In<23110>): void;
    setUnionAffairApply(record: In<23122>): void;
    updateUnionYaBiaoInfo(record: In<23134>): void;
    getZJLDesc(level: number): string;
    updateDuoQiName(): void;
    setJuanXianState(): void;
    getJuanXianNumById(rowId: number): number;
    getttInfoByType(type: number): { type: number; level: number; exp: number } | undefined;
    getttMinLv(): number;
    checkHintByType(type: number): boolean;
    tutengUpCanCost(type: number): boolean;
    getCostBuyType(type: number): string[];
    /** The name of a post. */
    getUnionPositionLang(position: number): string;
}

/** Fixed numbers of `gd.union` that windows elsewhere use. */
export const UnionConst = {
    UNION_HZ: 20,
    UNION_FHZ: 15,
    UNION_ZL: 10,
    UNION_HF: 5,
    UNION_CY: 0,
    UnionSettingAuto: 1,
} as const;
