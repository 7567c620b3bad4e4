import { constants } from '#core/constants';
import { getCol } from '#core/text/getCol';
import { ItemRenderer } from '#kit/lists/ItemRenderer';
import { skinned } from '#kit/skins/skinned';

const STYLE = 4009;

/** A kind of places: BOSS, teleports … */
export class MapObjTypeRender extends skinned(ItemRenderer<number>, 'mapSkin.type_list') {
    protected override dataChanged(): void {
        this.txt_name.text = constants.getMiniMapTypeName(this.data ?? 0);
        this.txt_name.color = getCol(STYLE);
    }
}
