/*
 * Shows one word of the prayer and lets the player roll it anew for a price. The page hands in a
 * PrayerSlot, and toInitDataBase either starts the rolling or settles on the word. A refresh rolls
 * first and sends its request after ROLLS ms; the new word then arrives as fresh data from the
 * page. The timers of a roll are gathered in `stops`, so one call ends them together.
 */
import { CommonUtils } from '#core/CommonUtils';
import { gd } from '#core/gd';
import { Logic } from '#core/Logic';
import { TextStyle } from '#core/registries/TextStyle';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { Easing } from '#platform/tween';
import { ItemRendererBase } from '#ui/ItemRendererBase';

/** What shaking takes, in its bound or unbound form. */
export const CURRENCY = 6;
/**
 * In ms: how long words roll before the request goes out, and how much longer an answer is
 * awaited.
 */
export const [ROLLS, PATIENCE] = [1500, 3000];
const [WORDS, STEP] = [5, 100];

export interface PrayerSlot {
    row: Row<'activitys'>;
    /** From 1. */
    index: number;
    /** The word, from 1; 0: none. */
    value: number;
    /** It rolls until the server has answered. */
    play: boolean;
}

/** One of the words, which can be rolled anew by itself. */
export class ActivityNewYearPrayRender extends skinned(ItemRendererBase<PrayerSlot>, 'ActivityNewYearPrayRenderSkin') {
    /**
     * The word last shown, kept so that rolling does not pick it twice in a row.
     */
    private shown = 0;
    /**
     * True while a refresh rolls and its request has not gone out yet.
     */
    private isAsking = false;
    /**
     * A list that is not empty also tells that the cell is rolling.
     */
    private stops: (() => void)[] = [];

    protected override toInitUIInfo(): void {
        this.img_money.source = CommonUtils.getMoneyIcon(CURRENCY);
        this.btn_refresh.onTap(() => this.refresh());
    }

    protected override toInitDataBase(): void {
        const { data } = this;
        // A redraw of the page before the request is out would cut this roll short and drop the
        // request. A value of 0 passes, since then there is no word left to refresh.
        if (!data || (this.isAsking && data.value)) return; // news of another word
        // Read before stop() empties the list; a word that ends a roll gets the short swell.
        const wasRolling = this.stops.length > 0;
        this.stop();
        if (data.play) this.roll();
        else this.showWord(wasRolling);
    }

    private showWord(isNew: boolean): void {
        if (!this.data) return;
        const { row, value } = this.data;
        const [, price = 0] = readNumbers(String(row.param));
        this.shown = value;
        this.img_pray.source = value ? `pray_word_sm_${value}` : 'com_wh';
        this.grp_refresh.visible = value > 0;
        this.txt_count.text = price;
        this.txt_count.color = Logic.getCol(gd.bag.getCount(CURRENCY, true) >= price ? TextStyle.good : TextStyle.bad);
        if (isNew && value)
            this.tween(this.grp_word)
                .to({ scaleX: 1.25, scaleY: 1.25 }, 90)
                .to({ scaleX: 1, scaleY: 1 }, 220, Easing.Cubic.Out);
    }

    private refresh(): void {
        if (!this.data || this.isAsking) return;
        const { row, index } = this.data;
        const ask = (): void => {
            // Cleared before sending, or the guard in toInitDataBase would turn the answer away.
            this.isAsking = false;
            ActivityModel.ins().send263(row.id, index);
        };
        if (gd.activity.newYearState) return ask();
        this.isAsking = true;
        this.roll();
        this.stops.push(this.later(ROLLS, ask));
        // without an answer the old word still holds
        this.stops.push(this.later(ROLLS + PATIENCE, () => this.toInitDataBase()));
    }

    private roll(): void {
        this.grp_refresh.visible = false;
        this.stops.push(
            this.every(STEP, () => {
                const next = CommonUtils.getRandom(1, WORDS);
                // On a repeat it takes the next word and wraps at the end: 3 becomes 4, and 5
                // becomes 1.
                this.shown = next === this.shown ? (next % WORDS) + 1 : next;
                this.img_pray.source = `pray_word_sm_${this.shown}`;
            }),
        );
    }

    private stop(): void {
        for (const stop of this.stops) stop();
        this.stops = [];
        this.isAsking = false;
    }
}
