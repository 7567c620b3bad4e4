import type { DataBase } from '#core/DataBase';
import type { Dict } from '#core/Dict';
import type { Row } from '#core/tables/Row';
import type { In, StoneSlot } from './messages';

/** What other code asks of `gd.xinfa`. */
export interface XinfaContract extends DataBase {
    /** Position, hole. */
    baoshiInfo: Dict<Dict<StoneSlot>>;
    /** Position, hole. */
    xinfaInfo: Dict<Dict<StoneSlot>>;
    /** Position, hole. */
    wenYuList: Dict<Dict<StoneSlot>>;
    itemIdList: number[];
    zhouWenTotalLv: Dict<number>;
    zhouWenTotalAttr: Dict<string>;
    zhouwenhintlist: Dict<Dict<Dict<Dict<boolean>>>> | null;
    zhouwenhintItem: Dict<boolean> | null;

    checkBaoshiHint(): boolean;
    checkCostItems(itemId: number, inPlace: boolean, showError?: boolean): boolean;
    checkHunshiHint(): boolean;
    checkZhouWenHint(): boolean;
    getItemList(position: number): Row<'xinfa2'>[][];
    getZhouWenId(position: number, hole: number): number | undefined;
    /** Source 2: own, 4: the viewed player's. */
    getZhouWenItems(position: number, source: number): number[];
    getZhouWensSuit(suitType: number): [reached: Row<'zhouwensuit'> | null, next: Row<'zhouwensuit'> | null];
    initXinfaInfo(record: In<217003>): void;
    updateXinfa(record: In<217002>): void;
    checkHunshiSubHint(position: number): boolean;
    checkBaoshiSubHint(position: number): boolean;
    checkHunshiIndexHint(position: number, hole: number): boolean;
    checkBaoshiIndexHint(position: number, hole: number): boolean;
    updateZhouWenData(): void;
}
