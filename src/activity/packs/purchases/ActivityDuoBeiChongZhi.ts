import { Html } from '#core/Html';
import type { Row } from '#core/tables/Row';
import { readCost } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { moneyTipOn } from '#ui/tips/itemTips';
import { PurchaseCell } from './PurchaseCell';
import { PurchasePage } from './PurchasePage';

/** Amounts up to which a pack has the first picture, and the second. */
const SIZES = [15_000, 50_000];

class ActivityDuoBeiChongZhiRender extends skinned(PurchaseCell, 'ActivityDuoBeiChongZhiRenderSkin') {
    protected override toInitUIInfo(): void {
        super.toInitUIInfo();
        moneyTipOn(this.grp_click, () => readCost(this.data?.reward ?? '')[0]?.id ?? 0);
    }

    protected override showPack({ reward }: Row<'purchase'>): void {
        const amount = readCost(reward)[0]?.count ?? 0;
        const size = 1 + SIZES.filter(most => amount > most).length;
        this.img_title.source = `word_dbcz_${size}`;
        this.img_bg.source = `bg_dbcz_${size}`;
        this.txt_count.text = amount;
    }
}

/** Money of the game, several times as much as usual. */
export class ActivityDuoBeiChongZhi extends skinned(PurchasePage, 'ActivityDuoBeiChongZhiSkin') {
    protected override readonly cell = ActivityDuoBeiChongZhiRender;

    override refr(): void {
        super.refr();
        const { picture, description } = this.actMsg;
        if (picture) this.img_title.source = String(picture);
        this.head_face.named = !this.img_title.source;
        this.txt_desc.runs = Html.toEle(description);
    }
}
