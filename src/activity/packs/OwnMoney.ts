import { CommonUtils } from '#core/CommonUtils';
import { cm } from '#core/cm';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { ITEM } from '#core/tables/item';
import type { Group } from '#kit/Group';
import type { Image } from '#kit/Image';
import type { Label } from '#kit/Label';
import { UISceneEffectAnimation } from '#ui/previews/UISceneEffectAnimation';
import { tipOn } from '#ui/tips/hoverTips';
import { showItemTip } from '#ui/tips/itemTips';

/** The parts of the block "OwnMoney". */
interface Parts {
    touchGroup: Group;
    /** Its picture, or an effect in its place. */
    img_0: Image;
    effGroup: Group;
    txt_num: Label;
}

/** The money that a page takes: what it is, how much the player has, and its tip. */
export class OwnMoney {
    private itemId = 0;
    private readonly effect = Object.assign(new UISceneEffectAnimation(), { x: 30, y: 30 });

    constructor(private readonly parts: Parts) {
        tipOn(parts.touchGroup, ({ x, y }) => {
            if (this.itemId) showItemTip(GridFactory.createItemGridVo(this.itemId, null, 1), x, y);
        });
    }

    show(itemId: number): void {
        const { img_0: icon, effGroup, txt_num: count } = this.parts;
        const effect = cm.item[itemId]?.[ITEM.iconEffect] ?? 0;
        if (itemId !== this.itemId) {
            icon.source = effect ? '' : CommonUtils.getMoneyIcon(itemId);
            this.effect.init(effGroup, effect);
        }
        this.itemId = itemId;
        count.text = gd.bag.getCount(itemId, true);
    }
}
