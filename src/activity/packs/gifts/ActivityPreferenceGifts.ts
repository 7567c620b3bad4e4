import { ActivityTimeUtil } from '#core/ActivityTimeUtil';
import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { StoreModel } from '#net/messages/groups/StoreModel';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { ActivityPage } from '../../ActivityPage';

/** Activities that last longer tell no time: 300 days. */
const LONG = 25_920_000;
/** An activity with another title. */
const LIMITED = 172;
const NEWS: readonly number[] = [Notif.storeListArrived, Notif.storePurchased, Notif.bagChanged];

interface Offer {
    /** Row of the store. */
    id: number;
    /** The best one that the player can pay. */
    glows: boolean;
}

const canPay = (row: Row<'store'>): boolean =>
    gd.store.getLimitCount(row) > 0 && gd.bag.getCount(row.moneyType, true) >= gd.store.getNextPrice(row);

class ActivityPreGiftsRender extends skinned(ItemRendererBase<Offer>, 'ActivityPreGiftsRenderSkin') {
    protected override toInitUIInfo(): void {
        this.btn_buy.onTap(() => {
            const row = cm.store[this.data?.id ?? 0];
            if (row) gd.store.commonBuy(row, 1);
        });
    }

    protected override toInitDataBase(): void {
        const row = cm.store[this.data?.id ?? 0];
        if (!row) return;
        const [first, ...others] = BoxUtil.getItemOrBox(row.itemId);
        this.txt_name.text = row.showText || row.remarks;
        this.item.data = first ?? null;
        this.itemList.items = others;
        const money = String(cm.item[row.moneyType]?.[ITEM.name] ?? '').replace(Lang.get('绑定'), '');
        const left = gd.store.getLimitCount(row);
        const canBuy = left > 0; // a row that names no limit isn't for sale
        this.btn_buy.label = `${gd.store.getNextPrice(row)}${money}`;
        this.btn_buy.visible = canBuy;
        this.img_sq.visible = !canBuy;
        this.img_hint.visible = canPay(row);
        this.mc_glow.visible = this.data?.glows ?? false;
        this.txt_limit.text = left < 0 ? '' : `${Lang.get('限购：')}${left}/${readNumbers(row.singleLimit)[1] ?? 0}`;
    }
}

/** Offers for a short time, side by side. */
export class ActivityPreferenceGifts extends skinned(ActivityPage, 'ActivityPreferenceGiftsSkin') {
    showStores: number[] = [];

    override myCreated(): void {
        super.myCreated();
        this.storelist.itemRenderer = ActivityPreGiftsRender;
        this.hold(this.scroll.onScroll(() => this.arrowHint()));
        this.hold(this.scroll.onLayout(() => this.arrowHint()));
    }

    override refr(): void {
        super.refr();
        const { id, param, name } = this.actMsg;
        this.bindSubject(gd.store, gd.bag);
        this.markSeen();
        this.showStores = String(param)
            .split('&')
            .flatMap(readNumbers)
            .filter(store => cm.store[store]);
        const [first = 0] = this.showStores;
        StoreModel.ins().send2(cm.store[first]?.sellId ?? 0); // answered by `storeListArrived`
        if (!name) this.img_title.source = id === LIMITED ? 'title_xsth_1' : 'title_xsth_2';
        this.showPictures({ banner: this.img_title, bg: this.img_bg });
        const time = ActivityTimeUtil.checkActivityLastTime(this.actMsg);
        if (time && time.timedis < LONG) this.showTimeLeft(this.txt_time);
        else this.txt_time.text = '';
        this.updateInfo();
    }

    override update(id: number): void {
        if (NEWS.includes(id)) this.redraw(this.updateInfo);
    }

    updateInfo(): void {
        const rows = this.showStores.flatMap(id => cm.store[id] ?? []);
        const shown = rows.filter(({ showCondition }) => Logic.checkCondition(showCondition));
        const [best] = shown.filter(canPay).sort((a, b) => gd.store.getNextPrice(b) - gd.store.getNextPrice(a));
        this.storelist.items = shown.map((row): Offer => ({ id: row.id, glows: row === best }));
    }

    /** There is more on this side. */
    private arrowHint(): void {
        const { scrollX, endX } = this.scroll;
        this.arrow_left.visible = scrollX > 0;
        this.arrow_right.visible = scrollX < endX;
    }
}
