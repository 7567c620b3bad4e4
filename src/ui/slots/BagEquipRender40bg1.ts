import { BagEquipRender } from './BagEquipRender';

/** 40 x 40 with a plain frame, for lists of gifts. */
export class BagEquipRender40bg1 extends BagEquipRender {
    protected override readonly shape = {
        size: [40, 40],
        scale: 0.665,
        frame: 'equip_grid1',
        count: { x: -9, y: 21, width: 47 },
    } as const;
}
