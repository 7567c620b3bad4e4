/*
 * Keeps the guild's level, its totems and the player's donations, and works out from them and the
 * config tables when a hint is due. The setters for totems and donations replace the old data as a
 * whole and then send a notification, upon which observers can ask the checks again. Totems are
 * requested at login if their activity is open, and their hints stay off until the first answer.
 */
import { cm } from '#core/cm';
import type { In } from '#core/contracts/messages';
import type { Dict } from '#core/Dict';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import { TotemModel } from '#net/messages/groups/TotemModel';
import { ACTIVITY } from '../activities';
import { CartRecords } from './CartRecords';

interface Totem {
    type: number;
    level: number;
    exp: number;
}

/** "type&item#count&progress", joined by "|". */
const TOTEM_COSTS = 43494;
const OFFERING = 93000001;

/**
 * An activity without a row in the table counts as closed.
 */
const holds = (activity: number, column: 'condition' | 'condition1'): boolean => {
    const row = cm.guildConfigs[activity];
    return row !== undefined && Logic.checkCondition(row[column]);
};

/** What members build together: the guild's level, its totems and donations. */
export class GuildWorks extends CartRecords {
    haveUnion = false;
    unionLevel = 0;
    /** Towards the next level. */
    unionJuYiExp = 0;
    /** Type -> totem. */
    tutenDic: Dict<Totem> = {};
    tutenDayNum = 0;
    /** Kind of donation -> how many the player has made today. */
    juanxianData: Dict<number> = {};
    /** The page of donations has not been opened since the login. */
    firstOpenJuanxian = true;
    /**
     * Tells "no totems yet" from "not told yet". With the empty `tutenDic` alone, each type would
     * pass for level 0 and could raise a hint before the server has answered.
     */
    private hasTotems = false;

    override sendLoginReq(): void {
        if (holds(ACTIVITY.totems, 'condition')) TotemModel.ins().send2();
    }

    /** Whether the player can bring an offering that counts. */
    CanUpShenhuang(): boolean {
        return (
            holds(ACTIVITY.offering, 'condition') &&
            Boolean(cm.union[this.unionLevel]?.needGodl) &&
            gd.bag.getCount(OFFERING, true) > 0
        );
    }

    checkJuanXianRed(): boolean {
        return this.haveUnion && holds(ACTIVITY.donations, 'condition1') && this.firstOpenJuanxian;
    }

    setJuanXianState(): void {
        // Cleared before the notification, so that observers who call `checkJuanXianRed` get the
        // new answer.
        this.firstOpenJuanxian = false;
        this.sendNotif(Notif.redDotsChanged);
    }

    resoverJuanxianDt(record: In<23137>): void {
        // Empty entries are dropped; a kind the record does not name reads as 0 in
        // `getJuanXianNumById`.
        this.juanxianData = Object.fromEntries(
            record.flatMap(entry => (entry ? [[entry.configId, entry.donateCount]] : [])),
        );
        this.sendNotif(Notif.guildDonationsChanged);
    }

    getJuanXianNumById(rowId: number): number {
        return this.juanxianData[rowId] ?? 0;
    }

    setTutengData({ totemList, count }: In<292003>): void {
        this.tutenDic = Object.fromEntries(totemList.flatMap(totem => (totem ? [[totem.type, totem]] : [])));
        this.tutenDayNum = count;
        this.hasTotems = true;
        this.sendNotif(Notif.totemsChanged);
    }

    getttInfoByType(type: number): Totem | undefined {
        return this.tutenDic[type];
    }

    /** The level that all totems have; the largest number without any. */
    getttMinLv(): number {
        // Goes through the types in the table, not those owned: with levels 4 and 2 and a third
        // type missing, the result is 0.
        const levels = Object.keys(cm.tutengCfg).map(type => this.tutenDic[type]?.level ?? 0);
        return Math.min(Number.MAX_VALUE, ...levels);
    }

    /** What a totem takes, one entry for each material. */
    getCostBuyType(type: number): string[] {
        // From `2&1001#1&5|1&1002#1&5`, type 1 gets the single entry `1&1002#1&5`.
        return globalText(TOTEM_COSTS)
            .split('|')
            .filter(entry => entry.split('&')[0] === String(type));
    }

    tutengUpCanCost(type: number): boolean {
        // One affordable material is enough. The second part of the entry, such as `1002#1`, is
        // what the bag is asked about.
        return this.getCostBuyType(type).some(entry => gd.bag.checkEnoughCost(entry.split('&')[1] ?? '', false));
    }

    checkHintByType(type: number): boolean {
        if (!this.hasTotems) return false;
        // The row of the present level, 0 for a totem not yet owned. Without a `nextlevel` there
        // is nothing to rise to, and the bag is not asked.
        const row = cm.tutengCfg[type]?.[this.tutenDic[type]?.level ?? 0];
        return Boolean(row?.nextlevel) && Logic.checkCondition(row?.condition) && this.tutengUpCanCost(type);
    }

    updataTTHint(): boolean {
        return (
            holds(ACTIVITY.totems, 'condition') &&
            Object.keys(cm.tutengCfg).some(type => this.checkHintByType(Number(type)))
        );
    }
}
