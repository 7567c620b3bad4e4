import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { UIData } from '#core/UIData';
import type { TabPage, Tabs } from '#ui/tabs/TabPage';
import { ActiveButtonUtil } from '../buttons/ActiveButtonUtil';
import { contestOf, SHOWN_FROM } from '../events/naming/contest';
import { ActivityPopCommon } from '../framework/ActivityPopCommon';
import { cardOffer } from '../funds/cards/cardOffer';

const OPENING = 1;
/** Types of value cards, and the activities that sell them. */
const Card = { week: 1, month: 2 } as const;
const [WEEK, MONTH] = [200018, 200019];

const cardTab = (title: string, card: number, activity: number): TabPage => ({
    title,
    page: 'ActivityChaoZhiShuangKa',
    data: () => new UIData(cm.activitys[activity]),
    hint: () => gd.activity.chaoZhiShuangKaHint[card] === true,
});

/**
 * The activities of a new server, the contest for its name, and the cards for a week and a month. What the operator leaves
 * out has no tab.
 */
export class KaiFuHuoDongActivityPop extends ActivityPopCommon {
    protected override readonly tabs: Tabs = [
        { title: '开服', hint: () => ActiveButtonUtil.checkAcitvityAngler(OPENING) === true },
        contestOf(SHOWN_FROM) && {
            title: '冠名',
            page: 'ActivityQufuName',
            hint: () => gd.angler.checkGuanmingHint(),
        },
        cardOffer(cm.activitys[WEEK]) ? cardTab('周卡', Card.week, WEEK) : null,
        cardOffer(cm.activitys[MONTH]) ? cardTab('月卡', Card.month, MONTH) : null,
    ];

    /** Whatever group was shown, from now on it is that of the opening. */
    override refr(): void {
        super.refr();
        this.group = OPENING;
    }
}
