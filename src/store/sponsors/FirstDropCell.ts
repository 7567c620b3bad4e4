import { CommonUtils } from '#core/CommonUtils';
import { cm } from '#core/cm';
import { GridFactory } from '#core/GridFactory';
import { Logic } from '#core/Logic';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import { readCost } from '#core/text/lists';
import type { Image } from '#kit/Image';
import type { Label } from '#kit/Label';
import type { ScrollingLabel } from '#kit/ScrollingLabel';
import { needs } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import type { BagEquipRender } from '#ui/slots/BagEquipRender';
import { moneyTipOn } from '#ui/tips/itemTips';

interface Parts {
    item: BagEquipRender;
    label_itemName: ScrollingLabel;
    img_money: Image;
    label_price: Label;
}

/** A piece of gear whose first drop is rewarded. */
export abstract class FirstDropCell<T extends { cfg: Row<'huishouQuanFu'> }> extends needs<Parts>()(ItemRendererBase) {
    protected get entry(): T | null {
        return this.data as T | null;
    }

    protected override toInitUIInfo(): void {
        moneyTipOn(this.img_money, () => this.reward?.id ?? 0);
    }

    protected override toInitDataBase(): void {
        const { entry, reward } = this;
        if (!entry) return;
        const id = Number.parseInt(entry.cfg.equipId, 10);
        const row = cm.item[id];
        this.item.data = GridFactory.createItemGridVo(id, null, 1);
        this.label_itemName.text = row?.[ITEM.name] ?? '';
        this.label_itemName.label.color = Logic.getCol(row?.[ITEM.nameStyle] ?? 0);
        this.img_money.source = reward ? CommonUtils.getMoneyIcon(reward.id) : '';
        this.label_price.text = String(reward?.count ?? '');
    }

    private get reward() {
        return readCost(this.entry?.cfg.reward ?? '')[0];
    }
}
