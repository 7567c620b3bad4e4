/*
 * Finds which pieces of a recipe's choice the bag can supply, and draws one as a cell with name,
 * count and icon. The icon is either a still image or a running effect that the cell owns and must
 * dispose of.
 */
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { ResKind, ResUrl } from '#core/ResUrl';
import { ITEM } from '#core/tables/item';
import { readCost } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { UISceneEffectAnimation } from '#ui/previews/UISceneEffectAnimation';

/** A piece that can be put in, and how many there are. */
export interface Candidate {
    itemid: number;
    curCount: number;
    needCount: number;
}

/** The pieces of a recipe's choice that the player has enough of. */
export const candidatesOf = (choice: string): Candidate[] =>
    readCost(choice).flatMap(({ id, count }) => {
        const curCount = gd.bag.getCount(id, true);
        return curCount >= count ? [{ itemid: id, curCount, needCount: count }] : [];
    });

const MIDDLE = { x: 35, y: 35 };

/** A piece that can go into a recipe. */
export class CompoundRandomRender extends skinned(ItemRendererBase<Candidate>, 'CompoundRandomRenderSkin') {
    private effect: UISceneEffectAnimation | null = null;

    protected override toInitDataBase(): void {
        const { itemid = 0, curCount = 0, needCount = 0 } = this.data ?? {};
        const row = cm.item[itemid];
        this.txt_name.text = row?.[ITEM.name] ?? '';
        this.txt_count.text = `${curCount}/${needCount}`;
        // The effect of the previous data goes first; otherwise it would keep playing beneath the
        // new icon.
        this.destroy();
        const moving = row?.[ITEM.iconEffect];
        // An item with an effect gets an empty still image, so the two are not drawn over each
        // other.
        this.img_icon.source = row && !moving ? ResUrl.url(row[ITEM.icon], ResKind.item) : '';
        if (!moving) return;
        this.effect = Object.assign(new UISceneEffectAnimation(), MIDDLE);
        this.effect.init(this.gp_icon, moving);
    }

    protected override destroy(): void {
        this.effect?.dispose();
        this.effect = null;
    }
}
