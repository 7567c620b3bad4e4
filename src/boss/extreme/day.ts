import { cm } from '#core/cm';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';

/** "?#last second of the day|seconds between two rankings" */
const TIMES = 43439;

const DAY_START = (): number => gd.serv.curZeroTime || new Date(DateUtil.serverNow()).setHours(0, 0, 0, 0);

/** When today's challenge ends, in seconds of the server. */
export function endOfDay(): number {
    const [, last = 0] = readNumbers(globalText(TIMES).split('|')[0] ?? '');
    return DAY_START() / 1000 + last;
}

export const isOpenNow = (): boolean => DateUtil.serverNow() / 1000 < endOfDay();

/** Minutes after which the ranking is made anew. */
export const rankingEvery = (): number => Number(globalText(TIMES).split('|')[1] ?? 0) / 60;

/** Most entries that can be bought on a day, and the price of one. */
export function purchase(activity: Row<'activitys'>): { most: number; price: number } {
    const [most = 0, price = 0] = readNumbers(cm.duplicate[activity.param]?.buyTimes ?? '');
    return { most, price };
}
