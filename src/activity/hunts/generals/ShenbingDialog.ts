import { GridFactory } from '#core/GridFactory';
import { mum } from '#core/late';
import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { PopUpBase } from '#ui/PopUpBase';

/** An activity whose prize has a title of its own. */
const SPIRIT_PEARL = 29990;

/** The player has dug up what a hunt is known for: its data is the item, the first argument the activity. */
export class ShenbingDialog extends skinned(PopUpBase, 'ShenbingDialogSkin') {
    override refr(): void {
        super.refr();
        mum.resiger(this);
        this.hold(() => mum.destory(this.uiType));
        const activity = this.opd.args[0] as Row<'activitys'> | null | undefined;
        const kind = activity?.id === SPIRIT_PEARL ? 2 : 1;
        this.item.data = GridFactory.createItemGridVo(Number(this.opd.data), null, 1);
        this.img_title.source = `word_lzlx_${kind}`;
        this.img_text.source = `word_lzxl_${kind}`;
    }
}
