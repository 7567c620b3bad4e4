/*
 * Draws the usual slot at half scale, with a fixed frame and a count that has its own smaller
 * layout.
 */
import { BagEquipRender } from './BagEquipRender';

/** 30 x 30, for small print. */
export class BagEquipRender30 extends BagEquipRender {
    protected override readonly shape = {
        size: [30, 30],
        scale: 0.5,
        frame: 'equip_grid1',
        count: { y: 16, width: 29, height: 13, size: 13 },
    } as const;
}
