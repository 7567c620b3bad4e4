/*
 * Draws one prize of the egg list from its "item#count" entry: slot, name and, once won, a mark
 * with the whole cell at half strength.
 */
import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import { ITEM } from '#core/tables/item';
import { readCost } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';

interface EggPrize {
    /** "item#count" */
    entry: string;
    isWon: boolean;
}

/** What an egg can hold. */
export class ActivityZaJinDanRewardRender extends skinned(
    ItemRendererBase<EggPrize>,
    'ActivityZaJinDanRewardRenderSkin',
) {
    protected override toInitDataBase(): void {
        if (!this.data) return;
        const { entry, isWon } = this.data;
        this.item.data = BoxUtil.getOne(entry);
        // An entry "101#5" looks up the name of item 101; an item that the table lacks leaves the
        // name blank.
        this.txt_name.text = cm.item[readCost(entry)[0]?.id ?? 0]?.[ITEM.plainName] ?? '';
        this.img_finish.visible = isWon;
        this.grp.alpha = isWon ? 0.5 : 1;
    }
}
