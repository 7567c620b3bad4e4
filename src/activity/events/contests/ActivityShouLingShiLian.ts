/*
 * Shows a family of activities as tabs on one page, with the goals of the chosen tab below.
 * `chosen` holds the tab's place; `updateInfo` builds both lists from it, so a tap only changes
 * the number and calls `updateInfo` again. Goal news takes the same path and keeps the tab.
 */
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { ActivityPage } from '../../ActivityPage';
import { ActivityTianShiTouZiBtnRender, type PageTab } from '../../funds/ActivityTianShiTouZiBtnRender';
import { GOAL_NEWS, goalOrder } from '../../goals/goalStatus';
import { family, goalsOf } from '../../model/ActivityGoals';
import { zhenfaJingJiRender } from './zhenfaJingJiRender';

/** One goal of the trial. */
export class ActivityShouLingshilianRender extends zhenfaJingJiRender {
    protected override toInitDataBase(): void {
        super.toInitDataBase();
        this.img_bg.source = 'row';
    }

    /** Nothing flies from here. */
    override setEff(): void {}
}

/** Trials of strength against bosses, each with a tab and goals of its own. */
export class ActivityShouLingShiLian extends skinned(ActivityPage, 'ActivityShouLingShiLianSkin') {
    private chosen = 0;

    override myCreated(): void {
        super.myCreated();
        this.list_btn.itemRenderer = ActivityTianShiTouZiBtnRender;
        this.list_item.itemRenderer = ActivityShouLingshilianRender;
    }

    override refr(): void {
        super.refr();
        // Each refresh goes back to the first tab, since an old place may not exist in another
        // family.
        this.chosen = 0;
        this.showTimeLeft(this.txt_time, { prefix: '活动倒计时:', prefixStyle: null, ended: '活动已结束' });
        this.updateInfo();
    }

    override update(id: number): void {
        if (GOAL_NEWS.includes(id)) this.redraw(this.updateInfo);
    }

    private get trials(): Row<'activitys'>[] {
        // Ids without a row vanish here, so tabs and `chosen` count only activities that exist.
        return family(this.actMsg.id).flatMap(id => cm.activitys[id] ?? []);
    }

    updateInfo(): void {
        const { trials } = this;
        this.list_btn.items = trials.map(
            ({ id, description: text }, at): PageTab => ({
                text,
                isActive: at === this.chosen,
                hint: gd.activity.checkMeirihuoyueHint(id),
                callback: () => {
                    this.chosen = at;
                    this.updateInfo();
                },
            }),
        );
        // If the family gives no row for the chosen place, the page falls back on its own
        // activity.
        const msg = trials[this.chosen] ?? this.actMsg;
        // `sort` works in place, so a copy is sorted and the list from `goalsOf` keeps its order.
        this.list_item.items = [...goalsOf(msg.id)].sort(goalOrder).map(config => ({ config, msg }));
    }
}
