/*
 * Turns a configured list of ids into equipment cells, anew on each refr.
 */
import { GridFactory } from '#core/GridFactory';
import { globalText } from '#core/globalValue';
import { readNumbers } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { PopCommon } from '#ui/PopCommon';
import { BagEquipRender } from '#ui/slots/BagEquipRender';

/**
 * BaoshiYulanAlert reads the same text, so a change to it alters both windows.
 */
const GEMS = 43011;

/** Shows all gems that there are, as pieces to set into equipment. */
export class BaoshiPreviewPop extends skinned(PopCommon, 'BaoshiPreviewPopSkin') {
    override myCreated(): void {
        super.myCreated();
        // The renderer is set at creation, ahead of the items that refr supplies.
        this.list_item.itemRenderer = BagEquipRender;
    }

    override refr(): void {
        super.refr();
        this.setLabelTitle('宝石预览');
        this.list_item.items = readNumbers(globalText(GEMS)).map(id => GridFactory.createEquipGridVo(id, null, 0));
    }
}
