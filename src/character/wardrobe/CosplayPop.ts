import { Lang } from '#core/Lang';
import { UIData } from '#core/UIData';
import { PopCommon } from '#ui/PopCommon';
import { Cosplay_zb } from './Cosplay_zb';

/** The wardrobe. It can be opened on a look: `data` is the title, the first argument its type. */
export class CosplayPop extends PopCommon {
    override onRadioSelected(tab: number): void {
        this.releasePage();
        this.setLabelTitle(Lang.get('装扮'));
        this.page = new Cosplay_zb();
        this._openData = new UIData(this.opd.data, tab);
        this.opd.data = undefined; // the next page begins anew
        super.onRadioSelected(tab);
    }
}
