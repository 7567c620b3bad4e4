/*
 * Shows the hidden store with two money counters and a coloured tip, and can serve an older store
 * through the same page. The activity's remarks may name the store; the base page asks for, lists
 * and refills whatever `storeClassId` answers. When that is the older store, `refr` swaps the
 * pictures and the row class once the base page has done its part.
 */
import { CommonUtils } from '#core/CommonUtils';
import { StoreConst } from '#core/contracts/StoreContract';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { getCol } from '#core/text/getCol';
import { Image } from '#kit/Image';
import { Label } from '#kit/Label';
import { skinned } from '#kit/skins/skinned';
import { moneyTipOn } from '#ui/tips/itemTips';
import { DiscountedWare } from './ActivityShenMiStore';
import { HiddenStoreCell } from './HiddenStoreCell';
import { HiddenStorePage } from './HiddenStorePage';

/**
 * The place in this list is the number in the part's name: 20 goes to `img_icon0` and
 * `label_money0`, 2 to `img_icon1` and `label_money1`.
 */
const MONEY = [20, 2];

class ActivityShenMiStoreV2Render extends skinned(DiscountedWare, 'ActivityShenMiStoreV2RenderSkin') {}

/** A row of the older store, whose discount is a number. */
class ActivityShenMiStoreV2Render1 extends skinned(HiddenStoreCell, 'ActivityShenMiStoreV2RenderSkin1') {
    protected override showTenths(tenths: number): void {
        this.grp_zhekou.visible = tenths > 0;
        this.txt_zhekou.text = tenths;
    }
}

/** The hidden store beside the money that it takes. Who buys all of it gets the next goods at once. */
export class ActivityShenMiStoreV2 extends skinned(HiddenStorePage, 'ActivityShenMiStoreV2Skin') {
    protected override readonly usualStore = StoreConst.Store_Mystery_V2;
    protected override readonly cell = ActivityShenMiStoreV2Render;
    protected override readonly looksIntoBoxes = true;

    override myCreated(): void {
        super.myCreated();
        const green = (text: string): string => Html.str(Lang.get(text), getCol(TextStyle.good));
        const [once, free] = [green('限购1次'), green('立即免费刷新')];
        this.label_tips.runs = Html.toEle(
            `${Lang.get('每次刷新，页面商品')}${once}${Lang.get(',买完整页商品可以')}${free}!`,
        );
        for (const [at, money] of MONEY.entries()) {
            const icon = this.part(Image, `img_icon${at}`);
            icon.source = CommonUtils.getMoneyIcon(money);
            moneyTipOn(icon, () => money);
        }
    }

    override refr(): void {
        super.refr();
        // Holds only when the remarks name the older store, since `usualStore` is the other one;
        // otherwise the page keeps its usual look.
        if (this.storeClassId !== StoreConst.Store_Mystery) return;
        this.img_zxdj.source = 'smsd_word_2';
        this.img_banner.source = 'smsd_bg_banner_1';
        this.img_bg.source = 'resource/assets/jpg/activity/smsd_bg_1.jpg';
        this.img_desc.source = 'smsd_word_1';
        this.head_face.visible = false;
        // Replaces the renderer that `myCreated` took from `cell`, so that these rows write the
        // discount as a number.
        this.list_store.itemRenderer = ActivityShenMiStoreV2Render1;
    }

    override update(id: number, data?: unknown): void {
        // The base page does not react to this notice, so without this line the money labels would
        // keep their old counts.
        if (id === Notif.currenciesChanged) this.redraw(this.updateInfo);
        super.update(id, data);
    }

    override updateInfo(): void {
        super.updateInfo();
        for (const [at, money] of MONEY.entries())
            this.part(Label, `label_money${at}`).text = Html.numToWan5(gd.bag.getCount(money, true));
    }

    protected override get storeClassId(): number {
        // Remarks that are 0 or not a number fall back to the usual store, because `Number` then
        // gives 0 or NaN and both are falsy.
        return Number(this.actMsg.remarks) || this.usualStore;
    }
}
