import type { DataBase } from '#core/DataBase';
import type { Dict } from '#core/Dict';
import type { EquipGridData } from './types';

/** What other code asks of `gd.shenzhudata`. */
export interface ShenZhuContract extends DataBase {
    typeArr: number[];
    typeNameDic: Dict<string>;

    checkRedByEquip(position: number, itemId: number): boolean;
    checkShenZhuHint(): boolean;
    getEquipByType(position: number): EquipGridData | null;
    sendChose(type: number, index: number): void;
}
