/*
 * Keeps the server's latest answers about the guild league and tells observers when one is
 * replaced. The update methods store a record first and announce it afterwards, so a listener that
 * reads the model back sees the new state. From the league record and the server's clock the
 * getters derive the season, the roster, the sign-up days and the state of the donations. Calls to
 * matches combine the roster, the hours and the days; no timer runs here, so they change only when
 * the league or audition record arrives or somebody calls callToMatches.
 */
import { cm } from '#core/cm';
import type { LeaguebattleContract } from '#core/contracts/LeaguebattleContract';
import type { In, Long } from '#core/contracts/messages';
import { DataBase } from '#core/DataBase';
import { DateUtil } from '#core/DateUtil';
import { GameEvent, GameEventCenter } from '#core/GameEventCenter';
import { gd } from '#core/gd';
import { globalNumber, globalText } from '#core/globalValue';
import { Logic } from '#core/Logic';
import { uim } from '#core/late';
import { isInEvent } from '#core/logic/getInstanceType';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { blankAnswer } from '#net/messages/catalogue';
import { LeaguebattleModel } from '#net/messages/groups/LeaguebattleModel';

/** Settings with days of the month: first and last day of the sign-up, days without matches, and the donations' time. */
const DAYS = { signUp: 43323, noMatch: 43332, donationsFrom: 43353, donationsTo: 43354, donationsMinutes: 43355 };
const LEAGUE_BUTTON = 248;
/** The hours of the stages, among the events of the day. */
const [AUDITION, KNOCKOUT] = [24, 25];
const [START, END] = [0, 1];
const OUT_OF_LEAGUE = 3;

/**
 * Ids are objects, so they are compared with equals; list.includes would compare identity and miss
 * an equal id from another message. Without a list the answer is false.
 */
const includes = (list: readonly Long[] | undefined, id: Long): boolean => list?.some(one => one.equals(id)) ?? false;
/**
 * '28|29|30' becomes [28, 29, 30]. Comparing whole numbers matters: a search in the text would
 * find day 3 inside 30.
 */
const daysOf = (setting: number): number[] => globalText(setting).split('|').map(Number);
/**
 * The moment is the server's, but the day of the month is read in the time zone of the device.
 */
const today = (): number => new Date(DateUtil.serverNow()).getDate();

/** Whether it is the time of day of an event. */
function isNow(event: number): boolean {
    const row = cm.dailyActivityTime[event];
    if (!row) return false;
    // The start itself counts as inside and the end as outside: the start must be reached and
    // something must be left until the end.
    return DateUtil.getActivityForeshow(row, START, true) <= 0 && DateUtil.getActivityForeshow(row, END, true) > 0;
}

/** The league of the guilds: who takes part, its matches, donations and bets. */
export class LeaguebattleData extends DataBase implements LeaguebattleContract {
    DFLSInfo: In<281005> | null = null;
    DFLSBattleInfo: In<281008> | null = null;
    haiXuanJinJiInfo: In<281011> = [];
    taoTaiBattleInfo: In<281013> = [];
    huangGongScoreInfo: In<281014> | null = null;
    /**
     * Server time at which the palace scores arrived; 0 until then.
     */
    palaceToldAt = 0;
    gameReadyCountDownInfo: In<281029> | null = null;
    winUnionInfo: Long | null = null;
    haiXuanRankInfo: In<281032> = [];
    juanXianInfo: In<281022> = blankAnswer(281022);
    jiangJin = 0;
    jingCaiInfo: In<281015> = blankAnswer(281015);
    jingCaiRankArr: In<281018> = [];
    /** The stages to which the player has been called. */
    private called: number[] = [];

    /**
     * Below the level that the league's window needs, nothing is asked, so the fields keep their
     * blank values.
     */
    override sendLoginReq(): void {
        if (!Logic.checkOpenLevel(UIType.LianSaiPop)) return;
        LeaguebattleModel.ins().send4();
        LeaguebattleModel.ins().send7();
        LeaguebattleModel.ins().send12();
    }

