import type { DataBase } from '#core/DataBase';
import type { Dict } from '#core/Dict';
import type { In, Long, ShownBuff } from './messages';
import type { DeathRecord, Entity, PlayerObject } from './types';

/** What other code asks of `gd.arpgInst`. */
export interface ArpgInstanceContract extends DataBase {
    fightModel: number;
    freeAutoSkllID: number;
    readonly findMonsterid: number;
    readonly findNPCid: number;
    findCaiJiid: number;
    dieCount: number;
    /** The own player's last death was in one: its end tells more than any advice. */
    fellInInstance: boolean;
    /** The own player lies dead, or has just been revived elsewhere. */
    hasFallen: boolean;
    dupstate: number;
    mapskillid: number;
    mapskillLevel: number;
    digCd: number;
    biqiRank: number;
    biqiScore: number;
    biqiKill: number;
    biqiBossTime: number;
    /** When the next boss of the border battle comes, in seconds of the server. */
    biqiBossEnd: number;
    biqiBuffTime: number;
    guwuTimes: number;
    myGoldTimes: number;
    myDiamondCount: number;
    dreamlandTime: number;
    SlaveState: number;
    cfgId: number;
    createTime: number;
    endTime: number;
    autoFightType: number | undefined;
    hpRemindBol: boolean;
    issafe: boolean;
    clickType: number;
    shiftKey: boolean;
    ctrlKey: boolean;
    isDuoqi: boolean;
    diging: boolean;
    cbtRunning: boolean;
    tiantiTimeOut: boolean;
    miningTargetUid: Long | null;
    fanjiPlayer: PlayerObject | null;
    biqiRankData: In<79004>;
    biqiMyGroup: number;
    shenYuanTime: In<71076> | null;
    shenYuanRank: In<71071> | null;
    /** A text's first # field: a table id. */
    jiqingpaodianData: In<71057>;
    jianjiMonsterInfo: In<71056> | null;
    treasurePoint: { x: number; y: number }[] | null;
    mDialogNPC: Entity | null;
    monsterPanelInfo: In<67132> | null;
    /** Emptied when the player leaves a map of class 17. */
    playerMonsterArr: unknown[];
    /** By map id. */
    monsterPanelInfo2: Dict<In<67132>>;
    Slaveinfo: In<86003> | null;
    enemyArr: ({ rid: Long; name: string; career: number; sex: number; x: number; y: number } | null)[];

    /** 70004: each entry; 70005: the record. */
    addShowBuff(record: ShownBuff): void;
    getAttackerName(): { id: string; name: string }[];
    /** The talk about the followed task comes first, unless the player asks for what else the NPC offers. */
    openNPCDialog(npc: Entity, isAboutTask?: boolean): void;
    /** The player himself goes somewhere else, to talk with somebody there, or to fight somebody. */
    headFor(npcId?: number, monsterId?: number): void;
    /** Where he is flown to, he begins with this monster, if he fights by himself. */
    comeFor(monsterId: number): void;
    removeShowBuff(buffId: number): void;
    /** Like `headFor`, by what the game does for the player. Without arguments: he goes nowhere any more. */
    seek(npcId?: number, monsterId?: number): void;
    setAutoFight(mode?: number): void;
    setNowSkillCount(record: In<21005> | In<79015>): void;
    updateMonsterPanelInfo(record: In<67132>): void;
    updateReviveBuffCd(value: Long): void;
    updateSpecialBuff(record: In<70008>): void;
    stopMinig(): void;
    UpdateAttackYou(id: string, name: string): boolean;
    checkAttackYou(): string | undefined;
    checkMyAttack(targetId: string): boolean;
    setPlayerMark(playerId: string, mark: number): void;
    getShiftKey(): boolean;
    reliveHandle(record: DeathRecord): void;
    checkCJCorpse(): boolean;
    getFightModelStr(mode: number): string;
    /** The event's information record. */
    updateZombieHunter(record: unknown): void;
    updateMiGongBossState(state: number): void;
}
