import { StoreConst } from '#core/contracts/StoreContract';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Logic } from '#core/Logic';
import { ncm } from '#core/late';
import { ResUrl } from '#core/ResUrl';
import { TextStyle } from '#core/registries/TextStyle';
import type { Row } from '#core/tables/Row';
import { needs, type SkinParts, skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { limitOf, priceText } from '#ui/purchases/offers';
import { moneyTipOn } from '#ui/tips/itemTips';
import { askHowMany, showWare } from './ware';

/** Resources of badges. */
export const BADGES = 68;

/** A row of a store: what it sells, for what, and how often. A tap buys it. */
export class StoreItemRender extends skinned(
    needs<SkinParts['StoreRenderSkin']>()(ItemRendererBase<{ cfg: Row<'store'> }>),
    'StoreRenderSkin',
) {
    /** The most that may be bought at once; 0: any number. */
    buyMaxCount = 0;

    private get scfg(): Row<'store'> | undefined {
        return this.data?.cfg;
    }

    protected override toInitUIInfo(): void {
        this.bindSubject(gd.bag);
        this.item.keepTaps();
        this.onTap(() => this.onBuy());
        moneyTipOn(this.img_money, () => this.scfg?.moneyType ?? 0);
    }

    /** The player may have more money now. */
    override update(): void {
        this.redraw(this.showPrice);
    }

    protected override toInitDataBase(): void {
        const { scfg } = this;
        if (!scfg || !showWare(this, scfg)) return;
        this.img_badge.source = scfg.jiaobiao ? ResUrl.url(scfg.jiaobiao, BADGES) : '';
        const { left, text } = scfg.sellId === StoreConst.Store_Mystery ? { left: 0, text: '' } : limitOf(scfg);
        this.buyMaxCount = Math.max(0, left);
        this.txt_limit.text = text;
        this.txt_limit.visible = text !== '';
        this.txt_limit.color = text && !left ? Html.New106 : Html.New109;
        this.showCondition(scfg);
        this.grp_terms.visible = Boolean(this.txt_limit.text || this.txt_condition.text);
        this.showPrice();
    }

    private showPrice(): void {
        const { scfg } = this;
        if (!scfg) return;
        const price = gd.store.getNextPrice(scfg);
        this.txt_price.text = priceText(scfg.moneyType, price);
        this.txt_price.style = price > gd.bag.getCount(scfg.moneyType, true) ? TextStyle.bad : TextStyle.good;
    }

    private showCondition({ sellId, buyCondition }: Row<'store'>): void {
        const text = sellId === StoreConst.Store_handbook ? Logic.getConditionRow(buyCondition)?.txt : '';
        this.txt_condition.text = text ?? '';
        this.txt_condition.label.color = Logic.getCol(
            Logic.checkCondition(buyCondition) ? TextStyle.good : TextStyle.bad,
        );
    }

    private onBuy(): void {
        const { scfg } = this;
        if (!scfg) return;
        if (!Logic.checkCondition(scfg.buyCondition)) ncm.err(Logic.getConditionRow(scfg.buyCondition)?.txt ?? '');
        else if (scfg.sellId === StoreConst.Store_Mystery) gd.store.commonBuy(scfg, 1);
        else askHowMany(scfg, this.buyMaxCount);
    }
}