    UpdateDFLSInfo(record: In<281005>): void {
        this.DFLSInfo = record;
        this.sendNotif(Notif.leagueInfoChanged);
        // The roster may have changed with the record: a player who was added is called now, and
        // one who was removed has his call withdrawn.
        this.callToMatches();
        const event = this.isOpen() ? GameEvent.refreshActivityButton : GameEvent.removeActivityButton;
        GameEventCenter.Instance.dispatcher(event, LEAGUE_BUTTON);
    }

    updateDFLSBattleInfo(record: In<281008>): void {
        this.DFLSBattleInfo = record;
        this.sendNotif(Notif.leagueAuditionArrived);
        // The audition counts only once this record is there, so its arrival alone can make a call
        // due.
        this.callToMatches();
    }

    /** Calls the player once to each match of his guild in which he takes part. `again`: also if he knows. */
    callToMatches(again = false): void {
        // With nothing remembered, a running stage differs from the memory again and sends 1 once
        // more; a stage that isn't running stays silent.
        if (again) this.called = [];
        // For somebody outside the confirmed roster the list is empty, which withdraws calls made
        // earlier.
        const stages = this.checkInparticipants(gd.player.uid) ? this.stagesNow() : [];
        for (const [stage, news] of [
            [AUDITION, Notif.auditionCall],
            [KNOCKOUT, Notif.knockoutCall],
        ] as const) {
            const isCalled = stages.includes(stage);
            // Only a change is sent: 1 when a stage begins for this player, 0 when it ends.
            // Repeated checks during the same evening therefore send nothing.
            if (isCalled !== this.called.includes(stage)) this.sendNotif(news, Number(isCalled));
        }
        // Replaced after the loop, because the comparison needs the stages of the previous check.
        this.called = stages;
    }

    updateHaiXuanJinJiInfo(list: In<281011>): void {
        this.haiXuanJinJiInfo = list;
        this.sendNotif(Notif.leaguePromotionsArrived);
    }

    updateTaoTaiBattleInfo(list: In<281013>): void {
        this.taoTaiBattleInfo = list;
        this.sendNotif(Notif.leagueKnockoutArrived);
    }

    updateDFLSHuangGongScoreInfo(record: In<281014>): void {
        this.huangGongScoreInfo = record;
        this.palaceToldAt = DateUtil.serverNow();
        this.sendNotif(Notif.leaguePalaceScores);
    }

    updateJingCaiInfo(record: In<281015>): void {
        this.jingCaiInfo = record;
        this.sendNotif(Notif.leagueBetsChanged);
    }

    updateJingCaiRank(list: In<281018>): void {
        this.jingCaiRankArr = list;
        this.sendNotif(Notif.leagueBetRankArrived);
    }

    updateJuanXianInfo(record: In<281022>): void {
        this.juanXianInfo = record;
        this.sendNotif(Notif.leagueDonationsChanged);
    }

    updateJiangJin(value: number): void {
        this.jiangJin = value;
        this.sendNotif(Notif.leaguePrizePoolChanged);
    }

    updateWinUnionInfo(value: Long): void {
        this.winUnionInfo = value;
        this.sendNotif(Notif.leagueWinnerArrived);
        // The winner is stored and announced everywhere, but the dialog is offered only to a
        // player for whom isInEvent confirms one of these two names.
        if (isInEvent('liansaitaotai', 'liansaitaotai_huanggong')) uim.offer(UIType.LianSaiResultDialog);
    }

    updateGameReadyCountDownInfo(record: In<281029>): void {
        this.gameReadyCountDownInfo = record;
        this.sendNotif(Notif.leagueReadyCountdown);
    }

    updateDFLSHaiXuanRankInfo(list: In<281032>): void {
        this.haiXuanRankInfo = list;
        this.sendNotif(Notif.leagueAuditionRank);
    }

    isOpen(): boolean {
        return this.getSeason() >= 1;
    }

    getDFLSseason(): number {
        return this.getSeason();
    }

    getSeason(): number {
        return this.DFLSInfo?.season ?? 0;
    }

    /** Out of the league. */
    isTaotai(): boolean {
        // No record counts as out of the league here, while getTaoTaiType answers 0 in that case.
        return !this.DFLSInfo || this.DFLSInfo.taoTaiType === OUT_OF_LEAGUE;
    }

