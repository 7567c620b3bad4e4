/*
 * Shows a scrolling row of reward cards for recharge sums, with arrows that tell whether there is
 * more on either side. Each goal of the table is joined with the server's bean for it, and goals
 * without a bean or with unmet conditions are left out. The cards are sorted by what can be done
 * with them. News about goals or recharges rebuilds the cards and the sum, while scrolling only
 * touches the arrows.
 */
import { BoxUtil } from '#core/BoxUtil';
import type { ActivityGoalBean } from '#core/contracts/messages';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import type { Row } from '#core/tables/Row';
import { grid } from '#kit/lists/layouts';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { ActivityPage } from '../ActivityPage';
import { claimGoal } from '../goals/goalStatus';
import { goalsOf } from '../model/ActivityGoals';

const NEWS: readonly number[] = [
    Notif.activityStatesChanged,
    Notif.goalChanged,
    Notif.goalProgressChanged,
    Notif.dailyRebateChanged,
    Notif.huntGiftCountChanged,
    Notif.dailyRechargeChanged,
];
/** In the middle of a week there is another title. */
const WEEKDAYS = 41;
const YUAN = 100;
/** Claimable cards first, then open ones. */
const RANKS = [1, 0, 2];

/**
 * A goal of the table and the server's state for it. The cell reads only this pair and looks
 * nothing up itself.
 */
interface SumGoal {
    cfg: Row<'activitygoals'>;
    bean: ActivityGoalBean;
}

class ActivityZhouMoLeiChongRender extends skinned(ItemRendererBase<SumGoal>, 'ActivityZhouMoLeiChongRenderSkin') {
    protected override toInitUIInfo(): void {
        this.btn_get.onTap(() => this.data && claimGoal(this.data.cfg));
        this.btn_recharge.onTap(() => Logic.openPay());
    }

    protected override toInitDataBase(): void {
        if (!this.data) return;
        const { cfg, bean } = this.data;
        // The first item gets a slot of its own and the others go into the list.
        const [first, ...others] = BoxUtil.getItemOrBox(cfg.showReward);
        this.label_title.runs = Html.toEle(cfg.goalShow);
        this.item.data = first ?? null;
        // More than three others go in two columns: five items in all leave four, which make two
        // rows of two.
        this.list.layout = grid({ columns: others.length > 3 ? 2 : 3, gapX: 10, gapY: 8 });
        this.list.items = others;
        this.btn_recharge.visible = bean.rewardState === 0;
        this.btn_get.visible = this.img_hint.visible = bean.rewardState === 1;
        this.img_ylq.visible = bean.rewardState === 2;
    }
}

/** Rewards for the sums that are recharged on some days of a week. */
export class ActivityZhouMoLeiChong extends skinned(ActivityPage, 'ActivityZhouMoLeiChongSkin') {
    override myCreated(): void {
        super.myCreated();
        this.list.itemRenderer = ActivityZhouMoLeiChongRender;
        this.hold(this.scroller.onScroll(() => this.updateArrow()));
        // Scrolling alone is not enough, since the end of the row also moves when the content is
        // laid out anew.
        this.hold(this.scroller.onLayout(() => this.updateArrow()));
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.recharge);
        this.img_title.source = this.actMsg.group === WEEKDAYS ? 'word_zwlc_1' : 'word_zmlc_1';
        this.head_face.named = false;
        this.showTimeLeft(this.label_time, { prefix: '活动剩余时间：' });
        this.updateInfo();
    }

    override update(id: number): void {
        if (NEWS.includes(id)) this.redraw(this.updateInfo);
    }

    updateInfo(): void {
        const { group, id } = this.actMsg;
        const beans = gd.activity.getTzNewBean(group, id) ?? [];
        const goals = goalsOf(id).flatMap((cfg): SumGoal[] => {
            // Matched by goal and not by position, so the order of the beans does not matter.
            const bean = beans.find(({ goal }) => goal === cfg.goal);
            return bean && Logic.checkCondition(cfg.conditions) ? [{ cfg, bean }] : [];
        });
        // State 1 gets 0, state 0 gets 1 and state 2 stays 2, so claimed cards come last.
        const rank = ({ bean }: SumGoal): number => RANKS.indexOf(bean.rewardState);
        goals.sort((a, b) => rank(a) - rank(b) || a.cfg.type - b.cfg.type || a.bean.goal - b.bean.goal);
        // The sum is the largest progress among the cards shown. The 0 keeps it from becoming
        // -Infinity when there are none.
        const paid = Math.max(0, ...goals.map(({ bean }) => bean.now));
        this.list.items = goals;
        this.label_ycz.text = Lang.get('已充值：{0}元', paid / YUAN);
    }

    private updateArrow(): void {
        const { scrollX, endX } = this.scroller;
        this.arrow_left.visible = scrollX > 0;
        this.arrow_right.visible = scrollX < endX;
    }
}
