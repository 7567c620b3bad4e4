/*
 * Keeps what the player owns in the wardrobe, and answers whether any of it can be raised.
 * Messages fill titleDic with the owned titles and titlePosInfo with their slot levels, while what
 * is worn is written to fields of gd.player. Most changes are then told to the observers through
 * notifications. The hint methods change nothing: they compare this state with the cm tables, the
 * conditions and the bag.
 */
import { cm } from '#core/cm';
import type { FameContract } from '#core/contracts/FameContract';
import type { In, TitleRecord } from '#core/contracts/messages';
import { DataBase } from '#core/DataBase';
import { DateUtil } from '#core/DateUtil';
import type { Dict } from '#core/Dict';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';
import { TitleModel } from '#net/messages/groups/TitleModel';
import { log } from '#platform/log';
import { title_type, WORN_FIELD, type WornField } from './titleTypes';

type Suit = Row<'fashionSuitAttrCfg'>;

const MOUNT_CONDITION = 43429;
const MOUNT_FORGING = { uiType: 558, tab: 3, list: 0 };
/** Use type of things that give a look. */
const GIVES_LOOK = 4;
/** Their gain is told to the observers; a title, a pet and footprints come quietly. */
const TOLD: readonly number[] = [
    title_type.cloth,
    title_type.weapon,
    title_type.fazhen,
    title_type.douli,
    title_type.douqi,
    title_type.huan_hua,
];
/** Come off by themselves when they are lost. */
const COME_OFF: readonly number[] = [title_type.title, title_type.cloth, title_type.weapon, title_type.fazhen];

/**
 * Gives undefined for a type that has no field of its own. A mount is such a type: whether it
 * shows is the boolean zuoqiState.
 */
const fieldOf = (titleId: number): WornField | undefined =>
    (WORN_FIELD as Dict<WornField>)[cm.title[titleId]?.type ?? -1];
const isMount = (titleId: number): boolean => cm.title[titleId]?.type === title_type.zuoqi;

/** The player's wardrobe: titles, clothes, mounts and all other looks, all of them rows of one table. */
export class FameData extends DataBase implements FameContract {
    /**
     * The key is the title id. The timeout is an end time in seconds, and 0 stands for no end.
     */
    titleDic: Dict<{ titleId: number; level: number; timeout: number }> = {};
    titleCaoLv = 0;
    caoSpecialNum = 0;
    /** "title#slot level" */
    titlePosInfo: string[] = [];
    /** The slot levels of all famous generals together. */
    mingjianglv = 0;
    /**
     * A list and not a dictionary; entries are found by their cfgId.
     */
    cosDic: In<45001> = [];
    readonly titleTypeName: Dict<string> = {
        0: 'word_zbjm_sets_01',
        1: 'word_zbjm_sets_02',
        2: 'word_zbjm_sets_03',
        4: 'word_zbjm_sets_04',
        6: 'word_zbjm_sets_05',
    };

    override sendLoginReq(): void {
        TitleModel.ins().send21();
    }

    updataTitleList(record: In<33005>): void {
        // The message is the whole wardrobe, so whatever it leaves out is no longer owned. No
        // notification follows.
        this.titleDic = {};
        for (const title of record) if (title) this.own(title);
    }

    /** All that is worn. */
    updateRoleOnTitle(record: In<33016>): void {
        // An empty entry becomes an empty array, which flatMap drops: titles 5, null and 7 give
        // [5, 7].
        const worn = record.flatMap(title => title?.titleId ?? []);
        // Every worn field is written, with 0 where the list has nothing for it, so no earlier
        // look stays behind.
        for (const field of Object.values(WORN_FIELD))
            gd.player[field] = worn.find(titleId => fieldOf(titleId) === field) ?? 0;
        // Needs the mount's own data to be there already; until then the player does not count as
        // mounted.
        gd.player.zuoqiState = worn.some(isMount) && this.hasMount();
        // One notification covers the whole change, also where something was put on.
        this.sendNotif(Notif.titleTakenOff);
    }

    /** Something new is worn at once. */
    addTitle(record: TitleRecord): void {
        const { titleId } = record;
        if (!titleId) return;
        // Stored before anything is told, so observers already find the title in titleDic.
        this.own(record);
        const field = fieldOf(titleId);
        if (field) gd.player[field] = titleId;
        if (TOLD.includes(cm.title[titleId]?.type ?? -1)) this.sendNotif(Notif.titleWorn, titleId);
        else if (isMount(titleId)) gd.zuoqi.sendNotif(Notif.mountChanged);
    }

