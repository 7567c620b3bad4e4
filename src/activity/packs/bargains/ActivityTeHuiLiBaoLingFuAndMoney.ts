import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import type { Row } from '#core/tables/Row';
import { getCol } from '#core/text/getCol';
import { readNumbers } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { buyGift, giftPacksOf, moneyOf, priceText } from '../gifts/giftPacks';
import { StorePackPage } from '../gifts/StorePackPage';
import { showCorner } from '../purchases/PurchaseCell';
import { buyPack, countText, isBoughtOut, leftOf } from '../purchases/purchases';

const [SOME, NONE] = [50, 49];

/** A pack for money of the game, or for money. */
type MixedPack = { type: 1; cfg: Row<'store'> } | { type: 2; cfg: Row<'purchase'> };

class ActivityTeHuiLiBaoLingFuAndMoneyItemRender extends skinned(
    ItemRendererBase<MixedPack>,
    'ActivityTeHuiLiBaoLingFuAndMoneyItemRenderSkin',
) {
    protected override toInitUIInfo(): void {
        this.btn_buy.onTap(() => {
            if (this.data?.type === 1) buyGift(this.data.cfg);
            else if (this.data) buyPack(this.data.cfg);
        });
    }

    protected override toInitDataBase(): void {
        if (!this.data) return;
        const { type, cfg } = this.data;
        this.img_tips.source = '';
        if (type === 1) {
            const [left, most] = [gd.store.getLimitCount(cfg), readNumbers(cfg.singleLimit)[1] ?? 0];
            const count = Html.str(`${left}/${most}`, getCol(left > 0 ? SOME : NONE));
            this.show(cfg.remarks, cfg.itemId, count, priceText(cfg), left === 0);
        } else {
            this.show(cfg.desc, cfg.reward, countText(cfg), `￥${cfg.rmb}`, isBoughtOut(cfg));
            showCorner(this.img_tips, cfg);
        }
    }

    private show(name: string, things: string, count: string, price: string, isOut: boolean): void {
        const [first, ...others] = BoxUtil.getItemOrBox(things);
        this.txt_name.text = name;
        this.item.data = first ?? null;
        this.list_item.items = others;
        this.txt_limit.runs = Html.toEle(Lang.get('次数：') + count);
        this.btn_buy.label = price;
        this.btn_buy.visible = !isOut;
        this.img_sq.visible = isOut;
    }
}

/** Packs for talismans, and packs for money. */
export class ActivityTeHuiLiBaoLingFuAndMoney extends skinned(StorePackPage, 'ActivityTeHuiLiBaoLingFuAndMoneySkin') {
    protected override readonly cell = ActivityTeHuiLiBaoLingFuAndMoneyItemRender;
    protected override readonly timeText = '活动倒计时：';

    override refr(): void {
        super.refr();
        this.bindSubject(gd.recharge);
        this.updateInfo();
    }

    override update(id: number): void {
        super.update(id);
        if (id === Notif.purchasesChanged) this.redraw(this.updateInfo);
    }

    override updateInfo(): void {
        const limited = giftPacksOf(this.actMsg)
            .map(({ storeCfg }) => storeCfg)
            .filter(row => gd.store.getLimitCount(row) >= 0);
        const isLeft = (row: Row<'store'>): boolean => gd.store.getLimitCount(row) > 0;
        const goods = this.goods();
        const isSold = (pack: Row<'purchase'>): boolean => leftOf(pack) > 0 && Logic.checkCondition(pack.show);
        const [own, paid] = [
            (cfg: Row<'store'>): MixedPack => ({ type: 1, cfg }),
            (cfg: Row<'purchase'>): MixedPack => ({ type: 2, cfg }),
        ];
        this.list_item.items = [
            ...limited.filter(isLeft).map(own),
            ...goods.filter(isSold).map(paid),
            ...limited.filter(row => !isLeft(row)).map(own),
            ...goods.filter(pack => !isSold(pack)).map(paid),
        ];
        const money = moneyOf(this.actMsg);
        this.gro.visible = money > 0;
        this.icon_money.data = money ? GridFactory.createItemGridVo(money, null, 0) : null;
        this.txt_money_num.text = gd.bag.getCount(money, true);
    }

    /** Those of the other activity, in the order in which it names their products. */
    private goods(): Row<'purchase'>[] {
        const other = cm.activitys[readNumbers(this.actMsg.showGroup)[0] ?? 0];
        const order = readNumbers(String(other?.param ?? ''));
        const place = ({ recharge }: Row<'purchase'>): number => Math.max(0, order.indexOf(recharge));
        return Object.values(cm.purchase[other?.id ?? 0] ?? {}).sort((a, b) => place(a) - place(b));
    }
}
