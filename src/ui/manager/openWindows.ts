import { baseLayer } from '#core/MainLayer';
import { UIBase } from '../UIBase';
import { isWindow, isWindowInMainLayer } from './ranges';

/** The windows that the player sees, from the bottom up. */
export const openWindows = (): UIBase[] =>
    baseLayer.popLayer.children.filter((view): view is UIBase => view instanceof UIBase && isWindow(view.uiType));

/** Those that lie among the parts of the main screen. */
export const windowsOfMainLayer = (): UIBase[] =>
    baseLayer.mainLayer.children.filter(
        (view): view is UIBase => view instanceof UIBase && isWindowInMainLayer(view.uiType),
    );
