import type { DataBase } from '#core/DataBase';
import type { Dict } from '#core/Dict';
import type { In } from './messages';
import type { BossEntry } from './types';

/** How the present floor of a tower or cave has ended. */
export interface FloorsContract {
    /** The next floor of the tower of reincarnation can be taken on. */
    readonly canGoOn: boolean;
    /** The boss of the fire dragon's floor has fallen. */
    readonly dragonFell: boolean;
    changed(): void;
    towerEnded(record: In<240007>): void;
    dragonEnded(record: In<208003>): void;
}

/** What other code asks of `gd.boss`. */
export interface BossContract extends DataBase {
    /** By map id. */
    arpgBossInfoDic: Dict<BossEntry>;
    readonly arpgBossTimeDic: Dict<number>;
    readonly arpgMapTimeDic: Dict<number>;
    arpgBossSetDic: Dict<number>;
    bossDoubleDic: Dict<number>;
    materialbossdic: Dict<number>;
    dupCountData: Dict<number>;
    bossTypeCount: Dict<number>;
    arpgMapInfo: Dict<{ curNum: number; maxNum: number }>;
    isbossRemin: boolean;
    actBtnState: boolean;
    oldActBtnState: boolean;
    lumodupNum: number;
    gmTreasureFuli: number;
    goldBossNum: number;
    goldBossDayNum: number;
    bossSel: number;
    MingGeSel: number;
    fuliSel: number;
    bossDropCount: Dict<{ group: number; count: number }>;
    bossDropAddCount: Dict<{ group: number; count: number }>;
    reliveSet: number[];
    bossnum: Dict<{ affiliationCount: number; monsterType: number }>;
    bossbuynum: Dict<{ bugAffiliationCount: number; monsterType: number }>;
    lunhuitaData: In<240002> | null;
    worldBossHurtRank: In<209001> | null;
    worldBossResultHurtRank: In<209002> | null;
    /** Who has dealt most to the lord of guilds. */
    rankData: In<157002> | null;
    fireMonkeyInfo: In<71064> | null;
    readonly floors: FloorsContract;

    chechTianGuanRed(): boolean;
    checkCanShowDialog(mapId: number): boolean;
    checkFeishengshilianHint(): boolean;
    checkPersonalBossHint(): boolean;
    finishStage(record: In<240007>): void;
    getGlobalByBossType(monsterType: number): number[];
    getmonsterHp(monsterId: number): number | undefined;
    getYsValleyCount(rowId: number): number;
    isDakuafumap(mapId: number): boolean;
    setAllBossDropCount(record: In<30003>): void;
    setArpgBossSetInfo(record: In<73015>): void;
    setBossAssistInfo(list: string[]): void;
    setGoldBossDic(record: In<158004>): void;
    setGoldBossInfo(record: In<158003>): void;
    setLunHuiTaData(record: In<240002>): void;
    setLunHuiTaInfo(value: number): void;
    showWorldBossClosePanel(record: In<209002>): void;
    teamZhaoHuan(record: In<73038>): void;
    unionZhaohuan(record: In<73022>): void;
    updateAffiliationNum(record: In<30016>): void;
    updateARPGBoss(record: In<73010>): void;
    updateBossHp(record: In<73025>): void;
    updateCount(record: In<73021>): void;
    updateGoldBossInfo(record: In<158005>): void;
    updateGoldBossNum(record: In<158001>): void;
    updateReliveSet(list: number[]): void;
    updateWorldBossHurtRank(record: In<209001>): void;
    iskuafumap(mapId: number): boolean;
    updateBossDropCount(record: In<30004>): void;
    setAllBossAddDropCount(record: In<30005>): void;
    updateAllBossAddDropCount(record: In<30006>): void;
    getBossMaxCountById(monsterId: number): number;
    getBossDropCount(monsterId: number): number | null;
    getBossAssistInfo(bossType: number): number;
    checkTianGuanData(): void;
    getBossListByType(mapType: number, playKind: number): BossEntry[];
    setDuplicateCount(record: { duplicateId: number; count: number }[]): void;
    updateDuplicateCount(record: { duplicateId: number; count: number }): void;
}

/** Fixed numbers of `gd.boss` that windows elsewhere use. */
export const BossConst = {
    /** Bosses in the field, as a kind of play. */
    Play_Arpg: 1,
    Boss_page_Yw: 1,
    Boss_page_Mj: 2,
} as const;
