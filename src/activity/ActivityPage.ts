import { ActivityTimeUtil } from '#core/ActivityTimeUtil';
import { cm } from '#core/cm';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { uim } from '#core/late';
import { ResKind, ResUrl } from '#core/ResUrl';
import { UIType } from '#core/registries/UIType';
import { type Row, row } from '#core/tables/Row';
import { getCol } from '#core/text/getCol';
import { UIData } from '#core/UIData';
import type { Image } from '#kit/Image';
import type { Label } from '#kit/Label';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { PageFace } from '#ui/heads/PageFace';
import { UIBase } from '#ui/UIBase';
import { showFace } from './framework/activityFace';

const PREFIX = 50;
const DAY = 86_400;
/** Activities that never end have a last day all the same. */
const ENDLESS = 1000 * DAY;

interface TimeTexts {
    prefix?: string;
    /** Text style of the prefix; `null`: the label's own. */
    prefixStyle?: number | null;
    /** Text style of what is left; none: the label's own. */
    style?: number;
    /** Stands behind the prefix when the time is over. */
    over?: string;
    /** Stands alone when the time is over. */
    ended?: string;
    /** The time runs out while the page is open. */
    end?: () => void;
}

/** What a picture's name begins with -> where it goes; `other`: all others. */
type PicturePlaces = Partial<Record<'title' | 'bg' | 'banner' | 'free' | 'other', Image>>;

/** Base of the pages that the windows of activities show: `opd.data` is the activity's row. */
export abstract class ActivityPage extends UIBase {
    /** The activity that is shown. */
    actMsg: Row<'activitys'> = row('activitys');
    private stopOnline = (): void => {};

    override refr(): void {
        super.refr();
        this.actMsg = this.opd.data as Row<'activitys'>;
        this.bindSubject(gd.activity);
        const face = this.getChildByName('head_face');
        if (face instanceof PageFace) showFace(face, this.actMsg);
    }

    /** The activity's dot may have called only until somebody looked. */
    protected markSeen(): void {
        const { isFirstOpenLim } = gd.activity;
        if (isFirstOpenLim[this.actMsg.id]) return;
        isFirstOpenLim[this.actMsg.id] = true;
        gd.angler.updateAnglerChange();
    }

    /**
     * Lets a label count down to the activity's end. Answers the seconds that are left, 0 when it is over, or `null` for one
     * without a time: then the label keeps what it says.
     */
    protected showTimeLeft(label: Label, texts: TimeTexts = {}, activity = this.actMsg): number | null {
        const { prefix = '活动倒计时：', prefixStyle = PREFIX, style, over = '活动已结束', ended, end } = texts;
        const time = ActivityTimeUtil.checkActivityLastTime(activity);
        if (!time) return null;
        const styled = (text: string, number?: number | null): string =>
            Html.str(text, typeof number === 'number' ? getCol(number) : undefined);
        const before = styled(Lang.get(prefix), prefixStyle);
        let isOpening = true; // a page that opens after the end learns it from the answer
        this.countDown(
            time.endtime,
            left => {
                const short = left > DAY ? DateUtil.getLeftTimeStr2(left) : DateUtil.getLeftTimeStr3(left);
                const shown = left > ENDLESS ? Lang.get('长期有效') : short;
                const behind = left > 0 ? styled(shown, style) : Lang.get(over);
                label.runs = Html.toEle(left === 0 && ended ? Lang.get(ended) : before + behind);
            },
            () => !isOpening && end?.(),
        );
        isOpening = false;
        return Math.max(0, time.timedis);
    }

    /** How long the player has been in the game goes on between the server's records; it is asked anew for each reward. */
    protected showOnlineTime(activityId: number, show: (seconds: number) => void): void {
        let seconds = gd.activity.onlineTimeInfo[activityId]?.onlineTime;
        if (seconds === undefined) return;
        const rewards = Object.values(cm.onlineTime).filter(({ actType }) => actType === activityId);
        this.stopOnline();
        show(seconds);
        this.stopOnline = this.every(1000, () => {
            seconds = (seconds ?? 0) + 1;
            show(seconds);
            if (rewards.some(({ times }) => times === seconds)) ActivityModel.ins().send152(activityId);
        });
    }

    /** From when to when the activity runs. */
    protected showPeriod(label: Label, prefix = '活动时间：'): void {
        const time = ActivityTimeUtil.checkActivityLastTime(this.actMsg);
        if (time) label.text = Lang.get(prefix) + time.timelimit;
    }

    /** "title_…&bg_…": pictures that the activity brings along, in place of those of the skin. */
    protected showPictures(places: PicturePlaces, resources: number = ResKind.activity): void {
        for (const name of String(this.actMsg.picture || '')
            .split('&')
            .filter(Boolean)) {
            const [kind = ''] = name.split('_');
            const place = places[kind as keyof PicturePlaces] ?? places.other;
            if (place) place.source = ResUrl.url(name, resources);
        }
    }

    /** What the activity is about. */
    protected showHelp(): void {
        const text = ActivityTimeUtil.getActivtyDesc(this.actMsg);
        uim.showOrHide(UIType.HelpDescPop, new UIData(0, text));
        this.hold(() => uim.hide(UIType.HelpDescPop));
    }
}
