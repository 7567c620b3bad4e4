/*
 * Turns server messages about hunts and runes into state that pages read, and tells listeners
 * about most changes by notification. A hunt result is stored by `won` before anything is sent,
 * and a delayed call then scatters its items around the player. Runes take a path of their own: a
 * full list replaces what is held, while a change is merged into it. The rune lists and their
 * dictionaries hold the same objects, and the methods must keep each pair in step.
 */
import { ActivityTimeUtil } from '#core/ActivityTimeUtil';
import { activitiesBy } from '#core/activitiesBy';
import { cm } from '#core/cm';
import type { In } from '#core/contracts/messages';
import type { XunBaoContract } from '#core/contracts/XunBaoContract';
import { DateUtil } from '#core/DateUtil';
import type { Dict } from '#core/Dict';
import { gd } from '#core/gd';
import { emIns } from '#core/late';
import { Notif } from '#core/Notif';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { CrossyijiModel } from '#net/messages/groups/CrossyijiModel';
import { HuntModel } from '#net/messages/groups/HuntModel';
import { clock } from '#platform/clock';
import type { DropEntity } from '#world/entities/DropEntity';
import { present } from './HuntRecords';
import { MapHunt, type Winnings } from './MapHunt';
import { drop, scatter } from './scatter';

type RuneSlot = { index: number; itemId: number };
type RunePlace = { index: number; level: number; luck: number };

/** Hunts whose counts are asked for at the login. */
const ASKED: readonly number[] = [103701, 102];
/** An activity that counts the hunts of others. */
const HERO_RECRUITS = 200193;
/** What was won lies there after a moment, and has gone to the player after another. */
const [LANDS, GONE] = [500, 2000];
/** Places of runes that grow. */
const RUNE_PLACES = [15, 16, 17, 18, 19, 20, 21, 22];

/** Treasure hunts: what the server last said about them, and what players see of their results. */
export class XunBaoData extends MapHunt implements XunBaoContract {
    /** What was won and flies to the player now. */
    dropEntitys: DropEntity[] = [];
    runsArr: RuneSlot[] = [];
    /**
     * The slots of `runsArr` by their index; `setRunesInfo` writes both together.
     */
    runsDataDic: Dict<RuneSlot> = {};
    /**
     * Empty until `runesPosition` first runs; from then on the list has one entry for each of the
     * eight places.
     */
    runesPositionInfo: { fightPower: number; runePositionList: RunePlace[] } = { fightPower: 0, runePositionList: [] };
    runesPositionDic: Dict<RunePlace> = {};
    showRewardDialog = true;
    showXBHSAlert = true;
    ask_xunbao = true;
    storeExchangeShowAlert = true;
    xunbaoRecycleTips = true;
    /** The player buys what a hunt lacks without being asked. */
    xunbaoTips = false;
    xunbaoTips2 = false;
    isXunbao = true;
    isJumpXunbao = false;
    xunbaoQuality = 0;
    XunBaoShowEff = false;
    SzBlessings = 0;
    SzWeekTime = 0;
    SzFreeTime = 0;

    override sendLoginReq(): void {
        CrossyijiModel.ins().send4();
        for (const { id } of ASKED.flatMap(showType => activitiesBy('showType', showType))) HuntModel.ins().send33(id);
    }

    /**
     * `won` has to run first, because the timer takes `xunbaomsg` when it fires and not the record
     * passed in here.
     */
    showHuntResult(record: In<11003>): void {
        this.won(record);
        this.tellDayCount(record.huntCount);
        this.sendNotif(Notif.huntFinished);
        clock.after(LANDS, () => this.addEffDrop(this.xunbaomsg));
    }

    showActivityHuntResult(record: In<11012>): void {
        const { activityId, huntCount } = record;
        this.won(record);
        // The count is kept twice: by activity for lookups, and as the latest one whatever the
        // activity.
        this.activitydayCount = this.actDayCountById[activityId] = huntCount;
        this.sendNotif(Notif.huntDayCountChanged, huntCount);
        this.sendNotif(Notif.huntResultArrived, record);
        // `CountHuntPage` opens its result panel on this one, so the counts above are already up
        // to date when it draws.
        this.sendNotif(Notif.huntResultShown, record);
        gd.angler.checkRongyaobaozangHint();
        if (ActivityTimeUtil.checkActivityState(cm.activitys[HERO_RECRUITS]))
            ActivityModel.ins().send204(HERO_RECRUITS);
        clock.after(LANDS, () => {
            this.addEffDrop(this.xunbaomsg);
            // Recycling waits until the drops have been scattered, and needs both the bag's
            // setting and the privilege.
            if (gd.bag.autoRecycleBoo && gd.privilege.zidonghuishou) this.autoRecycle();
        });
    }

