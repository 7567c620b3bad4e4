import { cm } from '#core/cm';
import type { MingGeContract } from '#core/contracts/MingGeContract';
import type { In } from '#core/contracts/messages';
import { DataBase } from '#core/DataBase';
import type { Dict } from '#core/Dict';
import { gd } from '#core/gd';
import { EquipGridData } from '#core/grids/EquipGridData';
import { Logic } from '#core/Logic';
import { madeOf } from '#core/madeOf';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import { readAmounts } from '#core/text/lists';
import { BirthchartModel } from '#net/messages/groups/BirthchartModel';
import { Long } from '#net/messages/Long';

/** The tab of the forge. */
const TAB = 2;
/** It only raises others. */
const EXPERIENCE = 612;
const NEEDED = 3;
/** Not a cell of the bag. */
const NOWHERE = -1;

const levels = madeOf('liemingshengji', table =>
    Object.fromEntries(Object.values(table).map(row => [`${row.itemid}_${row.level}`, row])),
);

/** Fate stones: the hunt for them, and those in the slots of the chart. */
export class MingGeData extends DataBase implements MingGeContract {
    /** Whether the hunt goes on by itself. */
    MingGeTick = false;
    /** What the hunt has brought. */
    cfgData: In<280002>['rewardList'] = [];
    /** Tiers at which the player can hunt now. */
    eventList: number[] = [];
    /** Of the summoning, in 1/100 %. */
    progress = 0;
    /** Slot -> its stone. */
    equipInfo: Dict<EquipGridData> | null = null;
    shengjiData: In<280016> | null = null;
    /** The slot that the player looks at. */
    curPos = 1;
    costIdList: number[] = [];
    mingGeHeChengRed = false;
    readonly huishouTpes = [1, 2, 3, 4, 5, 6];
    /** Grades that are chosen for recycling. */
    huishouSelects: number[] = [];
    /** Slots whose strengthening has not been answered yet. */
    private asked: number[] = [];

    override sendLoginReq(): void {
        BirthchartModel.ins().send1();
        BirthchartModel.ins().send12();
    }

    /** Item "_" level -> its row. */
    get lieMingShengJiDic(): Dict<Row<'liemingshengji'>> {
        return levels();
    }

    updateInfo({ rewardList, eventList, progress }: In<280002>): void {
        Object.assign(this, { cfgData: rewardList, eventList, progress });
        this.sendNotif(Notif.fateHuntChanged);
    }

    getEquip(slot: number): EquipGridData | undefined {
        return this.equipInfo?.[slot];
    }

    setEquip(record: In<280011>): void {
        this.equipInfo = Object.fromEntries(
            record.flatMap(slot => {
                const [bean] = slot?.equipList ?? [];
                if (!slot || !bean) return [];
                const { extraVlaue: extraValue, soulUp: _1, data: _2, ...fields } = bean;
                const place = { index: NOWHERE, clientIndex: NOWHERE, MgIndex: slot.index };
                const config = cm.item[bean.itemId];
                return [[slot.index, Object.assign(new EquipGridData(), fields, place, { extraValue, config })]];
            }),
        );
        this.sendNotif(Notif.wornFateStonesChanged);
    }

    /** A new stone is asked for; one that is gone is taken out at once. */
    changeEquip({ index, itemId }: In<280013>): void {
        if (itemId) return BirthchartModel.ins().send12();
        if (this.equipInfo) delete this.equipInfo[index];
        this.sendNotif(Notif.wornFateStonesChanged);
    }

    /** Strengthens the stone of a slot. */
    strengthen(slot: number): void {
        this.asked.push(slot);
        BirthchartModel.ins().send8(Long.from(slot));
    }

    changeQianghua(record: In<280016>): void {
        this.shengjiData = record;
        // answers name the stone, not its slot, and what was refused gets none
        const at = this.asked.findIndex(slot => this.getEquip(slot)?.itemId === record.itemId);
        const stone = this.getEquip(this.asked[at] ?? this.curPos);
        this.asked = this.asked.slice(at + 1);
        if (stone) stone.birthChartLevel = record.level;
        this.sendNotif(Notif.fateStoneStrengthened, record);
    }

    findUpCfg(itemId: number, level: number): Row<'liemingshengji'> | null {
        return this.rowOf({ itemId, birthChartLevel: level }) ?? null;
    }

    /** The row of a stone's level; its price leads to the next one. */
    rowOf({
        itemId,
        birthChartLevel,
    }: Pick<EquipGridData, 'itemId' | 'birthChartLevel'>): Row<'liemingshengji'> | undefined {
        return this.lieMingShengJiDic[`${itemId}_${birthChartLevel}`];
    }

    get mingGeUpRed(): boolean {
        return Object.values(cm.liemingcankong).some(({ id }) => {
            const stone = this.getEquip(id);
            const cost = stone && this.rowOf(stone)?.needItem;
            return Boolean(cost) && Logic.checkCostItems(cost);
        });
    }

    get minggeDress(): boolean {
        if (!Logic.checkOpenLevel(UIType.SmeltPop, TAB)) return false;
        return Object.values(cm.liemingcankong).some(
            ({ id, condition }) =>
                Logic.checkCondition(condition) && this.getCurListCanDress(this.getEquip(id)?.config),
        );
    }

    /** Whether the bag has a better stone of the same use, or without a row one of a use that no slot has. */
    getCurListCanDress(row?: Row<'item'>): boolean {
        if (!this.equipInfo) return false;
        const worn = new Set(Object.values(this.equipInfo).map(({ config }) => config?.[ITEM.useType]));
        return gd.bag.MingGeEquipList.some(({ configId }) => {
            const stone = cm.item[configId];
            if (!stone) return false;
            if (!row) return !worn.has(stone[ITEM.useType]);
            return stone[ITEM.useType] === row[ITEM.useType] && stone[ITEM.rank] > row[ITEM.rank];
        });
    }

    /** Whether a stone is better than what is worn of its use. */
    findEquipByUseType(row: Row<'item'>): boolean {
        if (row[ITEM.useType] === EXPERIENCE) return false;
        const same = Object.values(this.equipInfo ?? {}).filter(
            ({ config }) => config?.[ITEM.useType] === row[ITEM.useType],
        );
        return !same.length || same.some(({ config }) => row[ITEM.power] > (config?.[ITEM.power] ?? 0));
    }

    getCostList(): void {
        this.costIdList = readAmounts(cm.lieminghecheng[1]?.itemCareer ?? '').map(({ id }) => id);
        this.getMingGeRed();
    }

    getMingGeRed(): boolean {
        const stones = gd.bag.MingGeEquipList.filter(({ configId }) => this.costIdList.includes(configId));
        this.mingGeHeChengRed = stones.length >= NEEDED;
        return this.mingGeHeChengRed;
    }
}
