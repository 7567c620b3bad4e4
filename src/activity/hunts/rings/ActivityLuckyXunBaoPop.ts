/*
 * Fits the ring hunt to counts kept for each activity and to a table of costs of its own. Opening
 * the page draws the count at hand and then asks the server for more; the answer comes as
 * countNews, on which RingHuntPage redraws the bar unless a hunt is under way.
 */
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import { skinned } from '#kit/skins/skinned';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { HuntModel } from '#net/messages/groups/HuntModel';
import { HUNT_RULES, RingHuntPage } from './RingHuntPage';

/** An activity with rules of its own. */
const [OTHER, OTHER_RULES] = [31009, 2809];
/**
 * The bar starts anew at each 500: a count of 499 stays 499, 500 gives 0 and 1203 gives 203.
 */
const MILESTONE = 500;
/** Steps of the first run after ten hunts, and of all others. */
const [TEN, FIRST, STEPS] = [10, 20, 40];

/** The lucky hunt. */
export class ActivityLuckyXunBaoPop extends skinned(RingHuntPage, 'ActivityXunBaoPopSkin') {
    protected override readonly famous = 40049941;
    protected override readonly countNews = Notif.luckyHuntCountChanged;
    /**
     * A run of the arrow is not confirmed, whether it ends or is cut. A result shown without one
     * is, if it names a place.
     */
    protected override readonly confirms = { runs: false, reveals: true };

    override refr(): void {
        super.refr();
        this.img_title.source = 'word_rycj_1_2';
        ActivityModel.ins().send211(this.actMsg.id); // claimed milestones
        HuntModel.ins().send33(this.actMsg.id); // answered by `luckyHuntCountChanged`
    }

    protected override get counted(): number {
        return (gd.xunbao.mibaoNewCount[this.actMsg.id] ?? 0) % MILESTONE;
    }

    protected override costOf(times: 1 | 10): string {
        // Rows go by position, the first for one hunt and the second for ten. This is what gets
        // paid; the cost on the page still comes from shownCost.
        return cm.fortreasureCost[this.actMsg.id]?.[times === 1 ? 0 : 1]?.cost ?? '';
    }

    protected override stepsOf(pending: number): number {
        // So 10 gives 20 steps, while 9 or 1 gives 40.
        return pending === TEN ? FIRST : STEPS;
    }

    protected override showRules(): void {
        const rules = this.actMsg.id === OTHER ? OTHER_RULES : HUNT_RULES;
        uim.showOrHide(UIType.HelpDescPop, new UIData(rules));
    }
}
