import type { Control } from '#kit/Control';
import * as maps from './attributes/maps';
import * as pairs from './attributes/pairs';
import { getAttrByDisplay3, getAttrGrowth, getTipsAttr } from './attributes/texts';
import { cm } from './cm';
import { constants } from './constants';
import type { Entity, Scroller } from './contracts/types';
import { quickGetItem } from './costs/quickGetItem';
import type { Dict } from './Dict';
import { showonceEffect } from './logic/effects';
import { checkFuBenBtn } from './logic/instances';
import { getUIByKey } from './logic/keys';
import { getHatModel } from './logic/looks';
import { judge, judge1, judge7, judge8 } from './logic/power';
import { judge2 } from './logic/slots';
import { onPlatform } from './platforms';
import { ResKind, ResUrl } from './ResUrl';
import { ITEM } from './tables/item';

const MONSTER = 4;
const MONEY_ICONS: Readonly<Record<number, string>> = { 1: 'bag_7', 499: 'bag_7', 7: 'img_banggong_png' };

/** Small operations that windows everywhere share. */
export const CommonUtils = {
    ...maps,
    ...pairs,
    getAttrByDisplay3,
    getAttrGrowth,
    getTipsAttr,
    /** Attributes that windows show as short numbers. */
    simplifyAttr: [312, 313, 314, 315, 358] as readonly number[],

    judge,
    judge1,
    judge2,
    judge7,
    judge8,
    getHatModel,

    checkFuBenBtn,
    getUIByKey,
    onPlatform,
    quickGetItem,
    showonceEffect,

    /** Every element as a key whose value is true. */
    arrayToMap(list: readonly (string | number)[]): Dict<boolean> {
        return Object.fromEntries(list.map(entry => [entry, true]));
    },

    /** The picture of a currency, or of any item. */
    getMoneyIcon(itemId: number): string {
        return MONEY_ICONS[itemId] ?? ResUrl.url(cm.item[itemId]?.[ITEM.icon] || itemId, ResKind.item);
    },

    /** A whole number from `low` to `high`, both included. */
    getRandom(low: number, high: number): number {
        return low + Math.floor(Math.random() * (high - low + 1));
    },

    /** Whether an entity is a monster that is collected, not fought. */
    checkIsCJ(entity: Entity | null | undefined): boolean {
        if (entity?.entityType !== MONSTER) return false;
        return Boolean((entity.fighterObject as { config?: { gather?: number } }).config?.gather);
    },

    /** How far an arrow that points up is turned, in degrees, for a direction of the map. */
    getHeroDirByArrow(direction: number): number {
        return direction * 45;
    },

    /** Whether a place on the stage lies on a control. */
    isIntheScope(control: Control | null | undefined, point: { x: number; y: number }): boolean {
        if (!control) return false;
        const { x, y } = control.fromStage(point.x, point.y);
        return x >= 0 && y >= 0 && x < control.width && y < control.height;
    },

    /** Scrolls a list so that a row is seen. */
    showInViewport(scroller: Scroller, rowHeight: number, index: number): void {
        scroller.reveal({ x: scroller.scrollX, y: index * rowHeight, width: 0, height: rowHeight });
    },

    /** 0.1234 as "12.34%". */
    getExpPercentText(ratio: number): string {
        return `${(Math.floor(Math.min(1, Math.max(0, ratio)) * 10_000) / 100).toFixed(2)}%`;
    },

    /** Fills the namespace `constants` from the tables that have just been loaded. */
    setGlobalConfigValue(): void {
        Object.assign(constants, cm.constants);
    },
};
