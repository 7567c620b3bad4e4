/*
 * Draws one buff as a row and rewrites its time every second. Texts come from the buff's config
 * row, or from general words when there is none; `showTime` then chooses between time to rest and
 * time to last, and `writeTime` does the writing for both.
 */
import { cm } from '#core/cm';
import { DateUtil } from '#core/DateUtil';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { getCol } from '#core/text/getCol';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import type { ShownBuff } from './ShownBuff';

const DAY = 86_400;
const TIME_STYLE = 240;

/** A row of the buff list: icon, name, text, and how long it lasts or has to rest. */
export class BuffInfoItem extends skinned(ItemRendererBase<ShownBuff>, 'BuffInfoDialogSkin.list_buff') {
    protected override toInitUIInfo(): void {
        this.txt_time.color = getCol(TIME_STYLE);
        this.every(1000, () => this.showTime());
    }

    protected override toInitDataBase(): void {
        const { data } = this;
        if (!data) return;
        // `buffId` wins over `operBuffId`; with neither, 0 is looked up.
        const row = cm.buff[data.buffId ?? data.operBuffId ?? 0];
        this.icon.data = data;
        this.txt_name.text = row?.buffName || row?.name || Lang.get(data.operBuffId ? '平台增益' : '特殊状态');
        const text = [row?.txt, row?.txt1].filter(Boolean).join('<br>');
        // Without a config text the bare `param` is the description.
        this.txt_desc.runs = Html.toEle(text ? Lang.get(text, data.param ?? '') : String(data.param ?? ''));
        this.showTime();
    }

    /** How long it lasts. */
    toUpdateTime(): void {
        this.writeTime(this.data?.endTime, DateUtil.getLeftTimeStr3);
    }

    /** The same, in days when there are some. */
    toUpdateTime1(): void {
        // Days are used from two whole ones on: 200,000 seconds make 2 and count as long, 100,000
        // make 1 and do not.
        const isLong = (left: number): boolean => Math.floor(left / DAY) > 1;
        const inWords = (left: number) => (isLong(left) ? DateUtil.getLeftTimeStr2 : DateUtil.getLeftTimeStr3)(left);
        this.writeTime(this.data?.endTime, inWords);
    }

    /** How long it rests. */
    toUpdateTime2(): void {
        this.writeTime(this.data?.cdTime, DateUtil.getLeftTimeStr3);
    }

    private showTime(): void {
        // A rest that is still running goes before the end time.
        if ((this.data?.cdTime ?? 0) > DateUtil.serverNow() / 1000) this.toUpdateTime2();
        else this.toUpdateTime1();
    }

    private writeTime(endTime: number | undefined, inWords: (seconds: number) => string): void {
        // A missing time counts as 0, which is long past, so the label is hidden.
        const left = (endTime ?? 0) - DateUtil.serverNow() / 1000;
        this.txt_time.visible = left > 0;
        if (left > 0) this.txt_time.text = inWords(left);
    }
}
