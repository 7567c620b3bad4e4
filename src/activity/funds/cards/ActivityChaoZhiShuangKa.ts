/*
 * Shows one card, for a week or a month, and lets the player buy it or claim the reward of the
 * day. `updateInfo` joins the offer, the server's record of the card and the table of its days,
 * and works out which day of the period it is. It runs when the page is refreshed, when cards or
 * purchases change, and when the card's next day begins. The row it leaves in `today` is the one
 * that the claim button sends.
 */
import { BoxUtil } from '#core/BoxUtil';
import { CallBack3 } from '#core/CallBack3';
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
import { AlertDialog } from '#ui/alerts/AlertDialog';
import { ActivityPage } from '../../ActivityPage';
import { isCardActive } from '../../model/ActivityPurchases';
import { cardOffer } from './cardOffer';

/** Seconds. */
const DAY = 86_400;
const NOT_ACTIVE = TextStyle.bad;
const MONTH = 2;
/** Type of a card -> its name, its days, and the question before it is bought. */
const CARDS: Readonly<Record<number, { name: string; days: number; ask: number }>> = {
    1: { name: '周卡', days: 7, ask: 210 },
    [MONTH]: { name: '月卡', days: 30, ask: 211 },
};

/** A card for a week or a month: a reward at once, and one each day. */
export class ActivityChaoZhiShuangKa extends skinned(ActivityPage, 'ActivityChaoZhiShuangKaSkin') {
    /**
     * The row of the current day, set while the card is active; `null` makes a tap on the claim
     * button do nothing. It stays set after the claim, when the button is hidden instead.
     */
    private today: Row<'valuecardCfg'> | null = null;
    /**
     * Ends the countdown of the last `updateInfo`. It starts as an empty function, so the first
     * call needs no check.
     */
    private stopWaiting = (): void => {};

    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(this.buy, this.btn_buy);
        this.addAutoEventListener(() => {
            if (this.today) ActivityModel.ins().send242(this.today.id, this.actMsg.id);
        }, this.btn_dayReward);
    }

    /**
     * Draws at once with the record known so far; the answer to `ask` draws again through
     * `update`.
     */
    override refr(): void {
        super.refr();
        this.bindSubject(gd.recharge);
        this.asks(this.ask);
        this.updateInfo();
    }

    override update(id: number): void {
        if (id === Notif.valueCardsChanged || id === Notif.boughtProductsChanged) this.redraw(this.updateInfo);
    }

    /**
     * `today` and the countdown are cleared before the early return, or a page without an offer
     * would keep an old row to claim and an old timer.
     */
    updateInfo(): void {
        const offer = cardOffer(this.actMsg);
        const card = CARDS[offer?.type ?? 0];
        this.today = null;
        this.stopWaiting();
        if (!offer || !card) return;
        const record = gd.activity.chaoZhiShuangKaInfo[offer.type];
        // `||` and not `??`: a `cfgId` of 0 must fall back to the offer as well.
        const days = cm.valuecardCfg[offer.type]?.[record?.cfgId || offer.id] ?? [];
        const isActive = record !== undefined && isCardActive(record);
        const passed = isActive ? dayOf(record.beginTime) : 1;
        // Periods repeat, and the last day must not become 0: of 30 days, 30 % 30 gives 0 and so
        // 30, while day 31 is day 1 again.
        const day = passed % card.days || card.days;
        const reward = days.find(row => row.day === day) ?? null;
        const isTaken = reward !== null && isActive && record.reward.includes(reward.id);
        if (isActive) {
            this.today = reward;
            // The extra second matters because `dayOf` rounds up: exactly 86400 seconds after the
            // beginning it still says 1, and at 86401 it says 2. Without it the redraw could find
            // the old day and wait for a moment already reached.
            const nextDay = record.beginTime + passed * DAY + 1;
            this.stopWaiting = this.countDown(
                nextDay,
                () => {},
                () => this.updateInfo(),
            );
        }

        this.img_bg.visible = offer.type === MONTH;
        this.list_reback.items = BoxUtil.getItemOrBox(offer.reback);
        this.txt_rmb.text = offer.money;
        // A card that isn't active previews the first row of its table.
        this.list_reward.items = BoxUtil.getItemOrBox((isActive ? reward : days[0])?.rate ?? '');
        // Today counts as a day left: day 1 of 30 shows 30, day 30 shows 1.
        const left = isActive
            ? Lang.get('{0}天', card.days - day + 1)
            : Html.str(Lang.get('未激活'), getCol(NOT_ACTIVE));
        this.txt_time.runs = Html.toEle(Lang.get(`${card.name}剩余时间：`) + left);
        this.txt_jihuo.text = this.txt_dayReward.text = Lang.get(`激活${card.name}后可免费领取`);
        this.btn_buy.label = Lang.get(`激活${card.name}`);
        this.txt_jihuo.visible = this.txt_dayReward.visible = this.btn_buy.visible = !isActive;
        this.img_yjh.visible = this.img_jihuo_ylq.visible = isActive;
        this.btn_dayReward.visible = this.img_dayReward_hint.visible = this.today !== null && !isTaken;
        this.img_dayReward_ylq.visible = isTaken;
    }

    /** Answered by `valueCardsChanged`. */
    private ask(): void {
        ActivityModel.ins().send243(this.actMsg.id);
    }

    /**
     * Payment starts only from an agreed answer. Without an offer there is no question to ask, so
     * nothing happens.
     */
    private buy(): void {
        const { ask } = CARDS[cardOffer(this.actMsg)?.type ?? 0] ?? {};
        const answered = new CallBack3(answer => {
            if (AlertDialog.isAgreed(answer)) Logic.toPay(Number(this.actMsg.param));
        });
        if (ask) AlertDialog.showAlertById(ask, answered);
    }
}

/** How many days a card has begun; `begin`: seconds. A clock that lags doesn't make it the last one of its period. */
const dayOf = (begin: number): number => Math.max(1, Math.ceil((DateUtil.serverNow() / 1000 - begin) / DAY));
