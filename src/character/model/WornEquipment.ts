import { cm } from '#core/cm';
import type { EquipChange, In, Long, WornEquip } from '#core/contracts/messages';
import type { Dict } from '#core/Dict';
import { globalText } from '#core/globalValue';
import type { BagEquipGridData } from '#core/grids/BagEquipGridData';
import type { EquipGridData } from '#core/grids/EquipGridData';
import { Logic } from '#core/Logic';
import { ncm } from '#core/late';
import { Notif } from '#core/Notif';
import { SuitUtil } from '#core/SuitUtil';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { EquipModel } from '#net/messages/groups/EquipModel';
import { Long as LongValue } from '#net/messages/Long';
import { RolePerks } from './RolePerks';
import { requestWear } from './requestWear';
import { WORN_FIELDS, wear } from './wornFields';

const WEAPON = 1;
const CLOTHES = 5;
const APTITUDE_BOOK = 404;
const ARTIFACT_CONDITION = 43453;
const EQUIPMENT = 2;
const BEST_RANK = 10;
const isNormal = (position: number): boolean => position >= 1 && position <= 10;
const isArtifact = (position: number): boolean => position >= 155 && position <= 158;
/** Whole numbers from the first to the last. */
export const range = (from: number, to: number): number[] => Array.from({ length: to - from + 1 }, (_, i) => from + i);

/** One role's zodiac or shishen set. */
interface Set12 {
    equips: Dict<EquipGridData>;
    fightValue: number;
}

/** All that the role wears, in one dictionary by position. */
export abstract class WornEquipment extends RolePerks {
    equipInfo: Dict<EquipGridData> = {};
    equipBasePower = 0;
    shenqiEquipPower = 0;
    zxPower = 0;
    zzEquipsAll: Dict<Set12> = {};
    shiShenEquipsAll: Dict<Set12> = {};

    /** How windows lay out their cells; `null`: a cell without a slot. */
    readonly equipIndex_8 = [null, 401, null, 4, 406, 8, 3, 10, 2, 9];
    readonly equipIndex_4 = [320, 321, 7, 6, 322, 323];
    readonly tejieEquipIndex_7 = [41, null, 42, 43, null, 44, 324, 403, 325];
    readonly tejieEquipIndex_6 = [41, 42, 43, 44, 324, 325];
    readonly zufuEquipIndex_8 = range(233, 240);
    readonly mijiEquipIndex_12 = range(159, 170);
    readonly shenbingEquipIndex_12 = [...range(330, 341), ...range(354, 365)];
    readonly wuLueEquipIndex_24 = [...range(330, 341), ...range(354, 365)];
    readonly shengXiaoEquipIndex_12 = [...range(180, 189), 202, 203];

    getEquipByPos(position: number): EquipGridData | undefined {
        return this.equipInfo[position];
    }

    /** Every piece of equipment of the tables for a position. */
    getEquipCfgInfo(position: number): Row<'item'>[] {
        return Object.values(cm.item).filter(row => row[ITEM.kind] === EQUIPMENT && row[ITEM.slot] === position);
    }

    checkWearByItemId(itemId: number): boolean {
        return this.wornPieces().some(piece => piece.itemId === itemId);
    }

    wearEquip(kind: number, roleId: Long, position: number, lid: Long): void {
        requestWear(this, kind, roleId, position, lid);
    }

    sendChose(equipment: EquipGridData | BagEquipGridData | null): void {
        this.choseEquip = equipment;
        this.sendNotif(Notif.upgradeEquipChosen);
    }

    /** The whole set of normal equipment; positions that it leaves out keep their pieces. */
    setEquipInfo(equipList: (WornEquip | null)[]): void {
        this.fill(equipList, WORN_FIELDS.normal);
        this.sendNotif(Notif.equipChanged, []);
        this.tellLook();
        ActivityModel.ins().send3(1);
    }

