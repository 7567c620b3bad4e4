/*
 * Keeps which slots of worn gear are unlocked, what the server has set into them and what the
 * player is trying out. Server answers replace kongData and send a notification; gridsData is held
 * beside it and is emptied by resetTempData. From both it works out what a piece shows, and from
 * kongData and the bag whether an empty slot could be filled. Until the first answer kongData is
 * null, and the queries then report nothing to show and no hint.
 */
import { CommonUtils } from '#core/CommonUtils';
import { cm } from '#core/cm';
import type { MagicWeaponContract } from '#core/contracts/MagicWeaponContract';
import type { In } from '#core/contracts/messages';
import type { BagEquipGridData, EquipGridData, magicGridData } from '#core/contracts/types';
import { DataBase } from '#core/DataBase';
import type { Dict } from '#core/Dict';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { ncm } from '#core/late';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import { readAmounts } from '#core/text/lists';
import { MagicweaponModel } from '#net/messages/groups/MagicweaponModel';
import { careerOrFirst } from '#ui/tips/careerPart';

type Held = NonNullable<In<244005>['weaponList'][number]>;

const MAGIC_WEAPON = 7;
const CATEGORIES = [1, 2, 3];
/**
 * A rate of 10000 leaves an amount unchanged.
 */
const WHOLE = 10_000;
const LAST_POSITION = 10;
/** Positions that take what is made for another one: the second ring and the second bracelet. */
const TWINS: Dict<number> = { 9: 2, 10: 3 };

/** Magic weapons in the slots of worn gear. */
export class MagicWeaponData extends DataBase implements MagicWeaponContract {
    /** Unlocked slots by their id; `null` until the server has told them. */
    kongData: Dict<Held> | null = null;
    /** What the player tries out, by slot 1 to 3. */
    gridsData: Dict<magicGridData> = {};

    override sendLoginReq(): void {
        MagicweaponModel.ins().send4();
    }

    /**
     * Unlocked ids first get an empty entry, then the weapons overwrite theirs. With ids 51 and 52
     * and a weapon in 51, slot 52 stays with itemConfigId 0, which means unlocked but empty. An id
     * without an entry is locked. The order matters: the other way round the empty entries would
     * wipe out the weapons.
     */
    updateKongData({ configIdList, weaponList }: In<244005>): void {
        const slots: Dict<Held> = {};
        for (const slotConfigId of configIdList)
            slots[slotConfigId] = { slotConfigId, itemConfigId: 0, magicWeaponBuffId: 0, magicWeaponRate: 0 };
        for (const weapon of weaponList) if (weapon) slots[weapon.slotConfigId] = weapon;
        this.kongData = slots;
        this.sendNotif(Notif.magicWeaponSlotsChanged);
    }

    /** Tells what was made. */
    dazao({ itemConfigId }: In<244002>): void {
        const row = cm.item[itemConfigId];
        if (row) ncm.err(Lang.get('成功打造') + row[ITEM.name], Logic.getCol(TextStyle.good));
    }

    /** The attributes for the player's career, at a rate in 1/10000. */
    formatAttr(text: string, rate: number): string {
        // Amounts are rounded down after scaling: 15 at a rate of 11200 is 16.8 and becomes 16.
        return readAmounts(careerOrFirst(text, '&', gd.player.career))
            .map(({ id, count }) => `${id}#${Math.floor((count * rate) / WHOLE)}`)
            .join('|');
    }

    getAttr(text: string, rate: number): string {
        const colour = Logic.getCol(TextStyle.good);
        const shown = CommonUtils.getAttrByDisplay3(this.formatAttr(text, rate), true, colour, colour);
        // The rate is divided by 100 to give percent, so 11200 is shown as 112%. At rate 0 the
        // percentage is left out.
        return rate > 0 ? `${shown} (${rate / 100}%)` : shown;
    }

    /** What is set into a piece, or tried out there. */
    createShowItem(position: number): Held[] | undefined {
        if (position < 1 || position > LAST_POSITION || !this.kongData) return undefined;
        const isHere = ({ slotConfigId, itemConfigId }: Held): boolean =>
            itemConfigId > 0 && this.getCfgById(slotConfigId)?.pos1 === position;
        // One filled slot of this position in gridsData is enough to hide what kongData holds for
        // it; the two sources are not merged.
        const tried = Object.values(this.gridsData).filter(isHere);
        const shown = tried.length ? tried : Object.values(this.kongData).filter(isHere);
        if (!shown.length) return undefined;
        // Copies just the four fields of a server entry, so that the additional ones of a tried
        // slot, such as isTmp and equip, stay behind.
        return shown.map(({ slotConfigId, itemConfigId, magicWeaponRate, magicWeaponBuffId }) => ({
            slotConfigId,
            itemConfigId,
            magicWeaponRate,
            magicWeaponBuffId,
        }));
    }

    /** Whether the bag holds something for an empty slot of the position; no category goes in twice. */
    checkRedByPos(position: number): boolean {
        // Locked slots have no entry in kongData and drop out here. If none is left, every() on
        // the empty list is true and the answer is false.
        const slots = Object.values(cm.fabaokong[position] ?? {}).flatMap(({ id }) => this.kongData?.[id] ?? []);
        if (slots.every(({ itemConfigId }) => itemConfigId > 0)) return false;
        // An empty slot has item id 0 and adds no category from 1 to 3, so it does not block a
        // weapon.
        const taken = slots.map(({ itemConfigId }) => cm.item[itemConfigId]?.[ITEM.category]);
        return gd.bag.equipList.some(({ itemId }) => {
            const row = cm.item[itemId];
            return (
                row?.[ITEM.equipClass] === MAGIC_WEAPON &&
                row[ITEM.slot] === (TWINS[position] ?? position) &&
                CATEGORIES.includes(row[ITEM.category]) &&
                !taken.includes(row[ITEM.category])
            );
        });
    }

    /**
     * Without a union there is no hint at all. The keys of equipInfo are strings and have to
     * become numbers before they are compared with the range 1 to 10.
     */
    checkAllRed(): boolean {
        if (!gd.union.haveUnion) return false;
        return Object.keys(gd.player.equipInfo)
            .map(Number)
            .some(position => position >= 1 && position <= LAST_POSITION && this.checkRedByPos(position));
    }

    /**
     * The table is nested by position and slot, so an id is found by a search through all rows; an
     * unknown id gives undefined.
     */
    getCfgById(id: number): Row<'fabaokong'> | undefined {
        return Object.values(cm.fabaokong)
            .flatMap(slots => Object.values(slots))
            .find(row => row.id === id);
    }

    /**
     * Resets the fields in place and keeps the slot objects themselves, so whoever holds one of
     * them sees it empty too.
     */
    resetTempData(): void {
        const empty = { slotConfigId: 0, itemConfigId: 0, magicWeaponRate: 0, magicWeaponBuffId: 0 };
        for (const slot of Object.values(this.gridsData))
            Object.assign(slot, empty, { isTmp: true, unlock: 0, equip: null });
    }

    /**
     * Stores nothing: the chosen cell travels with the notification, and the listeners decide
     * whether it is a piece or a weapon.
     */
    sendChose(cell: EquipGridData | BagEquipGridData): void {
        this.sendNotif(Notif.magicWeaponCellChosen, cell as never);
    }
}
