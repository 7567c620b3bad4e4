import type { DataBase } from '#core/DataBase';
import type { Dict } from '#core/Dict';
import type { Row } from '#core/tables/Row';
import type { In } from './messages';
import type { EquipGridData } from './types';

/** What other code asks of `gd.mingge`. */
export interface MingGeContract extends DataBase {
    mingGeUpRed: boolean;
    minggeDress: boolean;
    mingGeHeChengRed: boolean;
    MingGeTick: boolean;
    cfgData: In<280002>['rewardList'];
    eventList: number[];
    huishouSelects: number[];
    progress: number;
    curPos: number;
    equipInfo: Dict<EquipGridData> | null;
    shengjiData: In<280016> | null;
    readonly lieMingShengJiDic: Dict<Row<'liemingshengji'>>;
    huishouTpes: number[];

    changeEquip(record: In<280013>): void;
    changeQianghua(record: In<280016>): void;
    /** Strengthens the stone of a slot. */
    strengthen(slot: number): void;
    /** The row of a stone's level; its price leads to the next one. */
    rowOf(stone: Pick<EquipGridData, 'itemId' | 'birthChartLevel'>): Row<'liemingshengji'> | undefined;
    findEquipByUseType(row: Row<'item'>): boolean;
    findUpCfg(itemId: number, level: number): Row<'liemingshengji'> | null;
    getCostList(): void;
    getCurListCanDress(row?: Row<'item'>): boolean;
    getEquip(slot: number): EquipGridData | undefined;
    setEquip(record: In<280011>): void;
    updateInfo(record: In<280002>): void;
    getMingGeRed(): boolean;
}
