/** Whether a ui type is that of a window, which the player brings to the top and dims. */
export const isWindow = (uiType: number): boolean =>
    (uiType >= 300 && uiType <= 799) || (uiType >= 1400 && uiType <= 1499);
