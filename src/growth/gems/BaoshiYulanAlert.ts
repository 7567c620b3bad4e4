/*
 * Turns a configured list of gem ids into item cells, anew on each refr.
 */
import { GridFactory } from '#core/GridFactory';
import { globalText } from '#core/globalValue';
import { readNumbers } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { PopUpBase } from '#ui/PopUpBase';
import { BaoshiEquipRender2 } from './BaoshiEquipRender2';

const GEMS = 43011;

/** Shows all gems that there are. */
export class BaoshiYulanAlert extends skinned(PopUpBase, 'BaoshiYulanAlertSkin') {
    override myCreated(): void {
        super.myCreated();
        // This renderer writes the tier into the corner, which it works out from the item's id, so
        // the cells need to carry no tier themselves.
        this.list_item.itemRenderer = BaoshiEquipRender2;
    }

    override refr(): void {
        super.refr();
        this.list_item.items = readNumbers(globalText(GEMS)).map(id => GridFactory.createItemGridVo(id, null, 1));
    }
}
