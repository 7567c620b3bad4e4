/*
 * Shows won items twice over, as a row of icons and as one sentence naming them, both made from
 * the same parsed list. Either of its buttons closes it.
 */
import { cm } from '#core/cm';
import { GridFactory } from '#core/GridFactory';
import { Lang } from '#core/Lang';
import { mum } from '#core/late';
import { ITEM } from '#core/tables/item';
import { readCost } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { PopUpBase } from '#ui/PopUpBase';

/** What the player has won of the god of wealth. `opd.data`: item "#" count, joined by "&". */
export class QianghuashiCanshenyeResultPop extends skinned(PopUpBase, 'CaishenyeResultPopSKin') {
    override myCreated(): void {
        super.myCreated();
        for (const button of [this.btn_back, this.btn_continue]) this.addAutoEventListener(this.closeUI, button);
        mum.resiger(this);
    }

    override refr(): void {
        super.refr();
        // The fallback comes before String(), which would otherwise turn missing data into the
        // word "undefined" and hand that to the parser.
        const won = readCost(String(this.opd.data ?? ''));
        const frame = { bgSource: 'common_grid_gray' };
        this.itemContainer.items = won.map(({ id, count }) =>
            Object.assign(GridFactory.createItemGridVo(id, null, count), frame),
        );
        // An id that the item table lacks keeps its count and loses only its name.
        const names = won.map(({ id, count }) => Lang.get('{0}个{1}', count, cm.item[id]?.[ITEM.name] ?? ''));
        this.txt_1.text = Lang.get('恭喜您获得') + names.join('');
    }

    override dispose(): void {
        super.dispose();
        mum.destory(this.uiType);
    }
}