    /**
     * Ends a hunt without `won`: `xunbaomsg` and `xunbaoTime` keep their values and nothing is
     * scattered. Here `huntResultArrived` carries a reward id, whereas `showActivityHuntResult`
     * sends the whole record with it, so listeners have to cope with both.
     */
    xunbaoEnd(record: In<4142>): void {
        this.setChangeRecord(record);
        this.xunbaoRecycleFlag = true;
        gd.angler.checkRongyaobaozangHint();
        this.sendNotif(Notif.huntResultArrived, record.rewardId);
        const { miBaoHaoLi } = gd.activity;
        if (miBaoHaoLi) ActivityModel.ins().send204(miBaoHaoLi.activityId);
    }

    /** Scatters what was won around the player; it flies into the player by itself. */
    override addEffDrop(result: Winnings | null): void {
        const { firstPlayer } = emIns;
        if (!result || !firstPlayer) return;
        const cells = scatter(result.item.length);
        const drops = result.item.flatMap((thing, at) => {
            // Items and cells are matched by position, so an empty entry leaves its cell free. An
            // item without a cell lands on the player's own cell.
            const [x = 0, y = 0] = cells[at] ?? [];
            return thing ? drop(thing, firstPlayer.gridX + x, firstPlayer.gridY + y, true) : [];
        });
        this.dropEntitys.push(...drops);
        // Removes just the drops of this call, so batches that overlap leave one by one. The delay
        // counts from the scattering: a result that arrives at 0 lands at 500 and is cleared at
        // 2500.
        clock.after(GONE, () => {
            this.dropEntitys = this.dropEntitys.filter(entity => !drops.includes(entity));
        });
    }

    setRunesInfo(list: RuneSlot[]): void {
        this.runsArr = list;
        this.runsDataDic = Object.fromEntries(list.map(slot => [slot.index, slot]));
        this.sendNotif(Notif.runeSlotsChanged, list);
    }

    /**
     * Merges by index, and the newcomer wins: slots 1 and 2 with a change for 2 give the old 1 and
     * the new 2, in ascending order of index. An empty list changes nothing and sends no
     * notification.
     */
    changeRunesInfo(list: RuneSlot[]): void {
        if (list.length) this.setRunesInfo(Object.values({ ...this.runsDataDic, ...byIndex(list) }));
    }

    runesPosition({
        fightPower,
        runePositionList,
    }: {
        fightPower: number;
        runePositionList: (RunePlace | null)[];
    }): void {
        const told = byIndex(present(runePositionList));
        // Builds the list from the fixed places and not from the message: a place the server left
        // out gets level 0 and luck 0, and an index outside 15 to 22 is dropped.
        const places = RUNE_PLACES.map(index => told[index] ?? { index, level: 0, luck: 0 });
        this.runesPositionInfo = { fightPower, runePositionList: places };
        this.runesPositionDic = byIndex(places);
    }

    runesImprove(msg: { fightPower: number; runesPositionBean: RunePlace }): void {
        const { fightPower, runesPositionBean: place } = msg;
        const before = this.runesPositionDic[place.index];
        // Finds the entry by identity, which works because the list and the dictionary share their
        // objects. For an unknown index `before` is undefined, so the places stay as they are and
        // only the fight power changes.
        const runePositionList = this.runesPositionInfo.runePositionList.map(one => (one === before ? place : one));
        this.runesPositionInfo = { fightPower, runePositionList };
        if (before) this.runesPositionDic[place.index] = place;
        // The gain in levels: from 3 to 4 it is 1, and for an unknown place it is 0.
        this.sendNotif(Notif.runeImproved, { msg, levelNum: before ? place.level - before.level : 0 });
    }

    /**
     * Common to both kinds of result. The flag raised here also lights the hint on the warehouse
     * button of `CountHuntPage`.
     */
    private won(record: Winnings): void {
        this.xunbaoRecycleFlag = true;
        this.xunbaomsg = record;
        this.xunbaoTime = DateUtil.serverNow();
    }
}

/**
 * If an index occurs twice, the later entry wins.
 */
const byIndex = <T extends { index: number }>(list: readonly T[]): Dict<T> =>
    Object.fromEntries(list.map(entry => [entry.index, entry]));
