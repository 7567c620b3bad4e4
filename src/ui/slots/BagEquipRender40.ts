/*
 * Draws the usual slot at 60 × 0.665 = 39.9, in a box set to an even 40.
 */
import { BagEquipRender } from './BagEquipRender';

/** 40 x 40. */
export class BagEquipRender40 extends BagEquipRender {
    protected override readonly shape = {
        size: [40, 40],
        scale: 0.665,
        count: { x: -9, y: 21, width: 47 },
    } as const;
}
