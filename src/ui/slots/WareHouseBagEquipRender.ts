import { gd } from '#core/gd';
import { ItemGridData } from '#core/grids/ItemGridData';
import { judge7 } from '#core/logic/power';
import { ITEM } from '#core/tables/item';
import { Image } from '#kit/Image';
import { BagEquipRender } from './BagEquipRender';

const LINE = 'bg_fgx_2';
const THING = 3;
const BETTER = 'c_bg17';

/** A cell of a treasure hunt's warehouse, between lines in place of a frame. */
export class WareHouseBagEquipRender extends BagEquipRender {
    protected override readonly shape = { frame: '' };

    override createChildren(): void {
        super.createChildren();
        for (const y of [-5, 58]) this.addChild(Object.assign(new Image(LINE), { x: -2, y, width: 64 }));
        for (const x of [-5, 58]) this.addChild(Object.assign(new Image(LINE), { x, y: 61, width: 63, rotation: -90 }));
    }

    protected override dataChanged(): void {
        super.dataChanged();
        const { data } = this;
        const row = data?.config;
        if (!(data instanceof ItemGridData) || data.isNull || !row || row[ITEM.kind] === THING) return;
        const { career, sex } = gd.player;
        const fits = [career, 0].includes(row[ITEM.career] || 0) && [sex, 0].includes(row[ITEM.sex] || 0);
        if (fits && (judge7(data)[0] ?? 0) > 0) this.picture('powerChange', BETTER);
    }
}
