/*
 * Shrinks the usual slot; its box follows from the scale, 60 × 0.75 = 45.
 */
import { BagEquipRender } from './BagEquipRender';

/** 45 x 45. */
export class BagEquipRender48 extends BagEquipRender {
    protected override readonly shape = { scale: 0.75, count: { y: 26, width: 45 } };
}
