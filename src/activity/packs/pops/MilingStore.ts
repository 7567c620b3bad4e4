import { CommonUtils } from '#core/CommonUtils';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { readNumbers } from '#core/text/lists';
import { Button } from '#kit/Button';
import { Group } from '#kit/Group';
import { Image } from '#kit/Image';
import { Label } from '#kit/Label';
import { skinned } from '#kit/skins/skinned';
import { StoreModel } from '#net/messages/groups/StoreModel';
import { PopUpBase } from '#ui/PopUpBase';

/** What the window is opened with. */
interface MilingInfo {
    /** 1: the first rows of a store; any other: products for money. */
    type: number;
    /** The store, or "product#product". */
    store: number | string;
}

interface Offer {
    name: string;
    price: string;
    money: string;
    buy: () => void;
}

const GOODS = 1;
const PLACES = [1, 2];
const [GOODS_PICTURES, PRODUCT_PICTURES] = [
    ['icon_fyzl_4', 'icon_fyzl_15'],
    ['icon_fyzl_2', 'icon_fyzl_3'],
];

/** Two offers side by side. */
export class MilingStore extends skinned(PopUpBase, 'MilingStoreSkin') {
    private offers: Offer[] = [];

    override createBlackRect(): void {
        this.addShade();
    }

    override myCreated(): void {
        super.myCreated();
        for (const place of PLACES)
            this.addAutoEventListener(() => this.offers[place - 1]?.buy(), this.part(Button, `btn_buy${place}`));
    }

    override refr(): void {
        super.refr();
        const { type, store } = this.opd.data as MilingInfo;
        const isGoods = type === GOODS;
        this.txt_title.text = (isGoods && cm.storeClass[store]?.name) || Lang.get('限时特惠');
        this.offers = isGoods ? goodsOf(Number(store)) : this.productsOf(String(store));
        const pictures = isGoods ? GOODS_PICTURES : PRODUCT_PICTURES;
        for (const place of PLACES) {
            const offer = this.offers[place - 1];
            this.part(Group, `grp_offer${place}`).visible = offer !== undefined;
            if (!offer) continue;
            this.part(Label, `txt_name${place}`).text = offer.name;
            this.part(Label, `txt_price${place}`).text = offer.price;
            this.part(Image, `img_offer${place}`).source = pictures?.[place - 1] ?? '';
            const money = this.part(Image, `img_money${place}`);
            money.source = offer.money;
            money.visible = offer.money !== '';
        }
    }

    private productsOf(products: string): Offer[] {
        return readNumbers(products)
            .flatMap(id => cm.recharge[id] ?? [])
            .map(({ id, name, rmb }) => ({
                name,
                price: `￥${rmb}${Lang.get('元')}`,
                money: '',
                buy: () => {
                    Logic.toPay(id);
                    this.closeUI();
                },
            }));
    }
}

const goodsOf = (store: number): Offer[] =>
    Object.values(cm.store)
        .filter(({ sellId }) => sellId === store)
        .slice(0, PLACES.length)
        .map(row => ({
            name: row.showText || row.remarks,
            price: String(gd.store.getNextPrice(row)),
            money: CommonUtils.getMoneyIcon(row.moneyType),
            buy: () => StoreModel.ins().send1(row.id, 1, 0),
        }));