    changeEquip(equipChange: (EquipChange | null)[]): void {
        const rings = this.getTejieTotalLv();
        for (const change of equipChange) if (change) this.applyNormal(change);
        if (equipChange.some(change => change?.equipIndex === APTITUDE_BOOK)) ActivityModel.ins().send3(1);
        this.sendNotif(Notif.equipChanged, equipChange);
        this.tellLook();
        if (this.getTejieTotalLv() !== rings) ActivityModel.ins().send3(1);
    }

    setGodXuanEquipInfo(record: In<13024>): void {
        this.fill(record.equipList, WORN_FIELDS.godXuan);
        this.sendNotif(Notif.godXuanEquipChanged, record);
    }

    changeGodXuanEquip(record: In<13023>): void {
        for (const change of record.equipChange) {
            if (!change) continue;
            const { equipIndex, changeEquip } = change;
            const before = this.equipInfo[equipIndex];
            const wasSuit = before !== undefined && SuitUtil.ifSuit(equipIndex, before.lid);
            this.put(equipIndex, changeEquip, WORN_FIELDS.godXuan);
            const after = this.equipInfo[equipIndex];
            if (before && after && !wasSuit && SuitUtil.ifSuit(equipIndex, after.lid)) Logic.showSuitEff();
        }
        this.sendNotif(Notif.godXuanEquipChanged, record);
        this.tellLook();
    }

    getZZEquip(record: In<47008>): void {
        const { equips } = this.ownSet(this.zzEquipsAll);
        for (const role of record) this.fill(role?.equips ?? [], WORN_FIELDS.zodiac, equips);
        this.weigh(this.zzEquipsAll);
        this.sendNotif(Notif.zodiacEquipChanged);
    }

    changeZZEquip(record: In<47009>): void {
        const { equips } = this.ownSet(this.zzEquipsAll);
        for (const change of record) {
            if (!change) continue;
            const wasSuit = SuitUtil.ifShenxiaoSuit();
            this.put(change.equipIndex, change.changeEquip, WORN_FIELDS.zodiac, equips);
            if (change.changeEquip && !wasSuit && SuitUtil.ifShenxiaoSuit()) Logic.showSuitEff();
        }
        this.weigh(this.zzEquipsAll);
        this.sendNotif(Notif.zodiacEquipChanged);
    }

    setShiShenEquip(record: In<187002>): void {
        const { equips } = this.ownSet(this.shiShenEquipsAll);
        this.fill(record, WORN_FIELDS.shiShen, equips);
        this.weigh(this.shiShenEquipsAll);
        this.sendNotif(Notif.godSlayerEquipChanged);
    }

    changeShiShenEquip(record: In<187001>): void {
        if (!record) return;
        const { equips } = this.ownSet(this.shiShenEquipsAll);
        this.put(record.equipIndex, record.changeEquip, WORN_FIELDS.shiShen, equips);
        this.weigh(this.shiShenEquipsAll);
        this.sendNotif(Notif.godSlayerEquipChanged);
    }

    setShenQiEquip(record: In<13038>): void {
        for (const piece of record.equipList) if (piece) this.equipInfo[piece.index] = wear(piece, Object.keys(piece));
        this.shenqiEquipPower = record.fightPower;
        this.sendNotif(Notif.artifactEquipChanged);
    }

    changeShenQiEquip(record: In<13037>): void {
        for (const change of record.equipChange) {
            if (change) this.put(change.equipIndex, change.changeEquip, Object.keys(change.changeEquip ?? {}));
        }
        this.shenqiEquipPower = record.fightPower;
        this.sendNotif(Notif.artifactEquipChanged);
    }

    setZhuxianEquipInfo(record: In<111001>): void {
        this.fill(record.equipList, WORN_FIELDS.zhuxian);
        this.zxPower = record.fightPower;
        this.sendNotif(Notif.zhuxianEquipChanged);
    }

    changeZhuxianEquip(record: In<111002>): void {
        for (const change of record.equipChange) {
            if (change) this.put(change.equipIndex, change.changeEquip, WORN_FIELDS.zhuxian);
        }
        this.zxPower = record.fightPower;
        this.sendNotif(Notif.zhuxianEquipChanged);
    }

