import { BagEquipRender } from './BagEquipRender';

/** 45 x 45, with a plain frame. */
export class BagEquipRender48bg1 extends BagEquipRender {
    protected override readonly shape = { scale: 0.75, count: { y: 26, width: 45 }, frame: 'equip_grid1' };
}
