import { baseLayer } from '#core/MainLayer';

/** The size of the area that views have. */
export const gameArea = (): { width: number; height: number } => {
    const { width, height } = baseLayer.popLayer;
    return { width, height };
};
