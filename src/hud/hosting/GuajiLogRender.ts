import { cm } from '#core/cm';
import type { In } from '#core/contracts/messages';
import { DateUtil } from '#core/DateUtil';
import { Html } from '#core/Html';
import { ITEM } from '#core/tables/item';
import { readCost } from '#core/text/lists';
import { ItemRenderer } from '#kit/lists/ItemRenderer';
import { skinned } from '#kit/skins/skinned';

type LogEntry = NonNullable<In<260002>['logs'][number]>;

/** Texts whose first value is a list of things. */
const OF_THINGS: readonly number[] = [2780, 2781];

/** What an entry says. */
export function logText({ logLangId, logParams }: LogEntry): string {
    const values = logParams.map((value, at) => (at === 0 && OF_THINGS.includes(logLangId) ? thingsIn(value) : value));
    return (cm.lang[logLangId] ?? '').replace(/\{(\d+)\}/g, (blank, at) => values[Number(at)] ?? blank);
}

/** "101#2&102#5" as counts and names. */
const thingsIn = (list: string): string =>
    readCost(list)
        .map(({ id, count }) => `${count}${cm.item[id]?.[ITEM.name] ?? ''}`)
        .join('、');

/** An entry of the record of hosting. */
export class GuajiLogRender extends skinned(ItemRenderer<LogEntry>, 'GuajiLogRenderSkin') {
    protected override dataChanged(): void {
        const { data } = this;
        if (!data) return;
        this.txt_time.text = DateUtil.getTimeStrMDHM(data.logTime * 1000, DateUtil.font_4);
        this.txt_desc.runs = Html.toEle(logText(data));
    }
}
