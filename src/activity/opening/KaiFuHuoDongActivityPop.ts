import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { UIData } from '#core/UIData';
import { ActiveButtonUtil } from '../buttons/ActiveButtonUtil';
import { ActivityPopCommon } from '../framework/ActivityPopCommon';

const OPENING = 1;
/** Types of value cards, and the activities that sell them. */
const Card = { week: 1, month: 2 } as const;
const [WEEK, MONTH] = [200018, 200019];

/** The activities of a new server, the contest for its name, and the cards for a week and a month. */
export class KaiFuHuoDongActivityPop extends ActivityPopCommon {
    protected override readonly tabs = [
        { title: '开服', hint: () => ActiveButtonUtil.checkAcitvityAngler(OPENING) === true },
        { title: '冠名', page: 'ActivityQufuName', hint: () => gd.angler.checkGuanmingHint() },
        {
            title: '周卡',
            page: 'ActivityChaoZhiShuangKa',
            data: () => new UIData(cm.activitys[WEEK]),
            hint: () => gd.activity.chaoZhiShuangKaHint[Card.week] === true,
        },
        {
            title: '月卡',
            page: 'ActivityChaoZhiShuangKa',
            data: () => new UIData(cm.activitys[MONTH]),
            hint: () => gd.activity.chaoZhiShuangKaHint[Card.month] === true,
        },
    ];

    /** Whatever group was shown, from now on it is that of the opening. */
    override refr(): void {
        super.refr();
        this.group = OPENING;
    }
}