    /** The sum of the grades of the special rings. */
    getTejieTotalLv(): number {
        return this.tejieEquipIndex_6.reduce((sum, position) => sum + this.rankAt(position), 0);
    }

    checkLingGenMinLv(level: number): boolean {
        return range(49, 54).every(position => {
            const parameter = this.equipInfo[position]?.config?.[ITEM.useParameter];
            return parameter !== undefined && Number(String(parameter).split('#')[0]) >= level;
        });
    }

    getLingEquipLv(): [
        current: Row<'lingzhuangsuitDic'> | null,
        next: Row<'lingzhuangsuitDic'> | null,
        worn: number,
        above: number,
    ] {
        const ranks = range(71, 80).flatMap(position => (this.equipInfo[position] ? [this.rankAt(position)] : []));
        const rank = ranks.length < 10 ? 0 : Math.min(BEST_RANK, ...ranks);
        const of = (wanted: number): Row<'lingzhuangsuitDic'> | null =>
            Object.values(cm.lingzhuangsuitDic)
                .filter(row => row.rank === wanted)
                .at(-1) ?? null;
        const next = of(rank + 1);
        return [of(rank), next, ranks.length, next ? ranks.filter(one => one > rank).length : 0];
    }

    protected rankAt(position: number): number {
        return this.equipInfo[position]?.config?.[ITEM.rank] ?? 0;
    }

    protected wornPieces(): EquipGridData[] {
        return Object.values(this.equipInfo);
    }

    private applyNormal({ equipIndex, changeEquip }: EquipChange): void {
        const oldId = this.equipInfo[equipIndex]?.itemId ?? 0;
        const newId = changeEquip?.itemId ?? 0;
        const inSuit = (itemId: number): boolean =>
            isNormal(equipIndex) && itemId > 0 && SuitUtil.ifSuit2(itemId, equipIndex);
        const [oldBefore, newBefore] = [inSuit(oldId), inSuit(newId)];
        if (changeEquip && isArtifact(equipIndex) && Logic.checkCondition(globalText(ARTIFACT_CONDITION)))
            EquipModel.ins().send78(LongValue.create(0, equipIndex));
        this.put(equipIndex, changeEquip, WORN_FIELDS.normal);
        const [oldNow, newNow] = [inSuit(oldId), inSuit(newId)];
        if (!changeEquip) {
            if (!oldBefore && oldNow) ncm.showEquipSuitUp(false);
            return;
        }
        if (!oldBefore && oldNow) ncm.showEquipSuitUp(false);
        if (newBefore && !newNow) ncm.showEquipSuitUp(true);
        else if (!oldBefore && newNow) ncm.showEquipSuitUp(false);
    }

    private fill(
        list: readonly ({ index: number; itemId: number } | null)[],
        fields: readonly string[],
        set?: Dict<EquipGridData>,
    ): void {
        for (const piece of list) {
            if (piece) this.put(piece.index, piece.itemId ? piece : null, fields, set);
        }
    }

    /** Puts a piece on, or takes off what is worn there; `set`: where the piece is filed, too. */
    private put(
        position: number,
        record: object | null,
        fields: readonly string[],
        set: Dict<EquipGridData> = {},
    ): void {
        if (record) {
            const piece = wear({ index: position, ...record }, fields, this.equipInfo[position]);
            this.equipInfo[position] = set[position] = piece;
        } else {
            delete this.equipInfo[position];
            delete set[position];
        }
    }

    private ownSet(sets: Dict<Set12>): Set12 {
        const key = this.uid.toString();
        const set = sets[key] ?? { equips: {}, fightValue: 0 };
        sets[key] = set;
        return set;
    }

    private weigh(sets: Dict<Set12>): void {
        const set = this.ownSet(sets);
        set.fightValue = Object.values(set.equips).reduce((sum, { config }) => sum + Logic.getAllPower(config), 0);
    }

    private tellLook(): void {
        this.sendNotif(Notif.ownLookChanged, {
            lid: this.uid,
            weaponId: this.equipInfo[WEAPON]?.itemId ?? 0,
            clothId: this.equipInfo[CLOTHES]?.itemId ?? 0,
        });
    }
}
