import { baseLayer } from '#core/MainLayer';
import type { Area } from '#kit/lists/List';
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

/** Whether a window lies over a part of the stage. */
export const isUnderWindow = ({ x, y, width, height }: Area): boolean =>
    [...openWindows(), ...windowsOfMainLayer()].some(
        window =>
            window.visible &&
            window.x < x + width &&
            window.x + window.width > x &&
            window.y < y + height &&
            window.y + window.height > y,
    );
