import { baseLayer } from '#core/MainLayer';
import { UIType } from '#core/registries/UIType';
import type { Area } from '#kit/lists/List';
import { UIBase } from '../UIBase';
import { isWindow } from './ranges';

/** Among windows and dialogs, but parts of the main screen for as long as the player is on a map. */
const LASTING: readonly number[] = [
    UIType.ChatPagePanel,
    UIType.KillRoleAlert,
    UIType.SkillCountCtrl,
    UIType.ZhenYingTips2,
];

/** What nobody asked for, as long as it waits below other windows. */
export const waiting = new WeakSet<UIBase>();

/** The windows that the player sees, from the bottom up. */
export const openWindows = (): UIBase[] =>
    baseLayer.popLayer.children.filter((view): view is UIBase => view instanceof UIBase && isWindow(view.uiType));

/** Windows, and the dialogs that have no number of a window. */
export const windowsAndDialogs = (): UIBase[] =>
    baseLayer.popLayer.children.filter(
        (view): view is UIBase => view instanceof UIBase && !LASTING.includes(view.uiType),
    );

/** Whether a window or a dialog lies over a part of the stage. */
export const isUnderWindow = ({ x, y, width, height }: Area): boolean =>
    windowsAndDialogs().some(
        window =>
            window.visible &&
            window.x < x + width &&
            window.x + window.width > x &&
            window.y < y + height &&
            window.y + window.height > y,
    );
