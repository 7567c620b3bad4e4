import { stage } from '#platform/stage';

/** The stage as views see it; the safe edges keep clear of a notch. Written by `VekGame` only. */
export const mStage = {
    get stageWidth(): number {
        return stage.width;
    },
    get stageHeight(): number {
        return stage.height;
    },
    safeLeft: 0,
    safeTop: 0,
    safeRight: 0,
    safeBottom: 0,
    safeWidth: 0,
    safeHeight: 0,
};

/** Where the pointer was last, on the stage. */
export const mousePiont: { readonly x: number; readonly y: number } = stage.pointer;
