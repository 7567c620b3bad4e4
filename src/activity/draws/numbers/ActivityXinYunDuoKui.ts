/*
 * Sells digits through real payments, up to a limit, and shows the digit drawn. `actMsg.param`
 * names the product to pay for, and the `m_spbox` row with the same `recharge` supplies reward,
 * limit and original price; without both the page stays undrawn. What has been bought and drawn
 * lies in `gd.activity.xinYunDuoKuiInfo`, refreshed by the request in `refr`. `buy` checks the
 * same conditions as `showAll` once more, since the screen may be up to a minute behind the clock.
 */
import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { ncm } from '#core/late';
import { Notif } from '#core/Notif';
import type { Row } from '#core/tables/Row';
import { Image } from '#kit/Image';
import { skinned } from '#kit/skins/skinned';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { BagEquipRender60 } from '#ui/slots/BagEquipRender60';
import { ActivityPage } from '../../ActivityPage';

/**
 * `EMPTY` is the number of the picture for a slot without a digit, one past the digits 0 to 9;
 * `DAY` is in milliseconds.
 */
const [SLOTS, EMPTY, DAY] = [9, 10, 86_400_000];
/** So many things leave room for a picture below them. */
const LINE = 3;
/** The price is struck through, but not the word before it. */
const WORD = 36;

/** Sells single digits for money; one of them wins each evening. */
export class ActivityXinYunDuoKui extends skinned(ActivityPage, 'ActivityXunYunDuoKuiSkin') {
    override myCreated(): void {
        super.myCreated();
        this.list_reward.itemRenderer = BagEquipRender60;
        this.addAutoEventListener(this.buy, this.btn_buy);
    }

    override refr(): void {
        super.refr();
        // Also keeps the request and the timer from starting for an activity that has nothing to
        // sell.
        if (!this.product || !this.pack) return;
        this.label_desc.runs = Html.toEle(this.actMsg.description);
        this.showAll();
        this.showTimeLeft(this.txt_time);
        this.asks(() => ActivityModel.ins().send288(this.actMsg.id)); // answered by `luckyDigitsChanged`
        this.every(60_000, () => this.redraw(this.showAll)); // sales end while the page is open
    }

    override update(id: number): void {
        if (id === Notif.luckyDigitsChanged) this.redraw(this.showAll);
    }

    private get product(): Row<'recharge'> | undefined {
        return cm.recharge[Number(this.actMsg.param)];
    }

    private get pack(): Row<'m_spbox'> | undefined {
        return Object.values(cm.m_spbox[this.actMsg.id] ?? {}).find(({ recharge }) => recharge === this.product?.id);
    }

    /** Of the day, in minutes. */
    private get end(): number {
        return Number(this.actMsg.remarks);
    }

    private get isClosed(): boolean {
        // The closing minute itself still counts as open at its first instant: with an end of
        // 1200, 20:00:00 sells and a second later does not.
        return DateUtil.secondsToday() / 60 > this.end;
    }

    private showAll(): void {
        const { product, pack, actMsg, end } = this;
        if (!product || !pack) return;
        const { luckyNumber, numberList } = gd.activity.xinYunDuoKuiInfo;
        for (let slot = 0; slot < SLOTS; slot++)
            this.part(Image, `img_num${slot}`).source = `labor_word_digital_${numberList[slot] ?? EMPTY}`;
        // Only a number above zero means that the draw has taken place.
        this.label_luckyNumber.text = `${Lang.get('本期幸运数字:')}${luckyNumber > 0 ? luckyNumber : '?'}`;
        // Days count from 1: ten hours after the beginning 10 / 24 rounds up to 1, and after 34
        // hours the day is 2.
        const day = Math.ceil((DateUtil.serverNow() - this.begin) / DAY);
        const reward = cm.luckyReward[actMsg.id]?.[day]?.luckyReward ?? '';
        this.list_lucky.items = BoxUtil.getItemOrBox(reward);
        const time = DateUtil.getLeftTimeStr4(end);
        this.label_timeTip.text = Lang.get('晚上{0}点开奖,{0}点后停止购买', time);
        this.list_reward.items = BoxUtil.getItemOrBox(pack.reward);
        this.img_coins.visible = this.list_reward.items.length <= LINE;
        this.label_count.text = `${Lang.get('次数:')}${numberList.length}/${pack.limit}`;
        this.label_originMoney.text = `${Lang.get('原价:')}${pack.buy}${Lang.get('元')}`;
        // Has to come after the label's text is set, because the line takes its length from the
        // label.
        this.rect_strike.x = this.label_originMoney.x + WORD;
        this.rect_strike.width = this.label_originMoney.width - WORD;
        this.label_money.text = `${Lang.get('现价:')}${product.rmb}${Lang.get('元')}`;
        const isOut = numberList.length >= pack.limit;
        // A full purchase has its own picture and needs no text. Otherwise a finished draw goes
        // before the closing time, and any text hides the button.
        const state = isOut ? '' : luckyNumber > 0 ? '已开奖，不可购买' : this.isClosed ? '不在购买时间内' : '';
        this.img_ysq.visible = isOut;
        this.txt_desc_state.text = Lang.get(state);
        this.btn_buy.visible = !isOut && !state;
    }

    /** When the activity's first day began, in ms. */
    private get begin(): number {
        const { fixStartTime, startTime } = this.actMsg;
        // those that begin with a server's opening have no date of their own
        return fixStartTime ? 1000 * fixStartTime : gd.serv.curZeroTime - DAY * (gd.serv.openDay - startTime);
    }

    /**
     * The refusals are tried in order, and payment opens only when none applies.
     */
    private buy(): void {
        const { product, pack } = this;
        if (!product || !pack) return;
        const { luckyNumber, numberList } = gd.activity.xinYunDuoKuiInfo;
        if (luckyNumber > 0) ncm.err(Lang.get('已开奖，不可购买'));
        else if (this.isClosed) {
            ncm.err(Lang.get('不在购买时间'));
            // The reply redraws the page, which brings in a digit drawn since the last request.
            ActivityModel.ins().send288(this.actMsg.id);
        } else if (numberList.length >= pack.limit) ncm.err(Lang.get('购买次数已用尽'));
        else Logic.toPay(product.id);
    }
}
