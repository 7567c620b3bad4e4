import { cm } from '#core/cm';
import { ResKind, ResUrl } from '#core/ResUrl';
import { ITEM } from '#core/tables/item';
import { EntityInfo } from './EntityInfo';
import { PictureSprite } from './PictureSprite';

const ADD = 'btn_jiahao_01';
const SIZE = 40;

/** The name plate of an NPC, who may also want something to eat. */
export class NpcInfo extends EntityInfo {
    private food: PictureSprite | null = null;

    /** Without an item: that something can be given. */
    setFoodIcon(itemId?: number | null): void {
        this.food ??= this.view.addChild(new PictureSprite());
        this.food.source = itemId ? ResUrl.url(cm.item[itemId]?.[ITEM.icon] ?? itemId, ResKind.item) : ADD;
        this.food.position.set(-SIZE / 2, -this.top - SIZE);
    }

    override dispose(): void {
        this.food?.destroy();
        this.food = null;
        super.dispose();
    }
}
