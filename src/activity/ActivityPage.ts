import { ActivityTimeUtil } from '#core/ActivityTimeUtil';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { type Row, row } from '#core/tables/Row';
import { getCol } from '#core/text/getCol';
import { UIData } from '#core/UIData';
import type { Label } from '#kit/Label';
import { UIBase } from '#ui/UIBase';

const PREFIX = 50;
const DAY = 86_400;

interface TimeTexts {
    prefix?: string;
    /** Text style of what is left; none: the label's own. */
    style?: number;
    /** Stands behind the prefix when the time is over. */
    over?: string;
}

/** Base of the pages that the windows of activities show: `opd.data` is the activity's row. */
export abstract class ActivityPage extends UIBase {
    /** The activity that is shown. */
    actMsg: Row<'activitys'> = row('activitys');

    override refr(): void {
        super.refr();
        this.actMsg = this.opd.data as Row<'activitys'>;
        this.bindSubject(gd.activity);
    }

    /** The activity's dot may have called only until somebody looked. */
    protected markSeen(): void {
        const { isFirstOpenLim } = gd.activity;
        if (isFirstOpenLim[this.actMsg.id]) return;
        isFirstOpenLim[this.actMsg.id] = true;
        gd.angler.updateAnglerChange();
    }

    /** Lets a label count down to the activity's end. One without a time keeps what the label says. */
    protected showTimeLeft(label: Label, texts: TimeTexts = {}, activity = this.actMsg): void {
        const { prefix = '活动倒计时：', style, over = '活动已结束' } = texts;
        const time = ActivityTimeUtil.checkActivityLastTime(activity);
        if (!time) return;
        const colour = style === undefined ? undefined : getCol(style);
        this.countDown(time.endtime, left => {
            const shown = left > DAY ? DateUtil.getLeftTimeStr2(left) : DateUtil.getLeftTimeStr3(left);
            const rest = left > 0 ? Html.str(shown, colour) : Lang.get(over);
            label.runs = Html.toEle(Html.str(Lang.get(prefix), getCol(PREFIX)) + rest);
        });
    }

    /** What the activity is about. */
    protected showHelp(): void {
        const text = ActivityTimeUtil.getActivtyDesc(this.actMsg);
        uim.showOrHide(UIType.HelpDescPop, new UIData(0, text));
        this.hold(() => uim.hide(UIType.HelpDescPop));
    }
}
