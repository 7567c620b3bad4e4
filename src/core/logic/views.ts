import type { Control } from '#kit/Control';
import { Image } from '#kit/Image';
import { loader } from '#platform/loader';
import type { Dict } from '../Dict';
import { uim } from '../late';
import { baseLayer } from '../MainLayer';
import { UILayer } from '../registries/UIType';
import { js_gameVars } from '../settings';
import { UIData } from '../UIData';
import { showonceEffect } from './effects';

const STORE = 520;
const RECHARGE_TAB = 2;

/** Windows that a tap on the map leaves open on touch screens. */
const LASTING: readonly number[] = [542, 541, 501, 670, 543, 797, 609, 564, 562, 408, 404];

export const specialUI = (uiType: number): boolean => LASTING.includes(uiType);

/** Opens the store where real money is paid. */
export const openPay = (): void => {
    uim.show(STORE, new UIData(undefined, RECHARGE_TAB));
};

export const checkOpenRecharge = (_flag: boolean): void => openPay();

export const hideAllPopup = (): void => uim.hideWindows();

/** Takes controls off their parents, lets go of their pictures and empties the list. */
export function removeNew(controls: (Control | null)[] | Dict<Control | null> | null | undefined): void {
    const entries = (controls ?? {}) as Dict<Control | null>;
    for (const [key, control] of Object.entries(entries)) {
        if (!control) continue;
        if (control instanceof Image) control.source = '';
        control.removeFromParent();
        entries[key] = null;
    }
}

export const removeRes = (keys: string[]): void => loader.removeRes(...keys);

/** Room that the notch of a mini-game host takes. */
export const getMiniGameSafeAreaTop = (): number =>
    typeof js_gameVars.adaptationBang === 'number' ? js_gameVars.adaptationBang : 0;

export const showFontEffect = (path: string, x: number, y: number, _value?: unknown, _wait = 1, scale = 1): void =>
    showonceEffect(path, baseLayer.getLayerByUIType(UILayer.gains), x, y, scale);

/** A suit has become complete. */
export const showSuitEff = (): void =>
    showonceEffect('resource/assets/eff/suitEff', baseLayer.getLayerByUIType(UILayer.alerts), 500, 300);
