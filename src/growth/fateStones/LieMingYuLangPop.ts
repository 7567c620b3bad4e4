/*
 * A popup that fills its list with all rows of liemingyulan at each refresh, and that closes by a
 * tap on btn_up.
 */
import { cm } from '#core/cm';
import { skinned } from '#kit/skins/skinned';
import { PopUpBase } from '#ui/PopUpBase';

/** Shows what the hunt for fate stones can bring. */
export class LieMingYuLangPop extends skinned(PopUpBase, 'MingGeYuLanSkin') {
    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(this.closeUI, this.btn_up);
    }

    override refr(): void {
        super.refr();
        this.list_item.items = Object.values(cm.liemingyulan);
    }
}
