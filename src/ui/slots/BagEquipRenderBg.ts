import { BagEquipRender } from './BagEquipRender';

/** A slot whose frame is there without an item, too. */
export class BagEquipRenderBg extends BagEquipRender {
    protected override readonly shape = { size: [60, 60], frame: 'common_grid' } as const;
}
