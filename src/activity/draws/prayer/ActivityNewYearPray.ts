/*
 * Runs the page of the five words: it shakes them, shows what the server drew and lets the player
 * claim the reward. A tap on btn_lottery makes the cells roll, and the request follows after ROLLS
 * ms. The answer lands in gd.activity.newYearShakeInfo and comes back through update to
 * showPrayer, which rebuilds the whole page from that state. The same method serves as the way
 * back if no answer comes, so nothing drawn is kept in the page itself.
 */
import type { In } from '#core/contracts/messages';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { readNumbers } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { UseConsumptionOb } from '#ui/costs/UseConsumptionOb';
import { ActivityPage } from '../../ActivityPage';
import { ActivityNewYearPrayRender, CURRENCY, PATIENCE, type PrayerSlot, ROLLS } from './ActivityNewYearPrayRender';

const [SLOTS, RULES] = [5, 2841];

/** Five words of blessing: a shake draws them, single ones can be drawn anew, and together they are worth a reward. */
export class ActivityNewYearPray extends skinned(ActivityPage, 'ActivityNewYearPraySkin') {
    /**
     * True from the tap until showPrayer runs. It blocks a second shake and keeps currency news
     * from redrawing over the rolling words.
     */
    private isShaking = false;
    /**
     * Cancels the timer that gives up on an answer; does nothing until the first shake has set
     * one.
     */
    private stopWaiting = (): void => {};

    override myCreated(): void {
        super.myCreated();
        this.list_render.itemRenderer = ActivityNewYearPrayRender;
        // Kept in gd.activity because the single cells read the same choice when one word is
        // rolled anew.
        this.btn_hide.onChange(isSkipped => {
            gd.activity.newYearState = Number(isSkipped);
        });
        this.addAutoEventListener(this.shake, this.btn_lottery);
        this.addAutoEventListener(() => ActivityModel.ins().send265(this.actMsg.id), this.btn_get);
        this.addHelp(this.btn_help, RULES);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.bag);
        this.showTimeLeft(this.txt_time, { prefixStyle: null, style: TextStyle.good });
        this.btn_hide.selected = gd.activity.newYearState !== 0;
        this.showPrayer();
    }

    override update(id: number): void {
        // This is the answer to a shake, so it redraws even while the words roll.
        if (id === Notif.newYearPrayerChanged) this.redraw(this.showPrayer);
        else if (id === Notif.currenciesChanged && !this.isShaking) this.redraw(this.showPrayer);
    }

    /** The words that wait to be claimed. */
    private get waiting(): In<4264> | null {
        // A claimed prayer or one without words counts as none, which brings the shake button
        // back.
        const prayer = gd.activity.newYearShakeInfo;
        return prayer && prayer.received !== 1 && prayer.word.length > 0 ? prayer : null;
    }

    private get price(): number {
        // The first number is the price of a shake; the cells read the second one as the price of
        // a single word.
        return readNumbers(String(this.actMsg.param))[0] ?? 0;
    }

    private get free(): number {
        return gd.activity.newYearShakeInfo?.freeCount ?? 0;
    }

    private showPrayer(): void {
        // A timer left from an earlier shake would otherwise end a later one halfway.
        this.stopWaiting();
        this.isShaking = false;
        const { waiting, free } = this;
        const rewards = (waiting?.reward ?? []).flatMap(reward => reward ?? []);
        // The last entry names the item and the sum covers every entry: 20 and 10 of item 6 are
        // shown as one slot with 30.
        const last = rewards.at(-1);
        const sum = rewards.reduce((all, { value }) => all + value, 0);
        this.item_reward.data = last ? GridFactory.createItemGridVo(last.key, null, sum) : null;
        this.grp_reward.visible = this.btn_get.visible = waiting !== null;
        this.img_lantern.visible = !waiting;
        this.updateHint(this.btn_get, waiting !== null);
        this.btn_lottery.visible = !waiting;
        this.txt_count.visible = !waiting && free > 0;
        this.txt_count.text = `${Lang.get('剩余免费摇一摇次数：')}${free}`;
        this.showCost(!waiting && free <= 0);
        this.showSlots(waiting?.word ?? Array.from({ length: SLOTS }, () => 0), false);
    }

    private showCost(isShown: boolean): void {
        const cost = isShown ? new UseConsumptionOb(`${CURRENCY}#${this.price}`, ' ') : null;
        this.addUseConsumptionDic(cost, this.grp_cost, 'shake');
    }

    private showSlots(words: readonly number[], play: boolean): void {
        // Places count from 1, because a request with 0 asks for the whole shake.
        this.list_render.items = words.map(
            (value, at): PrayerSlot => ({ row: this.actMsg, index: at + 1, value, play }),
        );
    }

    private shake(): void {
        if (this.isShaking) return;
        // Free shakes go first; the currency is checked once none are left.
        if (this.free <= 0 && gd.bag.getCount(CURRENCY, true) < this.price) return gd.bag.showLack(CURRENCY);
        const ask = (): void => ActivityModel.ins().send263(this.actMsg.id, 0);
        // With the animation skipped the request leaves at once, and isShaking stays false.
        if (gd.activity.newYearState) return ask();
        this.isShaking = true;
        this.showCost(false);
        this.txt_count.visible = this.btn_lottery.visible = false;
        // With play set the cells roll through random words, so these ones are not what the player
        // sees.
        this.showSlots([1, 1, 1, 1, 1], true);
        this.later(ROLLS, ask);
        // Without an answer 4500 ms after the tap, the page returns to the last known state and
        // the button reappears.
        this.stopWaiting = this.later(ROLLS + PATIENCE, () => this.showPrayer());
    }
}
