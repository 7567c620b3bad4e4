import { UIType } from '#core/registries/UIType';

const RANGES = [
    [237, 799],
    [1400, 1499],
] as const;

/** Whether a ui type is that of a window, which the player brings to the top and dims. The chat's pages belong to the main screen. */
export const isWindow = (uiType: number): boolean =>
    uiType !== UIType.ChatPagePanel && RANGES.some(([first, last]) => uiType >= first && uiType <= last);
