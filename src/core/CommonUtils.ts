import type { Dict } from '#core/Dict';
import type { Row } from '#core/tables/Row';
import type { Container, Point } from '#platform/display';
import type { BagItem, JiPinBean, Long } from './contracts/messages';
import type { PlayerContract } from './contracts/PlayerContract';
import { missingPart } from './contracts/standIn';
import type { BagEquipGridData, Entity, EquipGridData, Scroller } from './contracts/types';

export interface CommonUtilsContract {
    simplifyAttr: number[];
    judge7(record: BagItem | BagEquipGridData): [gain: number | null, wearer: Long | null];
    judge(candidate: BagItem | BagEquipGridData, worn: EquipGridData, player: PlayerContract): boolean;
    judge1(row: Row<'item'>, slot: number, player: PlayerContract): boolean;
    judge2(slot: number, other: number): boolean;
    /** Its equipment slot. */
    judge8(itemId: number): number;
    getAttrByDisplay3(
        text: string,
        join?: boolean,
        nameColour?: number,
        valueColour?: number,
        wideGap?: boolean,
        colon?: boolean,
        factor?: number,
        perLine?: number,
        padWidth?: number,
        kind?: number,
    ): string;
    getTipsAttr(
        text: string,
        extra1?: string | null,
        extra2?: string | null,
        extra3?: string | null,
        record?: { attributeType: number[]; attributeValue: Long[] } | null,
        extra5?: string | null,
        useExtra5?: boolean,
        career?: number,
        factor?: number,
        colour?: number,
        kind?: number,
    ): [ordinary: string, group1: string];
    getTipsAttrIndex(entries: string[], extra: Dict<number>[]): number[];
    mergeAttrObj(maps: Dict<number>[]): Dict<number>;
    getAttrIds(entries: string[]): number[];
    getAttributeBycareer(text: string, career?: number): string;
    getAttributeBycareer2(text: string): string;
    getSpecialAttrName(id: number): string | undefined;
    getSpecialAttrNewName(id: number): string | undefined;
    getSpecialAttrId(id: number): number;
    getMaxAttrId(id: number): number;
    isSpecialAttr(id: number): boolean;
    isSpecialAttrMax(id: number): boolean;
    isGMD(id: number): boolean;
    isAttackAttr(id: number): boolean;
    isTitleAttr(id: number): boolean;
    getAttrMap(entries: string[]): Dict<number>;
    getAttrMapByStr(text: string): Dict<number>;
    getAttrMapByKeyValue(types: number[], values: (number | Long)[]): Dict<number>;
    getAttrIndex(ids: number[]): number[];
    getAttrValue(entries: string[], id: number): number;
    /** Order of the first two; form 2: percent. */
    getAttrGrowth(id: number, extra: Dict<number>[], form?: number): string;
    getNewAttr(texts: string[]): string;
    getJiPinMap(record: JiPinBean | null): Dict<number> | undefined;
    arrayToMap(list: (string | number)[]): Dict<boolean>;
    getMoneyIcon(itemId: number): string;
    getUIByKey(keyCode: number): number;
    quickGetItem(itemId: number): void;
    checkFuBenBtn(buttonId: number): boolean;
    onPlatform(platforms: string | null): boolean;
    /** Both included. */
    getRandom(low: number, high: number): number;
    checkIsCJ(entity: Entity): boolean;
    getHatModel(career: number, sex: number): number;
    getHeroDirByArrow(direction: number): number;
    isIntheScope(object: Container, point: Point): boolean;
    showonceEffect(path: string, parent: Container, x: number, y: number, scale?: number): void;
    showInViewport(scroller: Scroller, rowHeight: number, index: number): void;
    getExpPercentText(ratio: number): string;
    setGlobalConfigValue(): void;
}

export const CommonUtils = missingPart('CommonUtils') as CommonUtilsContract;
