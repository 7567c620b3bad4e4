import type { Scroller } from '#kit/lists/Scroller';

/** Makes a scroller no wider than its cells need, so that a few of them stand in its middle. */
export function keepInMiddle(scroller: Scroller, cells: number, pitch: number, most = 900): void {
    scroller.width = Math.min(most, cells * pitch);
}
