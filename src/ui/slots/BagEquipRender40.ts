import { BagEquipRender } from './BagEquipRender';

/** 40 x 40. */
export class BagEquipRender40 extends BagEquipRender {
    protected override readonly shape = {
        size: [40, 40],
        scale: 0.665,
        count: { y: 25, width: 47, scaleX: 0.8, scaleY: 0.8 },
    } as const;
}
