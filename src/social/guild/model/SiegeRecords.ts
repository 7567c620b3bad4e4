/*
 * Stores what the server tells about the castle siege, guild challenges, guild bosses and calls
 * for help, and notifies observers of most changes. The bosses need some reckoning:
 * `setUnionLzInfo` turns elapsed time into a stage and its end, and `getUnionBossTrueHp` works out
 * the remaining health from these, so the first must have run before the second can answer for a
 * staged boss. Calls for help live in `assistList`, which is filled as a whole and then changed
 * call by call through their record ids.
 */
import type { AssistCall, In, ShobakRoleBean } from '#core/contracts/messages';
import { DataBase } from '#core/DataBase';
import { DateUtil } from '#core/DateUtil';
import type { Dict } from '#core/Dict';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import { Notif } from '#core/Notif';
import { MapClass } from '#core/registries/MapClass';
import { StringUtil } from '#core/StringUtil';
import { present } from '../../shared/present';

/** Lengths of the three stages of the guild's boss, in seconds, and the pause between two. */
const [STAGE_LENGTHS, PAUSE] = [16901, 5];
/** Classes of maps whose boss weakens with time. */
const [STAGED, INSTANCE] = [MapClass.stagedGuildBoss, MapClass.guildBoss];
/**
 * The kinds of update that `updateSingleAssistInfo` tells apart; any other kind replaces the call
 * where it stands.
 */
const NEW_CALL = 1;
const ENDED_CALL = 2;

/** What guilds fight for: the castle, challenges and bosses; and their calls for help. */
export class SiegeRecords extends DataBase {
    sbkMbState = 0;
    /** Who stands for the first three guilds. */
    sbkLeaderBean: ShobakRoleBean | null = null;
    sbkSecondBean: ShobakRoleBean | null = null;
    sbkThirdBean: ShobakRoleBean | null = null;
    /** The guild that holds the castle. */
    skbUnionName = '';
    /** How the rewards are shared out, and until when (ms). */
    sbkFPState = 0;
    sbkFPTime = 0;
    sbkFPRewardState: In<40018>['rewardState'] = [];
    sbkFPInfo: In<40018> | null = null;
    sbkOpenCount = 0;
    /** In seconds. */
    sbkStartTime = 0;
    sbkLastTime = 3600;
    sbkHistory: string[] = [];
    sbkCurUnionList: NonNullable<In<40006>['unionInfos'][number]>[] = [];
    sbkCurPersonList: In<40006>['personInfos'] = [];
    sbkAllPersonList: In<40006>['systemScoreInfos'] = [];
    sbkUnionList: NonNullable<In<40002>['rankInfos'][number]>[] = [];
    sbkUnionPList: NonNullable<In<40002>['rankInfos'][number]>[] = [];
    warlordUnion: In<40009> | null = null;
    diaoxDieCoolTime = 0;

    unionChallengetInfo: In<23030> | null = null;
    unionChallengetRankInfo: In<23033> = [];
    rankRewardInfo: In<23043> = [];
    nextChallengetId = 0;

    unionBossInfo: In<23028> = [];
    /** Monster -> how it fares. */
    unionBossDic: Dict<In<23074>> = {};
    /** Monster -> the map it was called to. */
    unionBosslidDic: Dict<number> = {};
    /** Stage of the guild's boss, from 0 to 2. */
    bossType = 0;
    /** What was left of the stage when it was last told, in ms. */
    serSetDieTime = 0;
    /**
     * The server time in ms at which the present stage ends, set by `setUnionLzInfo`.
     */
    unionLzDieTime = 0;

    assistList: AssistCall[] = [];
    myAssData: AssistCall | null = null;
    /** Who answered the own call. */
    assisterList: In<23109> = [];

    /** Lists of guilds have type 1, all others name persons. */
    setShobakRankInfo({ rankInfos, type }: In<40002>): void {
        const ranks = present(rankInfos);
        if (type === 1) this.sbkUnionList = ranks;
        else this.sbkUnionPList = ranks;
        this.sendNotif(Notif.siegeRanksArrived);
    }

    setShobakMBInfo(record: In<40004>): void {
        const { leaderBean } = record;
        // Without a leader in the record the name known so far stays, while `sbkLeaderBean`
        // becomes null.
        if (leaderBean) this.skbUnionName = leaderBean.unionName;
        this.sbkMbState = record.state;
        this.sbkLeaderBean = leaderBean;
        this.sbkSecondBean = record.secondBean;
        this.sbkThirdBean = record.thirdBean;
        this.sbkFPState = record.fiveState;
        this.sbkStartTime = record.nextStartTime;
        this.sbkFPRewardState = record.rewardState;
        this.sbkFPTime = record.rewardDealLineTime.toNumber();
        this.sbkOpenCount = record.count;
        this.sendNotif(Notif.siegeStateArrived);
    }

    /** Empty lists say nothing new. */
    getSbkCurRankInfo({ unionInfos, personInfos, systemScoreInfos }: In<40006>): void {
        // Each list is judged by itself, so a record that brings only persons leaves the guilds as
        // they were. Guilds are put in order of rank, the first on top.
        if (unionInfos.length) this.sbkCurUnionList = present(unionInfos).sort((a, b) => a.rank - b.rank);
        if (personInfos.length) this.sbkCurPersonList = personInfos;
        if (systemScoreInfos.length) this.sbkAllPersonList = systemScoreInfos;
        this.sendNotif(Notif.siegeRanksArrived);
    }

