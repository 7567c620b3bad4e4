import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import { FilterUtil } from '#core/FilterUtil';
import { gd } from '#core/gd';
import { globalNumber } from '#core/globalValue';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import { readNumbers } from '#core/text/lists';
import { Label } from '#kit/Label';
import { skinned } from '#kit/skins/skinned';
import { StoreModel } from '#net/messages/groups/StoreModel';
import { BagEquipRender48 } from '#ui/slots/BagEquipRender48';
import { ActivityPage } from '../../ActivityPage';
import { ActivityGouWuCheRender } from './ActivityGouWuCheRender';

const CARTS_A_DAY = 42905;
const USUAL_STORE = 63;
const PLACES = [0, 1, 2, 3];

/** Things of a store that are paid for together: the more there are, the cheaper they get. */
export class ActivityGouWuChe extends skinned(ActivityPage, 'ActivityGouWuCheSkin') {
    override myCreated(): void {
        super.myCreated();
        this.list_item.itemRenderer = ActivityGouWuCheRender;
        this.addAutoEventListener(this.buy, this.btn_buy);
        for (const place of PLACES)
            this.addAutoEventListener(() => this.onRemoveClick(place), this.part(Label, `label_remove${place}`));
        StoreModel.ins().send14(0); // answered by `cartChanged`
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.store);
        this.updateInfo();
        this.showTimeLeft(this.label_time, { prefix: '活动时间：' });
    }

    override update(id: number): void {
        if (id === Notif.cartChanged) this.redraw(this.updateInfo);
    }

    updateInfo(): void {
        const most = globalNumber(CARTS_A_DAY);
        this.label_buyCount.text = `${Lang.get('每日限购：')}${most - gd.store.gouWuCheBuyCount}/${most}`;
        const [store = USUAL_STORE] = readNumbers(String(this.actMsg.param || ''));
        this.list_item.items = Object.values(cm.store)
            .filter(({ sellId }) => sellId === store)
            .filter(row => Logic.checkCondition(row.showCondition) && Logic.checkCondition(row.buyCondition))
            .sort((a, b) => a.index - b.index);
        this.updateCart();
    }

    updateCart(): void {
        const { gouWuCheItems } = gd.store;
        const isOff = gd.store.isGouWuCheEnd() || !gouWuCheItems.length;
        const rows = isOff ? [] : gouWuCheItems.map(id => cm.store[id]);
        for (const place of PLACES) {
            const [thing = null] = BoxUtil.getItemOrBox(rows[place]?.itemId ?? '');
            const slot = this.part(BagEquipRender48, `iconBg${place}`);
            slot.data = thing;
            slot.visible = this.part(Label, `label_remove${place}`).visible = thing !== null;
        }
        const tenths = gd.store.getGouWuCheNowDiscount();
        const prices = rows.flatMap(row => (row ? gd.store.getNextPrice(row) : []));
        const sum = (numbers: readonly number[]): number => numbers.reduce((total, one) => total + one, 0);
        const now = sum(prices.map(price => Math.floor((price * tenths) / 10)));
        this.label_discount.text = Lang.get('当前折扣：') + (isOff ? '' : `${tenths}${Lang.get('折')}`);
        this.label_price.text = Lang.get('原价：') + (isOff ? '' : sum(prices));
        this.label_now.text = Lang.get('现价：') + (isOff ? '' : now);
        this.btn_buy.enabled = !isOff;
        this.btn_buy.filters = isOff ? [FilterUtil.FILTER_GRAY] : null;
    }

    private buy(): void {
        if (gd.store.gouWuCheItems.length) StoreModel.ins().send18(0);
    }

    private onRemoveClick(place: number): void {
        const id = gd.store.gouWuCheItems[place];
        if (id !== undefined) StoreModel.ins().send17(0, id);
    }
}
