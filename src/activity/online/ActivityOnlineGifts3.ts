/*
 * Shows two gifts side by side, one for time online and one that also needs a recharge condition.
 * Both are picked by the same method from the onlineTime rows and the server's record. A refresh
 * asks for the record and draws both blocks at once, and news about time or recharges draws them
 * again. While the first gift is still open a clock counts down to it, and at its end the record
 * is asked for again, so the state of a gift follows the server's record and not the clock.
 */
import { cm } from '#core/cm';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import type { Row } from '#core/tables/Row';
import { getCol } from '#core/text/getCol';
import { skinned } from '#kit/skins/skinned';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { ActivityPage } from '../ActivityPage';
import { State } from './onlineGifts';

/** The usual green is too light for paper. */
const GREEN = 0x2e7d1e;
const [DAY, CENTS] = [86_400, 100];

const green = (text: string): string => Html.str(Lang.get(text), GREEN);

/** One gift after the other for time in the game, and a second row of them for whoever recharges that day. */
export class ActivityOnlineGifts3 extends skinned(ActivityPage, 'ActivityOnlineGiftsSkin3') {
    /**
     * Does nothing at first, so that showBoth can call it before any clock has run.
     */
    private stopClock = (): void => {};

    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(this.showHelp, this.btn_help);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.recharge);
        this.asks(this.ask);
        this.showTimeLeft(this.txt_time, { prefixStyle: null });
        this.showBoth();
    }

    override update(id: number): void {
        if (id === Notif.onlineTimeChanged) this.redraw(this.showBoth);
        else if (id === Notif.dailyRechargeChanged) this.redraw(this.showBonus);
    }

    private ask(): void {
        ActivityModel.ins().send152(this.actMsg.id);
    }

    /** The next gift of a column, the last one when all are claimed. */
    private next(isBonus: boolean) {
        const record = gd.activity.onlineTimeInfo[this.actMsg.id];
        // A row with an empty extraCondition belongs to the column for time, one with a condition
        // to the bonus column.
        const gifts = Object.values(cm.onlineTime).filter(
            ({ actType, extraCondition }) => actType === this.actMsg.id && Boolean(extraCondition) === isBonus,
        );
        // The number of taken gifts serves as the index of the next one, which relies on gifts
        // being taken in table order: with 2 of 6 taken it is gifts[2]. With all 6 taken the index
        // stays at 5. An empty column gives index -1, so no gift, and the state is open.
        const taken = gifts.filter(({ id }) => record?.rewardCfgIds.includes(id)).length;
        const gift: Row<'onlineTime'> | undefined = gifts[Math.min(taken, gifts.length - 1)];
        const isReached = gift !== undefined && (record?.onlineTime ?? 0) >= gift.times;
        const state = gift && taken === gifts.length ? State.taken : isReached ? State.ready : State.open;
        return { record, gift, taken, state };
    }

    private showBoth(): void {
        const { record, gift, taken, state } = this.next(false);
        this.block_online.showGift(gift, state, {
            title: `${Lang.get('今日')}${green('每在线半小时')}${Lang.get('即可领取')}<br>${Lang.get('每日最多可领')}${green('6次')}`,
            count: Lang.get('今日已领取次数：') + green(`${taken}次`),
        });
        this.showBonus();
        // The old clock must end before another starts, or both would write to the same line.
        this.stopClock();
        // For a gift at 1800 seconds and a record of 1000, the clock runs for 800.
        if (record && gift && state === State.open) this.waitFor(gift.times - record.onlineTime);
    }

    private get isPaid(): boolean {
        const { gift } = this.next(true);
        return gift !== undefined && Logic.checkCondition(gift.extraCondition);
    }

    private showBonus(): void {
        const { gift, state } = this.next(true);
        const { isPaid } = this;
        // Until the condition is met the gift counts as open, which keeps its button disabled even
        // when the time is reached.
        this.block_bonus.showGift(gift, isPaid ? state : State.open, {
            title: `${Lang.get('今日')}${green('累计充值达100元')}<br>${Lang.get('额外领取')}${green('在线豪礼')}`,
            count: Lang.get('今日已充值金额：') + green(`${gd.recharge.dayTotalRecharge / CENTS}元`),
        });
        // Must follow showGift, which overwrites the info line.
        if (!isPaid) this.block_bonus.showInfo(Html.str(Lang.get('充值金额不足100元'), getCol(TextStyle.bad)));
    }

    /** Counts down to the next gift, and asks for it then. */
    private waitFor(seconds: number): void {
        // serverNow is in milliseconds, the end of the countdown in seconds.
        this.stopClock = this.countDown(
            DateUtil.serverNow() / 1000 + seconds,
            left => {
                if (left <= 0) return;
                const time = left > DAY ? DateUtil.getLeftTimeStr2(left) : DateUtil.getLeftTimeStr3(left, 3, false);
                const text = Lang.get('距离下次领奖还需在线') + time;
                this.block_online.showInfo(text);
                // The bonus block shares the countdown only once its condition is met; before that
                // it keeps the line about the missing recharge.
                if (this.isPaid && this.next(true).state === State.open) this.block_bonus.showInfo(text);
            },
            () => {
                this.ask();
                gd.angler.updateAnglerChange();
            },
        );
    }
}
