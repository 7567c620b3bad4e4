import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { uim } from '#core/late';
import { ResUrl } from '#core/ResUrl';
import { TextStyle } from '#core/registries/TextStyle';
import { UIType } from '#core/registries/UIType';
import type { Row } from '#core/tables/Row';
import { UIData } from '#core/UIData';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { moneyTipOn } from '#ui/tips/itemTips';
import { BADGES } from '../window/StoreItemRender';
import { showWare } from '../window/ware';
import { leftOf, payFor, pricesOf } from './wares';

/** A store that tells of no limits. */
const SILENT = 4;

/** Something that the mystery store sells once. A tap buys it. */
export class TreasureMapStoreItemRender extends skinned(
    ItemRendererBase<{ cfg: Row<'shenMiStore'> }>,
    'TreasureMapStoreItemRenderSkin',
) {
    protected override toInitUIInfo(): void {
        this.bindSubject(gd.bag);
        this.item.keepTaps();
        this.onTap(() => this.onBuy());
        for (const icon of [this.img_money, this.img_money1]) moneyTipOn(icon, () => this.data?.cfg.moneyType ?? 0);
    }

    /** The player may have more money now. */
    override update(): void {
        this.redraw(this.showPrice);
    }

    protected override toInitDataBase(): void {
        const { cfg } = this.data ?? {};
        if (!cfg || !showWare(this, cfg)) return;
        this.img_money1.source = this.img_money.source;
        this.img_money.visible = this.img_money1.visible = !cfg.rechargeid;
        this.img_badge.source = cfg.jiaobiao ? ResUrl.url(cfg.jiaobiao, BADGES) : '';
        this.txt_limit.text = cfg.sellId === SILENT ? '' : Lang.get('限购 : {0}/{1}', leftOf(cfg), 1);
        this.showPrice();
    }

    private showPrice(): void {
        const { cfg } = this.data ?? {};
        if (!cfg) return;
        [this.txt_price.text, this.txt_price1.text] = pricesOf(cfg);
        this.txt_price1.style = TextStyle.bad;
        const isEnough = gd.bag.getCount(cfg.moneyType, true) >= cfg.price;
        this.txt_price.style = cfg.rechargeid ? TextStyle.plain : isEnough ? TextStyle.good : TextStyle.bad;
    }

    private onBuy(): void {
        const { cfg } = this.data ?? {};
        if (cfg?.rechargeid) payFor(cfg);
        else if (cfg)
            uim.show(UIType.TreasureMapStoreBuyItemAlert, new UIData({ storeId: cfg.id, initNum: 1, limitNum: 1 }));
    }
}