    removeTitle(titleId: number): void {
        // Comes before the look at the table, so a title without a row is dropped from the
        // wardrobe too.
        delete this.titleDic[titleId];
        const type = cm.title[titleId]?.type;
        if (type === undefined) return log.warn(`title ${titleId} 不存在`);
        const field = fieldOf(titleId);
        // Another title of the same type may be worn by now, and that one must stay on.
        if (!field || !COME_OFF.includes(type) || gd.player[field] !== titleId) return;
        gd.player[field] = 0;
        this.sendNotif(Notif.titleTakenOff);
    }

    putOnTitle(record: TitleRecord): void {
        const { titleId } = record;
        this.own(record);
        const field = fieldOf(titleId);
        // The player mounts only with a mount; the notification below goes out in either case.
        if (field) gd.player[field] = titleId;
        else if (isMount(titleId) && this.hasMount()) gd.player.zuoqiState = true;
        this.sendNotif(Notif.titleWorn, titleId);
    }

    putOffTitle(titleId: number): void {
        const field = fieldOf(titleId);
        if (field) gd.player[field] = 0;
        else if (isMount(titleId)) gd.player.zuoqiState = false;
        this.sendNotif(Notif.titleTakenOff);
    }

    titleLevelChange({ titleId, level }: In<33012>): void {
        const owned = this.titleDic[titleId];
        // A level for a title that is not owned is ignored, since there is no entry to hold it.
        if (!owned) return;
        owned.level = level;
        this.sendNotif(Notif.titleWorn, titleId);
    }

    updateTitleCaoLv(level: number): void {
        this.titleCaoLv = level;
        this.sendNotif(Notif.titleDrawLevelChanged);
    }

    updateTitleSpecialNum(value: number): void {
        this.caoSpecialNum = value;
        this.sendNotif(Notif.titleSpecialCountChanged);
    }

    updateTitlePosInfo(list: string[]): void {
        this.titlePosInfo = list;
        // With a general at "6#4" and a plain title at "5#4" the sum is 4, as only generals add
        // their level.
        this.mingjianglv = list
            .map(text => readNumbers(text))
            .reduce((sum, [titleId = 0, level = 0]) => sum + (isGeneral(cm.title[titleId]) ? level : 0), 0);
        this.sendNotif(Notif.titleLevelsChanged);
    }

    putgrowup(record: In<45001>): void {
        this.cosDic = record;
    }

    growupchange(record: In<45002>): void {
        const isSame = (entry: In<45001>[number]): boolean => entry?.cfgId === record.cfgId;
        // Builds a new array each time, so the one that arrived with putgrowup is not altered.
        if (this.cosDic.some(isSame)) this.cosDic = this.cosDic.map(entry => (isSame(entry) ? record : entry));
        else this.cosDic = [...this.cosDic, record];
    }

    canShowBtn(titleId: number): boolean {
        const owned = this.titleDic[titleId];
        // A title without a row counts as having an upgrade limit of 0 and so can never rise.
        return owned !== undefined && owned.level < (cm.title[titleId]?.upgrade ?? 0);
    }

    canUpOne(titleId: number): boolean {
        // A needItem of "91" becomes "91#1", while "90#2" becomes "90#2#1" and keeps its own count
        // in second place.
        const needs = `${cm.title[titleId]?.needItem}#1`; // one, unless the row says how many
        return this.canShowBtn(titleId) && gd.bag.checkEnoughCost(needs, false);
    }

    canUpBySuit(suit: Suit): boolean {
        // One piece that can rise is enough, even if other pieces of the suit are not owned.
        return readNumbers(suit.titleid).some(titleId => this.canUpOne(titleId));
    }

    checkSuithasAllTitle(suit: Suit): boolean {
        return readNumbers(suit.titleid).every(titleId => this.titleDic[titleId]);
    }

    getFashingTypeList(): Suit[] {
        return Object.values(cm.fashionSuitAttrCfg)
            .filter(suit => suit.titleid && Logic.checkCondition(suit.conditions))
            .sort((a, b) => a.index - b.index);
    }

    /** The bonuses of a suit, from few pieces to many. */
    getFashionAttrs(suitId: number): Suit[] {
        return Object.values(cm.fashionSuitAttrCfg)
            .filter(suit => suit.suitId === suitId && suit.suitCount)
            .sort((a, b) => a.suitCount - b.suitCount);
    }

    checkAllSuitHint(): boolean {
        return this.getFashingTypeList().some(suit => this.canUpBySuit(suit));
    }