    setShobakHistoryInfo(list: string[]): void {
        this.sbkHistory = list;
        this.sendNotif(Notif.siegeHistoryArrived);
    }

    getWarlordUnion(record: In<40009>): void {
        this.warlordUnion = record;
        this.sendNotif(Notif.castleHolderArrived);
    }

    changeUnionChallenget(record: In<23030>): void {
        this.unionChallengetInfo = record;
        this.sendNotif(Notif.guildChallengeArrived);
    }

    changeUnionChallengetRank(record: In<23033>): void {
        this.unionChallengetRankInfo = record;
        this.sendNotif(Notif.guildChallengeRankArrived);
    }

    setFirstRewardId(record: In<23043>): void {
        this.rankRewardInfo = record;
        this.sendNotif(Notif.guildChallengeArrived);
    }

    changeUnionBossList(record: In<23028>): void {
        this.unionBossInfo = record;
        this.sendNotif(Notif.guildBossListArrived);
    }

    updateUnionBossInfo(record: In<23074>): void {
        this.unionBossDic[record.monsterId] = record;
        this.sendNotif(Notif.guildBossListArrived);
    }

    zhaoHuanUnionBoss({ monsterId, mapId }: In<23076>): void {
        this.unionBosslidDic[monsterId] = mapId;
        this.sendNotif(Notif.guildBossListArrived);
    }

    /**
     * Finds the stage by adding up lengths and pauses. With lengths of 600 s, the stages run from
     * 0 to 600, 605 to 1205 and 1210 to 1810. A time of 599 is in stage 0, 605 in stage 1 and 1809
     * in stage 2.
     */
    setUnionLzInfo(record: In<157008> | null): void {
        if (!record) return;
        const dieTimes = [record.boss1dieTime, record.boss2dieTime, record.boss3dieTime];
        let end = 0;
        for (const [stage, length] of StringUtil.splitNum(globalText(STAGE_LENGTHS)).slice(0, 3).entries()) {
            const time = record.continueTime.toNumber();
            end += length;
            // The end itself no longer belongs to the stage: at 600 the first pause has begun.
            if (time < end) {
                this.bossType = stage;
                // A time of 0 counts like a missing one and leaves the former value.
                this.serSetDieTime = dieTimes[stage]?.toNumber() || this.serSetDieTime;
                break;
            }
            end += PAUSE;
            // In a pause nothing is left, and `bossType` stays as it was. No pause follows the
            // last stage, so from 1810 on the loop ends without touching either field.
            if (stage < 2 && time < end) {
                this.serSetDieTime = 0;
                break;
            }
        }
        // Turns what is left into a point in time, so that the health can be worked out later
        // without new word from the server. In a pause this is the present moment, which makes the
        // health 0.
        this.unionLzDieTime = DateUtil.serverNow() + this.serSetDieTime;
    }

    /** What a boss has left: it weakens evenly until its time is over. */
    getUnionBossTrueHp(maxHp: number, mapClass: number): number {
        // These two are in seconds, unlike `unionLzDieTime`; hence the factor for the end below.
        const { createTime, endTime } = gd.arpgInst;
        const lengths = StringUtil.splitNum(globalText(STAGE_LENGTHS));
        // Length in seconds and end in ms. A staged boss takes them from the present stage, an
        // instance boss from the life of its map; other classes get zeros and so no health.
        const [length, end] =
            mapClass === STAGED
                ? [lengths[this.bossType] ?? 0, this.unionLzDieTime]
                : mapClass === INSTANCE
                  ? [endTime - createTime, endTime * 1000]
                  : [0, 0];
        const left = end - DateUtil.serverNow();
        // With 1000 at most and 300000 ms left of 600 s, this gives 1000 * 300000 / 600000 = 500.
        // The test of `length` also prevents a division by zero.
        return length > 0 && left > 0 ? (maxHp * left) / (length * 1000) : 0;
    }

    setAssistInfo(record: In<23087>): void {
        this.assistList = present(record);
        // The flag tells observers whether any call is left.
        this.sendNotif(Notif.guildAssistCallsChanged, this.assistList.length > 0);
    }

    updateSingleAssistInfo({ type, infos }: In<23091>): void {
        if (infos && type === NEW_CALL) {
            this.assistList.push(infos);
            // The player's own call joins the list but is not passed on to `gd.assist`.
            if (!infos.seekerId.equals(gd.player.uid)) gd.assist.updateUnionData(infos);
        } else if (infos) {
            const at = this.assistList.findIndex(({ recordId }) => recordId.equals(infos.recordId));
            // Removes an ended call or puts the newer record in its place, so the order of the
            // others is kept. A call not in the list changes nothing.
            if (at >= 0) this.assistList.splice(at, 1, ...(type === ENDED_CALL ? [] : [infos]));
            this.sendNotif(Notif.guildAssistCallsChanged, this.assistList.length > 0);
        }
        this.sendNotif(Notif.guildAssistCallUpdated);
    }

    /** A call that is over leaves the list. */
    updateAssistState({ recordId, state }: In<23089>): void {
        // State 0 ends the call; with other states observers are told but the list stays.
        if (state === 0) this.assistList = this.assistList.filter(call => !call.recordId.equals(recordId));
        this.sendNotif(Notif.guildAssistCallUpdated);
    }

    updateAssisterList(record: In<23109>): void {
        this.assisterList = record;
        this.sendNotif(Notif.guildAssistCallUpdated);
    }

    setMyAssData(record: In<23110>): void {
        // An empty answer keeps the call known before.
        if (record) this.myAssData = record;
    }
}
