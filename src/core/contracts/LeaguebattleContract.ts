/*
 * Gathers many separate league messages and answers questions about season, stage and participants
 * from them. Each message has its own update method, so the records can be of different ages when
 * read together. Several records may be null while others may not, so the check needed depends on
 * the field.
 */
import type { DataBase } from '#core/DataBase';
import type { In, Long } from './messages';

/** What other code asks of `gd.leaguebattleData`. */
export interface LeaguebattleContract extends DataBase {
    DFLSInfo: In<281005> | null;
    DFLSBattleInfo: In<281008> | null;
    haiXuanJinJiInfo: In<281011>;
    taoTaiBattleInfo: In<281013>;
    /**
     * Read it together with palaceToldAt: told at 10000 and read at 14000, the present holder has
     * held the palace 4 seconds longer than the message says.
     */
    huangGongScoreInfo: In<281014> | null;
    /** When that was told, in ms of the server: whoever holds the palace has held it longer since. */
    palaceToldAt: number;
    gameReadyCountDownInfo: In<281029> | null;
    winUnionInfo: Long | null;
    haiXuanRankInfo: In<281032>;
    juanXianInfo: In<281022>;
    jiangJin: number;
    jingCaiInfo: In<281015>;
    jingCaiRankArr: In<281018>;

    /**
     * The flag is optional, so implementations must treat a missing value as a valid call.
     */
    callToMatches(again?: boolean): void;
    getDFLSseason(): number;
    getIsBiSai(): boolean;
    getIsJoin(): boolean;
    getReadyDay(): number;
    getTaoTaiType(): number;
    isNoBiSaiTime(): boolean;
    updateDFLSBattleInfo(record: In<281008>): void;
    updateDFLSHaiXuanRankInfo(record: In<281032>): void;
    updateDFLSHuangGongScoreInfo(record: In<281014>): void;
    UpdateDFLSInfo(record: In<281005>): void;
    updateGameReadyCountDownInfo(record: In<281029>): void;
    updateHaiXuanJinJiInfo(record: In<281011>): void;
    updateJiangJin(value: number): void;
    updateJingCaiInfo(record: In<281015>): void;
    updateJingCaiRank(record: In<281018>): void;
    updateJuanXianInfo(record: In<281022>): void;
    updateTaoTaiBattleInfo(record: In<281013>): void;
    updateWinUnionInfo(value: Long): void;
    getSeason(): number;
    getChangeCount(): number;
    isOpen(): boolean;
    isTaotai(): boolean;
    /**
     * Returns Long ids rather than players; for a membership test, use the check methods instead
     * of comparing Long objects by identity.
     */
    getparticipants(): Long[];
    getpreParticipants(): Long[];
    roleList(): Long[];
    roleTmpList(): Long[];
    checkInList(roleId: Long): boolean;
    checkInpreParticipants(roleId: Long): boolean;
    checkInparticipants(roleId: Long): boolean;
    /**
     * Returns state and endTime together, so callers get both from a single evaluation.
     */
    getJuanXianHuoDongState(): { state: number; endTime: number };
}
