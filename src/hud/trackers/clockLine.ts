import { DateUtil } from '#core/DateUtil';
import { Lang } from '#core/Lang';
import { getCol } from '#core/text/getCol';
import type { Label } from '#kit/Label';
import type { UIBase } from '#ui/UIBase';

interface ClockText {
    /** Before the time that is left. */
    before?: string;
    /** Style of its colour; that of `before` too when `whole`. */
    style: number;
    whole?: boolean;
    /** Says that it is over. */
    after: string;
    ended?: () => void;
}

/** Shows in a label how long something goes on, up to `end` in seconds of the server's time. Answers what stops it. */
export function clockLine(
    view: UIBase,
    label: Label,
    end: number | (() => number),
    { before = '', style, whole, after, ended }: ClockText,
): () => void {
    const color = getCol(style);
    return view.countDown(
        end,
        left => {
            label.runs = [
                { text: Lang.get(before), ...(whole && { color }) },
                { text: DateUtil.getTimeStrHMS(left), color },
            ];
        },
        () => {
            label.runs = [{ text: Lang.get(after), color }];
            ended?.();
        },
    );
}
