import { cm } from '#core/cm';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import type { Row } from '#core/tables/Row';
import { readCost } from '#core/text/lists';
import type { Image } from '#kit/Image';
import type { Label } from '#kit/Label';
import { needs } from '#kit/skins/skinned';
import type { BagEquipRender } from '#ui/slots/BagEquipRender';
import { UIBase } from '#ui/UIBase';

interface Parts {
    item: BagEquipRender;
    txt_count: Label;
    /** Where the player has been. */
    img_light: Image;
    /** The road ends here. */
    img_end: Image;
}

/** A field of the road, and what lies there. */
export abstract class JinJieRoadsCell extends needs<Parts>()(UIBase) {
    cfg: Row<'crossReward'> | null = null;
    order = 0;

    init(row: Row<'crossReward'>, order: number): void {
        this.create();
        this.cfg = row;
        this.order = order;
        const [reward] = readCost(row.reward);
        this.item.data = reward && cm.item[reward.id] ? GridFactory.createItemGridVo(reward.id, null, 1) : null;
        this.txt_count.text = reward && reward.count > 1 ? Html.numToWan3(reward.count) : '';
        this.img_end.visible = row.maxPoints === row.needPoints;
        this.updateState();
    }

    /** What lay on the fields behind the player is taken. */
    updateState(): void {
        const isBehind = this.cfg !== null && gd.activity.getCrossCurStep() >= this.cfg.needPoints;
        this.img_light.visible = false;
        this.item.alpha = isBehind ? 0.4 : 1;
    }
}
