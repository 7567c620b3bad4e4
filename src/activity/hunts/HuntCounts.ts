/*
 * Keeps the hunt counters that server messages bring and tells listeners when they change. One
 * message type carries counts for several kinds of hunt, so the activity's table row, or the hunt
 * shown now, decides which field takes the number. Some messages replace what is known and others
 * merge into it, and values are stored before the notice goes out so that listeners read the new
 * ones. Find logs go into the lists inherited from the base class.
 */
import { cm } from '#core/cm';
import type { In, SpecialCountBean } from '#core/contracts/messages';
import type { Dict } from '#core/Dict';
import { Notif } from '#core/Notif';
import { HuntRecords, present } from './HuntRecords';

/** What the server counts. */
const HUNT_TOTAL_NUM = 'HUNT_TOTAL_NUM';
const HUNT_TOTAL_RATE_NUM = 'HUNT_TOTAL_RATE_NUM';
const HUNT_ACTIVITY_FREE_TIME = 'HUNT_ACTIVITY_FREE_TIME';

/** Show types and types of the activities whose hunts are counted apart. */
const SHOW = { special: 103701, festival: 103702, lucky: 103704, free: 102, pearls: [13, 17] };
const TYPE = { holiday: 19992, special: 19994 };

/** How often the player has hunted, in each kind of hunt. */
export abstract class HuntCounts extends HuntRecords {
    /** Today, in the main hunt. */
    dayCount = 0;
    activitydayCount = 0;
    actDayCountById: Dict<number> = {};
    xunbaoCounts = 0;
    /**
     * `null` until the full state has arrived; draws that come before it are dropped.
     */
    Xunbao8888Info: In<11026> | null = null;
    /** Treasure -> how many were found. */
    Xunbao8888List: Dict<number> = {};
    /**
     * Keyed by activity id, whereas the festival and holiday counts below are single numbers.
     */
    teJieXunBaoCountDic: Dict<number> = {};
    zhongYuanXunBaoCount = 0;
    jiaRiXunBaoCount = 0;
    activityFreeTime = 0;
    mibaoNewCount: Dict<number> = {};
    longzhuData: Dict<number> = {};

    /**
     * Empties the shared log, as this message is used for its count alone.
     */
    setActivityRecordsInfo({ huntCount }: In<11014>): void {
        this.records = [];
        this.tellDayCount(huntCount);
        this.sendNotif(Notif.huntRecordsChanged);
    }

    setRecordsInfo(record: In<11007>): void {
        const { equipHuntExtInfo } = record;
        // The equipment part may be absent; the earlier equipment records and weekly count then
        // stay.
        if (equipHuntExtInfo) {
            this.equipRecord = equipHuntExtInfo.drawRecord;
            this.equipTime = equipHuntExtInfo.weekHuntCount;
        }
        this.records = this.recordsOf(record.records);
        this.myRecords = this.recordsOf(record.record);
        // Told before the records notice, so that its listeners already find the new day count.
        this.tellDayCount(record.huntCount);
        this.sendNotif(Notif.huntRecordsChanged);
    }

    setXunbao8888Info(record: In<11026>): void {
        this.Xunbao8888Info = record;
        this.countTreasures(record.specialList);
    }

    /** A draw; it counts only after the counts themselves have arrived. */
    updateXunbao8888Info(record: In<11025>): void {
        if (!this.Xunbao8888Info) return;
        const { activityId, todayCount, summaryCount, specialList } = record;
        // Copies the stored message and replaces three fields, because a draw doesn't stand for
        // the whole state.
        this.Xunbao8888Info = { ...this.Xunbao8888Info, activityId, todayCount, summaryCount };
        this.countTreasures(specialList);
        this.sendNotif(Notif.huntResultArrived, record);
    }

    updateXunbao8888Log({ records, recordByPrivate }: In<11027>): void {
        this.records = this.recordsOf(records);
        this.myRecords = this.recordsOf(recordByPrivate);
        this.sendNotif(Notif.mapHuntLogChanged);
    }

    setChangeRecord({ groupCounts }: Pick<In<4141>, 'groupCounts'>): void {
        // Sums over the groups without the `null` entries: counts of 3 and 4 give 7, an empty list
        // gives 0.
        this.xunbaoCounts = present(groupCounts).reduce((sum, { count }) => sum + count, 0);
    }

    updateTeJieXunBaoCount(record: In<11032>): void {
        const { activityId } = record;
        // An activity without a table row gets zeros, matches none of the kinds and changes no
        // count; the notice is still sent.
        const { showType = 0, activityType = 0 } = cm.activitys[activityId] ?? {};
        const total = countOf(record, HUNT_TOTAL_NUM);
        // A missing entry leaves the old count alone, while a 0 from the server is stored.
        if (total !== undefined) {
            // The order matters: a row of the special type is counted here even if its show type
            // is that of the festival.
            if (showType === SHOW.special || activityType === TYPE.special)
                this.teJieXunBaoCountDic[activityId] = total;
            else if (showType === SHOW.festival) this.zhongYuanXunBaoCount = total;
            else if (activityType === TYPE.holiday) this.jiaRiXunBaoCount = total;
        }
        // Apart from the total, since free hunts can be reported without one; a missing entry
        // keeps the last value.
        if (showType === SHOW.free)
            this.activityFreeTime = countOf(record, HUNT_ACTIVITY_FREE_TIME) ?? this.activityFreeTime;
        this.sendNotif(Notif.ringHuntCountsChanged, record);
    }

    updateChoujiangNew(record: In<11032>): void {
        const isLucky = cm.activitys[record.activityId]?.showType === SHOW.lucky;
        // Unlike the counts above, a missing total becomes 0 here, and so does the count of an
        // activity that isn't of the lucky kind.
        this.mibaoNewCount[record.activityId] = (isLucky && countOf(record, HUNT_TOTAL_NUM)) || 0;
        this.sendNotif(Notif.luckyHuntCountChanged, record);
    }

    updateLongZhuData(record: In<11032>): void {
        // Goes by the hunt on display, not by the activity in the message, so the counts are
        // ignored while another kind is shown.
        if (!SHOW.pearls.includes(this.currentShowType)) return;
        const count = countOf(record, HUNT_TOTAL_RATE_NUM);
        // Replaces the whole dictionary: it holds one activity at most, and none if the rate is
        // missing.
        this.longzhuData = count === undefined ? {} : { [record.activityId]: count };
        this.sendNotif(Notif.pearlCountsChanged);
    }

    /** Of the hunt that a window or a map shows now; 0: none. */
    protected abstract get currentShowType(): number;

    protected tellDayCount(count: number): void {
        this.dayCount = count;
        this.sendNotif(Notif.huntDayCountChanged, count);
    }

    /**
     * Merges by treasure: with 2 of treasure 5 known, a list that has 1 of treasure 7 leaves both.
     * If an id occurs twice, the later entry wins.
     */
    private countTreasures(list: readonly (SpecialCountBean | null)[]): void {
        for (const { treasureId, count } of present(list)) this.Xunbao8888List[treasureId] = count;
        this.sendNotif(Notif.mapHuntCountsChanged);
    }
}

/**
 * Answers `undefined` for a counter that isn't listed, which callers tell apart from a count of 0.
 */
const countOf = ({ specialPersonList }: In<11032>, treasure: string): number | undefined =>
    present(specialPersonList).find(entry => entry.treasure === treasure)?.count;
