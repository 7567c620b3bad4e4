import { GridFactory } from '#core/GridFactory';
import { globalText } from '#core/globalValue';
import { readNumbers } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { PopUpBase } from '#ui/PopUpBase';

const ARTS = 42989;

/** All beast arts that there are. */
export class ShouJuePreviewPop extends skinned(PopUpBase, 'ShouJuePreviewPopSkin') {
    override refr(): void {
        super.refr();
        this.list_item.items = readNumbers(globalText(ARTS)).map(id => GridFactory.createEquipGridVo(id, null, 1));
    }
}
