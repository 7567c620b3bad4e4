import { BoxUtil } from '#core/BoxUtil';
import { CallBack3 } from '#core/CallBack3';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { ncm } from '#core/late';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { StoreModel } from '#net/messages/groups/StoreModel';
import { AlertDialog } from '#ui/alerts/AlertDialog';
import { ActivityPage } from '../../ActivityPage';

const TIME = TextStyle.good;

/** One pack that is bought in several at once. */
export class ActivityWangZheLianGou extends skinned(ActivityPage, 'ActivityWangZheLianGouSkin') {
    private count = 1;

    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(() => this.updateNum(this.count + 1), this.btn_add);
        this.addAutoEventListener(() => this.updateNum(this.count - 1), this.btn_reduce);
        this.addAutoEventListener(this.buy, this.btn_buy);
        // an empty field is left alone until the player has finished
        this.hold(this.text_num.onChange(text => text && this.updateNum(Math.floor(Number(text)))));
        this.hold(this.text_num.onFocus(() => this.updateNum(this.count)));
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.store);
        this.showTimeLeft(this.txt_time, { prefixStyle: null, style: TIME });
        if (!this.row) return;
        StoreModel.ins().send2(this.row.sellId); // answered by `storeListArrived`
        this.txt_description.runs = Html.toEle(this.actMsg.description);
        this.updateInfo();
    }

    override update(id: number): void {
        if (id === Notif.storeListArrived || id === Notif.storePurchased) this.redraw(this.updateInfo);
    }

    updateInfo(): void {
        if (!this.row) return;
        this.txt_boughtCount.text = this.bought;
        this.list_item.items = BoxUtil.getItemOrBox(this.row.itemId);
        this.txt_originPrice.text = Lang.get('原价：{0}', this.row.originalPrice);
        this.txt_nowPrice.text = Lang.get('现价：{0}', gd.store.getNextPrice(this.row));
        this.updateNum(this.count);
    }

    private get row(): Row<'store'> | undefined {
        return cm.store[Number(String(this.actMsg.param).split('&')[0])];
    }

    private get bought(): number {
        return gd.store.storeInfoDic[this.row?.id ?? 0]?.dayBuyNum ?? 0;
    }

    /** At least one, and no more than may be bought today. */
    private updateNum(count: number): void {
        if (!this.row) return;
        const most = (readNumbers(this.row.singleLimit)[1] ?? Number.POSITIVE_INFINITY) - this.bought;
        this.count = Math.max(0, Math.min(Math.max(1, count || 1), most));
        this.text_num.text = this.count;
        this.btn_reduce.enabled = this.count > 1;
        this.btn_add.enabled = this.count < most;
        this.txt_totalPrice.text = Lang.get('总价：{0}', this.total);
    }

    private get total(): number {
        return this.row ? gd.store.getNextPrice(this.row) * this.count : 0;
    }

    private buy(): void {
        const { row, count } = this;
        if (!row) return;
        if (!count) return ncm.err(Lang.get('今日购买次数已达上限'));
        const purchase = (): void => gd.store.commonBuy(row, count);
        if (!gd.activity.wangZheLianGouShowTip) return purchase();
        const answered = new CallBack3(answer => {
            if (answer === AlertDialog.AGREE_SELECT) gd.activity.wangZheLianGouShowTip = false;
            if (AlertDialog.isAgreed(answer)) purchase();
        });
        const labels = [Lang.get('取消'), Lang.get('确定')];
        AlertDialog.showAlert(Lang.get('是否花费{0}灵符购买', this.total), '', labels, answered, true, true, true);
    }
}
