import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { TextStyle } from '#core/registries/TextStyle';
import type { Label } from '#kit/Label';
import type { UIBase } from '#ui/UIBase';
import { clockLine } from './clockLine';

const LEFT = TextStyle.good;

/** When the daily event of a row of `dailyActivityTime` ends, in seconds of the server. */
export const endOf = (event: number): number =>
    gd.serv.curZeroTime / 1000 + (cm.dailyActivityTime[event]?.overTime ?? 0) * 60;

const TEXT = { before: '活动倒计时：', after: '活动倒计时：已结束' };

/** Shows how long a daily event goes on today; whoever stays over midnight sees the next day's. */
export function eventClock(view: UIBase, label: Label, event: number, text = TEXT): void {
    let stop = (): void => {};
    view.asks(() => {
        stop();
        stop = clockLine(view, label, endOf(event), { ...text, style: LEFT });
    });
}
