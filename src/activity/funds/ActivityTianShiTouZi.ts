/*
 * Fills the skin of a fund page whose countdown decides whether its funds can still be bought.
 * `FundPage` runs the order: `showTime`, then `opened`, then the days, which are passed on in the
 * order they come.
 */
import { TextStyle } from '#core/registries/TextStyle';
import { skinned } from '#kit/skins/skinned';
import { ActivityTianShiTouZiRender } from './ActivityTianShiTouZiRender';
import { FundPage } from './FundPage';
import type { FundDay } from './fundDays';

const TIME = TextStyle.good;

/** Funds for money that pay a reward a day. */
export class ActivityTianShiTouZi extends skinned(FundPage, 'ActivityTianShiTouZiSkin') {
    override myCreated(): void {
        super.myCreated();
        this.list.itemRenderer = ActivityTianShiTouZiRender;
    }

    protected override opened(): void {
        this.img_title.source = 'tianshitouzi_json.word_angel_1';
        this.head_face.named = false;
    }

    protected override showTime(): void {
        const texts = { prefix: '投资剩余时间：', prefixStyle: null, style: TIME, over: '投资已结束', end: this.ended };
        // A falsy result means that the time is already up on opening. If it runs out later,
        // `ended` sets the same flag and redraws.
        this.passTime = !this.showTimeLeft(this.label_time, texts);
    }

    protected override get days() {
        return this.list;
    }

    protected override showDays(days: FundDay[]): void {
        this.list.items = days;
    }
}
