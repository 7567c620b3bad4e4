import { BagEquipRender } from './BagEquipRender';

/** 60 x 60, whatever it holds. */
export class BagEquipRender60 extends BagEquipRender {
    protected override readonly shape = { size: [60, 60] } as const;
}
