import { baseLayer } from '#core/MainLayer';
import { UIBase } from '../UIBase';
import { isWindow } from './ranges';

/** The windows that the player sees, from the bottom up. */
export const openWindows = (): UIBase[] =>
    baseLayer.popLayer.children.filter((view): view is UIBase => view instanceof UIBase && isWindow(view.uiType));
