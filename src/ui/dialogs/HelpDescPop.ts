import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { skinned } from '#kit/skins/skinned';
import { PopUpBase } from '../PopUpBase';

/** The rules of a feature: the text of an id, or with 0 the text itself as first argument. */
export class HelpDescPop extends skinned(PopUpBase, 'HelpDescSkin') {
    override createBlackRect(): void {
        this.addShade();
    }

    override refr(): void {
        super.refr();
        const { data, args } = this.opd;
        this.txt_desc.runs = Html.toEle(Number(data) ? Lang.getId(Number(data)) : String(args[0] ?? ''));
        this.scro.scrollTo({ y: 0 });
    }
}