    getTaoTaiType(): number {
        return this.DFLSInfo?.taoTaiType ?? 0;
    }

    /** The guild's ticket is used. */
    getIsJoin(): boolean {
        return this.DFLSInfo?.acquireQualificationCertificate ?? false;
    }

    /** The guild may compete. */
    getIsBiSai(): boolean {
        return this.DFLSInfo?.qualifications ?? false;
    }

    getChangeCount(): number {
        return this.DFLSInfo?.changeParticipantsTime ?? 0;
    }

    /**
     * Hands out the record's own array, not a copy, so a caller that changes it changes the record
     * too.
     */
    getparticipants(): Long[] {
        return this.DFLSInfo?.participants ?? [];
    }

    getpreParticipants(): Long[] {
        return this.DFLSInfo?.preParticipants ?? [];
    }

    /** Who is shown as taking part: the roster that is edited, while it may be edited. */
    roleList(): Long[] {
        const [confirmed, edited] = [this.getparticipants(), this.getpreParticipants()];
        // On days with matches the confirmed roster is binding, whatever has been edited.
        if (!this.isNoBiSaiTime()) return confirmed;
        // Order counts: confirmed 1, 2 and edited 2, 1 differ, so the edited list is shown. An
        // empty confirmed roster also leads to the edited one.
        const isSame = confirmed.length === edited.length && confirmed.every((id, at) => edited[at]?.equals(id));
        return confirmed.length && isSame ? confirmed : edited;
    }

    roleTmpList(): Long[] {
        return this.getpreParticipants();
    }

    checkInList(roleId: Long): boolean {
        return this.checkInpreParticipants(roleId);
    }

    checkInpreParticipants(roleId: Long): boolean {
        return includes(this.DFLSInfo?.preParticipants, roleId);
    }

    checkInparticipants(roleId: Long): boolean {
        return includes(this.DFLSInfo?.participants, roleId);
    }

    /** 1 on the days of the sign-up. */
    getReadyDay(): number {
        // Both ends belong to the sign-up: '1|7' covers days 1 to 7. The first day must not be the
        // greater one, or no day matches.
        const [from = 0, to = 0] = daysOf(DAYS.signUp);
        return Number(today() >= from && today() <= to);
    }

    isNoBiSaiTime(): boolean {
        return daysOf(DAYS.noMatch).includes(today());
    }

    /**
     * The audition is fought between the sign-up and the first round, which begins with the promoted guilds. Nobody is
     * called before it is known who fights there.
     */
    private stagesNow(): number[] {
        const days = Object.values(cm.dftime).map(({ day }) => day);
        // With rounds on days 10 and 12, day 8 is still before them, provided it isn't a day
        // without matches and no promoted guild has been reported. An empty table gives a minimum
        // of Infinity, so every day lies before it.
        const isBefore = !this.isNoBiSaiTime() && today() < Math.min(...days) && !this.haiXuanJinJiInfo.length;
        const isAudition = isBefore && this.DFLSBattleInfo !== null;
        // The hour must fit for both stages. The knockout also needs today to be one of the listed
        // days: with 10 and 12, day 11 gives nothing.
        return [AUDITION, KNOCKOUT].filter(
            stage => isNow(stage) && (stage === AUDITION ? isAudition : days.includes(today())),
        );
    }

    /** Donations: 0 not yet, 1 now, 2 over; and when they end. */
    getJuanXianHuoDongState(): { state: number; endTime: number } {
        // Read once, so that both bounds and the comparisons refer to the same moment.
        const now = DateUtil.serverNow();
        // Midnight of the given day in the current month, as milliseconds, which setDate returns.
        const dayAt = (day: number): number => {
            const date = new Date(now);
            date.setHours(0, 0, 0, 0);
            return date.setDate(day);
        };
        // Minutes are counted from midnight of the last day: day 4 and 60 minutes end at 01:00 on
        // the 4th.
        const endTime = dayAt(globalNumber(DAYS.donationsTo)) + globalNumber(DAYS.donationsMinutes) * 60_000;
        if (now < dayAt(globalNumber(DAYS.donationsFrom))) return { state: 0, endTime };
        // The end itself already counts as over.
        return { state: now < endTime ? 1 : 2, endTime };
    }
}