    /** Whether a title can rise a slot level. The levels are a list that begins with level 1. */
    checkMingjiangHint(titleId: number): boolean {
        // Entries look like "5#2": title 5 at slot level 2. A title without an entry counts as
        // level 0.
        const entry = this.titlePosInfo.map(text => readNumbers(text)).find(([of]) => of === titleId);
        const level = entry?.[1] ?? 0;
        const levels = cm.titlelevel[titleId];
        const next = levels?.[level];
        // Level n sits at index n - 1, so the index equal to the level is the next step. At level
        // 2 both levels[1] and levels[2] must exist; level 0 and the highest level therefore give
        // false.
        if (!levels?.[level - 1] || !next) return false;
        // Both functions are called without Logic in front, so they must not come to depend on
        // "this".
        const { checkCostItems, checkCondition } = Logic;
        return checkCostItems(next.cost) && checkCondition(next.condition) && checkCondition(next.condition2);
    }

    checkAllTitleHint(type = -1): boolean {
        // Rows with a fashiondistinction are left out, because generals and mounts have checks of
        // their own below. A negative type takes in all types.
        return this.canRaise(row => !row.fashiondistinction && (type < 0 || row.type === type));
    }

    checkAllMingjiangHint(): boolean {
        return this.canRaise(isGeneral);
    }

    checkAllZuoQiHint(): boolean {
        // A missing global row turns the hint off; it does not count as a condition that is met.
        if (!cm.global[MOUNT_CONDITION] || !Logic.checkCondition(globalText(MOUNT_CONDITION))) return false;
        return this.canRaise(row => row.type === title_type.zuoqi && row.fashiondistinction === title_type.zuoqiUp);
    }

    /** Whether the best mount can be forged into the next one. */
    checkZqUp(): boolean {
        const { uiType, tab, list } = MOUNT_FORGING;
        if (!Logic.checkOpenLevel(uiType, tab)) return false;
        let best: Row<'equipDuanzao'> | undefined;
        // Of two owned mounts with the same level the later row wins. If the best one has no next
        // level the answer is false, whatever the lesser ones could become.
        for (const row of cm.equipDuanzao[list] ?? [])
            if (this.titleDic[row.id] && (!best || row.level >= best.level)) best = row;
        return Boolean(best?.nextLv) && gd.bag.checkEnoughCost(best?.needCost ?? '', false);
    }

    getMaxFashionLv(): number {
        // The 0 is the answer for an empty wardrobe, where Math.max would otherwise give
        // -Infinity.
        return Math.max(0, ...this.rows().map(row => (row.type === title_type.cloth ? row.nbvalue : 0)));
    }

    checkSelectAnger(type: number): boolean {
        return this.checkRoleHint(type);
    }

    /** Whether something in the bag gives a new look of a type, or raises one that is owned. */
    checkRoleHint(type: number, titleId?: number): boolean {
        return gd.bag.itemList.some(({ itemId }) => {
            const item = cm.item[itemId];
            if (item?.[ITEM.useType] !== GIVES_LOOK) return false;
            // The parameter can hold more numbers, as in "5#7"; the look is the first of them.
            const given = readNumbers(String(item[ITEM.useParameter]))[0] ?? 0;
            const row = cm.title[given];
            if (!row || row.type === title_type.title || row.type !== type) return false;
            if (titleId && given !== titleId) return false;
            const owned = this.titleDic[given];
            // A look not owned yet is hinted at only if the wardrobe shows it and it is not worn
            // already.
            if (!owned) return row.isShow === 1 && !isWorn(given);
            // The timeout is in seconds. Both 0 and a time that has passed count as not timed.
            const isTimed = owned.timeout > DateUtil.serverNow() / 1000;
            // The thing must be the very one that raises the look, and a look that will run out
            // gives no hint. How many are needed is not compared here.
            return !isTimed && readNumbers(row.needItem)[0] === itemId && owned.level < row.upgrade;
        });
    }

    private own(record: TitleRecord): void {
        // Stores a copy, because titleLevelChange later writes to the entry and must not alter the
        // message.
        this.titleDic[record.titleId] = { ...record };
    }

    private hasMount(): boolean {
        return Boolean(gd.zuoqi.zuoqiInfo?.titleId);
    }

    private rows(): Row<'title'>[] {
        // Owned titles without a row are skipped, so the callers can rely on having one.
        return Object.keys(this.titleDic).flatMap(titleId => cm.title[titleId] ?? []);
    }

    private canRaise(isMeant: (row: Row<'title'>) => boolean): boolean {
        // Common to the three hints above, which differ only in the rows they mean.
        return this.rows().some(row => isMeant(row) && this.checkMingjiangHint(row.id));
    }
}

/**
 * The type has to be tested too, since mounts use the same column for a mark of their own.
 */
const isGeneral = (row: Row<'title'> | undefined): boolean =>
    row?.type === title_type.cloth && row.fashiondistinction === title_type.mingjiang;

function isWorn(titleId: number): boolean {
    const { fashionId, fashionWing, weaponId, fazhenId } = gd.player;
    return [fashionId, fashionWing, weaponId, fazhenId].includes(titleId);
}
