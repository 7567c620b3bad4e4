import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import { FilterUtil } from '#core/FilterUtil';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { StoreModel } from '#net/messages/groups/StoreModel';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { PopUpBase } from '#ui/PopUpBase';

const GIFTS = 43117;
const STORE = 88;
const STORE_NEWS: readonly number[] = [Notif.storeListArrived, Notif.storePurchased];

/** A pack that the player can buy a few times. */
export class XiuLuoGiftPopRender extends skinned(ItemRendererBase<Row<'store'>>, 'XiuLuoGiftPopSkin.list_item') {
    protected override toInitUIInfo(): void {
        this.btn_get.onTap(() => this.data && gd.store.commonBuy(this.data, 1));
    }

    protected override toInitDataBase(): void {
        const { data } = this;
        if (!data) return;
        const [first, ...others] = BoxUtil.getItemOrBox(String(data.itemId));
        this.txt_name.text = data.showText;
        this.item.data = first ?? null;
        this.item_list.items = others;
        const left = gd.store.getLimitCount(data);
        const canBuy = left !== 0;
        this.txt_limit.text = left < 0 ? '' : `${Lang.get('限购：')}${left}/${readNumbers(data.singleLimit)[1] ?? 0}`;
        this.txt_limit.color = Logic.getCol(canBuy ? TextStyle.good : TextStyle.bad);
        this.btn_get.enabled = canBuy;
        this.btn_get.filters = canBuy ? null : [FilterUtil.FILTER_GRAY];
        this.btn_get.label = canBuy ? `${gd.store.getNextPrice(data)}${Lang.get('灵符')}` : Lang.get('已购买');
    }
}

/** Packs for those who fight on the ladder. */
export class XiuLuoGiftPop extends skinned(PopUpBase, 'XiuLuoGiftPopSkin') {
    override myCreated(): void {
        super.myCreated();
        this.list_item.itemRenderer = XiuLuoGiftPopRender;
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.store);
        this.showGifts();
        StoreModel.ins().send2(STORE);
    }

    override update(id: number): void {
        if (STORE_NEWS.includes(id)) this.redraw(this.showGifts);
    }

    private showGifts(): void {
        this.list_item.items = readNumbers(globalText(GIFTS)).flatMap(id => cm.store[id] ?? []);
    }
}
