/*
 * Variant of the paid track page that sinks finished goals and swaps a claim button for a mark
 * once its reward was taken. The base page builds the goals and passes them through `order`, where
 * they are ranked by reward states and by whether the pass is owned. The cell lets its base class
 * fill in texts and rewards first, then decides what is visible.
 */
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { skinned } from '#kit/skins/skinned';
import { PaidTrackCell, type TrackGoal } from './PaidTrackCell';
import { PaidTrackPage } from './PaidTrackPage';

const TAKEN = 2;
/** Something is left to do, nothing is, and the server knows nothing of it. */
const Rank = { open: 0, done: 1, unknown: 2 } as const;

class ActivityKaoShangFridayRender extends skinned(PaidTrackCell, 'ActivityKaoShangFridayRenderSkin') {
    /**
     * The base returns early without data, but this part still runs and then hides both marks and
     * both buttons.
     */
    protected override toInitDataBase(): void {
        super.toInitDataBase();
        const bean = this.data?.bean;
        this.img_ylq1.visible = bean?.rewardState === TAKEN;
        this.img_ylq2.visible = bean?.rewardState2 === TAKEN;
        // Needs the mark's visibility set above: with a bean exactly one of the two shows, without
        // one neither does.
        this.btn_get1.visible = Boolean(bean) && !this.img_ylq1.visible;
        this.btn_get2.visible = Boolean(bean) && !this.img_ylq2.visible;
    }
}

/** The same for the end of a week: goals that were dealt with go down. */
export class ActivityKaoShangFriday extends skinned(PaidTrackPage, 'ActivityKaoShangFridaySkin') {
    protected override readonly cell = ActivityKaoShangFridayRender;

    override refr(): void {
        super.refr();
        this.label_level.text = Html.toEle(this.actMsg.description)
            .map(({ text }) => text)
            .join('');
    }

    /**
     * Sorting in place is fine here, as `showGoals` hands over a newly built array; goals of equal
     * rank keep their order.
     */
    protected override order(goals: TrackGoal[]): TrackGoal[] {
        return goals.sort((a, b) => rankOf(a) - rankOf(b));
    }
}

function rankOf({ bean }: TrackGoal): number {
    if (!bean) return Rank.unknown;
    // Without the pass the second reward doesn't count: states 2 and 1 make a goal done, but the
    // same goal is open again once the pass is bought.
    const hasPass = gd.activity.unlockKaoshangling !== 0;
    const isDone = bean.rewardState === TAKEN && (!hasPass || bean.rewardState2 === TAKEN);
    return isDone ? Rank.done : Rank.open;
}
