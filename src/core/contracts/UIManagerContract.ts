import type { Dict } from '#core/Dict';
import type { UIBase, UIData } from './types';

/** Opens and closes windows by ui type. */
export interface UIManagerContract {
    uiPoint: Dict<[x: number, y: number]>;
    escViewType: number[];

    show(uiType: number, data?: UIData): UIBase;
    offer(uiType: number, data?: UIData): void;
    hide(uiType: number): void;
    showOrHide(uiType: number, data?: UIData): void;
    getUI(uiType: number): UIBase | undefined;
    isOtherEscView(uiType: number): boolean;
    checkIsH5SpecialTips(uiType: number): boolean;
    hideAllUI(): void;
    /** Closes all windows, but no part of the main screen. */
    hideWindows(): void;
    showMain(): void;
    hideArpgEnterUI(): void;
    hideTaskUI(): void;
    hideKuaFuEnterUI(): void;
    onalpha(): void;
    closealpha(): void;
    hideUIByESC(): void;
    init(): void;
    someTipsShowOrHinde(visible: boolean): void;
    showOrHideAllUI(visible: boolean): void;
    checkOpenUi(uiType: number): void;
    hideWithshowOrHide(visible: boolean, uiType: number): void;
}
