/*
 * Base of pages that show today's recharge and one reward for it, with a button that leads to
 * payment or claims. News of a recharge makes the page ask the server for its group, and the news
 * in `NEWS` then redraws it. `updateInfo` keeps the state and the goal that the button's handler
 * acts on later.
 */
import { BoxUtil } from '#core/BoxUtil';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import type { Row } from '#core/tables/Row';
import { getCol } from '#core/text/getCol';
import type { Button } from '#kit/Button';
import type { Image } from '#kit/Image';
import type { Label } from '#kit/Label';
import type { List } from '#kit/lists/List';
import { needs } from '#kit/skins/skinned';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { ActivityPage } from '../../ActivityPage';
import { claimGoal, GOAL_NEWS } from '../../goals/goalStatus';
import { goalsOf } from '../../model/ActivityGoals';

/**
 * What a subclass's skin has to contain, as the code below uses these parts without knowing the
 * skin.
 */
interface Parts {
    btn_get: Button;
    list_item: List;
    img_ylqs: Image;
    txt_cz: Label;
    txt_goal: Label;
}

const NEWS: readonly number[] = [...GOAL_NEWS, Notif.activityGroup1Changed];
/**
 * Sums are kept in cents: 3000 is shown as 30 yuan.
 */
const [CENTS, OPENING] = [100, 1];

/** "今日累计充值：30元", the sum in green. */
export const todayText = (cents: number): ReturnType<typeof Html.toEle> =>
    Html.toEle(Lang.get('今日累计充值：') + Html.str(Lang.get('{0}元', cents / CENTS), getCol(TextStyle.good)));

/** One reward for what is recharged today. */
export abstract class TodaySumPage extends needs<Parts>()(ActivityPage) {
    /**
     * 0 leads to payment, 1 can be claimed, and from 2 on the reward is taken.
     */
    protected rewardState = 0;
    protected lastGoalCfg: Row<'activitygoals'> | undefined;

    override myCreated(): void {
        super.myCreated();
        this.img_ylqs.visible = false;
        this.addAutoEventListener(this.clickHnadler, this.btn_get);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.recharge);
        this.updateInfo();
    }

    override update(id: number): void {
        if (id === Notif.dailyRechargeChanged) ActivityModel.ins().send3(this.actMsg.group);
        else if (NEWS.includes(id)) this.redraw(this.updateInfo);
    }

    protected updateInfo(): void {
        this.txt_cz.runs = todayText(gd.recharge.dayTotalRechargeNew);
        // The first goal of the activity is the one shown and claimed.
        this.lastGoalCfg = goalsOf(this.actMsg.id)[0];
        this.txt_goal.runs = Html.toEle(this.lastGoalCfg?.goalShow);
        this.list_item.items = BoxUtil.getItemOrBox(this.lastGoalCfg?.showReward ?? '');
        const bean = gd.activity.getTzNewBean(OPENING, this.actMsg.id)?.slice(-1)[0];
        // Without progress from the server, the button and `rewardState` stay as they were.
        if (!bean) return;
        this.rewardState = bean.rewardState;
        this.btn_get.visible = bean.rewardState < 2;
        this.btn_get.label = Lang.get(bean.rewardState === 1 ? '领取奖励' : '前往充值');
        this.img_ylqs.visible = bean.rewardState >= 2;
    }

    /**
     * Once the reward is taken, neither branch applies and a tap does nothing.
     */
    private clickHnadler(): void {
        if (this.rewardState === 0) Logic.openPay();
        else if (this.rewardState === 1 && this.lastGoalCfg) claimGoal(this.lastGoalCfg);
    }
}
