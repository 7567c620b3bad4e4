/** Pixels of the screen to one unit of the scene. */
let perUnit = 1;

export const setPixelsPerUnit = (pixels: number): void => {
    perUnit = pixels;
};

/** The nearest place on a whole pixel of the screen. What moves with the camera stays sharp there, and steady. */
export const toPixel = (place: number): number => Math.round(place * perUnit) / perUnit;
