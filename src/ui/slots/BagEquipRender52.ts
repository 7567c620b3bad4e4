/*
 * Shrinks the usual slot; its box follows from the scale, 60 × 0.86 = 51.6.
 */
import { BagEquipRender } from './BagEquipRender';

/** 52 x 52. */
export class BagEquipRender52 extends BagEquipRender {
    protected override readonly shape = { scale: 0.86, count: { y: 31, width: 46 } };
}
