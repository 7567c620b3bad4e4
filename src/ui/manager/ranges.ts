import { UIType } from '#core/registries/UIType';

/** Below it lies what the main screen is made of. */
export const FIRST_WINDOW = 237;
const RANGES = [
    [FIRST_WINDOW, 799],
    [1400, 1499],
] as const;

/** Whether a ui type is that of a window, which the player brings to the top and dims. The chat's pages belong to the main screen. */
export const isWindow = (uiType: number): boolean =>
    uiType !== UIType.ChatPagePanel && RANGES.some(([first, last]) => uiType >= first && uiType <= last);
