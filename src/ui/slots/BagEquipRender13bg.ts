import { BagEquipRender } from './BagEquipRender';

/** An item on a frame that is larger than it. */
export class BagEquipRender13bg extends BagEquipRender {
    protected override readonly shape = { size: [40, 40], frameSize: [78, 78] } as const;
}
