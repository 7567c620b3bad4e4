import { BagEquipRender } from './BagEquipRender';

/** A golden slot, for first recharges. */
export class BagEquipRenderBgGrid2 extends BagEquipRender {
    protected override readonly shape = { size: [72, 68], frame: 'bg_first_charge_3', frameSize: [72, 68] } as const;
}
