import { runningActivities } from '#core/ActivityTimeUtil';
import { activitiesBy } from '#core/activitiesBy';
import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { ncm } from '#core/late';
import { Notif } from '#core/Notif';
import type { Row } from '#core/tables/Row';
import { grid } from '#kit/lists/layouts';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { ActivityPage } from '../../ActivityPage';
import { beanOf, claimGoal, GOAL_NEWS } from '../../goals/goalStatus';
import { goalsOf } from '../../model/ActivityGoals';

const [OPENING, RECHARGE_REWARD, DAILY_GIFT] = [1, 22000, 21000];
const [READY, TAKEN] = [1, 2];
const BAR = { x: 14, width: 560 };
/** How close rewards for days may stand, of several things and of one: more of them make the bar longer, and it scrolls. */
const [SEVERAL, SINGLE] = [140, 62];

interface Pack {
    activityId: number;
    key: number;
    row: Row<'m_spbox'>;
}

/** A pack that is sold once a day. */
class ActivityEveryDayGiftRender extends skinned(ItemRendererBase<Pack>, 'ActivityEveryDayGiftSkin.list_gift') {
    protected override toInitUIInfo(): void {
        this.btn_buy.onTap(() => {
            if (!this.data) return;
            const { condition, recharge } = this.data.row;
            if (Logic.checkCondition(condition)) Logic.toPay(recharge);
            else ncm.err(Logic.getConditionListShow(condition));
        });
    }

    protected override toInitDataBase(): void {
        if (!this.data) return;
        const { activityId, key, row } = this.data;
        const [first, ...others] = BoxUtil.getItemOrBox(row.reward);
        const isSold = Boolean(gd.activity.dayGiftBean[activityId]?.[key]?.rewardCount);
        this.txt_name.text = row.name;
        this.item.data = first ?? null;
        this.list_reward.items = others;
        this.btn_buy.label = Lang.get('{0}元购买', row.buy);
        this.btn_buy.visible = !isSold;
        this.img_ysq.visible = isSold;
    }
}

/** What so many days with a pack bring. */
class ActivityEveryDayTokenRender extends skinned(
    ItemRendererBase<Row<'activitygoals'>>,
    'ActivityEveryDayGiftSkin.list_token',
) {
    protected override toInitUIInfo(): void {
        this.onTap(() => {
            if (this.data && this.state === READY) claimGoal(this.data);
        });
    }

    protected override toInitDataBase(): void {
        if (!this.data) return;
        this.list.items = BoxUtil.getEach(this.data.showReward);
        this.list.touchChildren = this.state !== READY;
        this.txt_goal.text = Lang.get('{0}天', this.data.goal);
        this.img_hint.visible = this.state === READY;
        this.img_ylq.visible = this.state === TAKEN;
    }

    private get state(): number | undefined {
        return this.data ? gd.activity.dayTokenBean[this.data.id]?.[this.data.goal] : undefined;
    }
}

/** How many goals so many days reach, and how much of the next one: the bar grows evenly between them. */
function stepsTo(days: number, goals: readonly Row<'activitygoals'>[]): number {
    const reached = goals.filter(({ goal }) => days >= goal).length;
    const [last, next] = [goals[reached - 1]?.goal ?? 0, goals[reached]?.goal];
    return reached + (next === undefined ? 0 : (days - last) / (next - last));
}

/** Packs that are sold once a day, and rewards for the days on which one was bought. */
export class ActivityEveryDayGift extends skinned(ActivityPage, 'ActivityEveryDayGiftSkin') {
    /** Whether rewards for recharges run besides. */
    private rewardOpen = false;

    override myCreated(): void {
        super.myCreated();
        this.list_gift.itemRenderer = ActivityEveryDayGiftRender;
        this.list_token.itemRenderer = ActivityEveryDayTokenRender;
        this.addAutoEventListener(this.claimRewards, this.btn_reward);
    }

    override refr(): void {
        super.refr();
        this.markSeen();
        this.showTimeLeft(this.txt_time);
        this.showAll();
    }

    override update(id: number, data?: unknown): void {
        if (id === Notif.dailyGiftChanged) {
            const told = Number(data);
            if (told > this.actMsg.id && cm.activitys[told]?.showType === DAILY_GIFT)
                gd.activity.sendNotif(Notif.activityWindowMove, { actid: told, sub: 0, acttype: 0 });
            else this.redraw(this.showAll);
        } else if (GOAL_NEWS.includes(id)) this.redraw(this.updateRewardInfo);
    }

    private showAll(): void {
        this.updateGiftInfo();
        this.updateRewardInfo();
    }

    private updateGiftInfo(): void {
        const { id: activityId } = this.actMsg;
        const packs = Object.entries(cm.m_spbox[activityId] ?? {});
        this.list_gift.items = packs
            .filter(([, row]) => Logic.checkCondition(row.showcondition))
            .map(([key, row]): Pack => ({ activityId, key: Number(key), row }));
        const goals = goalsOf(activityId);
        const days = gd.activity.buyGiftDay;
        const isSingle = goals.every(({ showReward }) => BoxUtil.getEach(showReward).length <= 1);
        const step = Math.max(isSingle ? SINGLE : SEVERAL, BAR.width / Math.max(1, goals.length));
        const tileWidth = Math.min(SEVERAL, step);
        this.list_token.layout = grid({ rows: 1, tileWidth, gapX: step - tileWidth, align: 'justify' });
        this.list_token.x = BAR.x + step - tileWidth / 2;
        this.list_token.items = goals;
        this.txt_day.text = Lang.get('{0}天', days);
        this.img_bar.width = step * stepsTo(days, goals);
        this.img_back.width = step * Math.max(1, goals.length) + 4;
    }

    private get rewards(): Row<'activitygoals'>[] {
        const all = runningActivities(activitiesBy('showType', RECHARGE_REWARD));
        return all
            .filter(row => row.group === OPENING && Logic.checkCondition(row.conditions))
            .flatMap(row => goalsOf(row.id));
    }

    private updateRewardInfo(): void {
        this.rewardOpen = this.rewards.length > 0;
        this.btn_reward.visible = this.rewardOpen;
        this.updateHint(this.btn_reward, this.rewardOpen && gd.activity.rechargeRewardHint());
    }

    private claimRewards(): void {
        const due = this.rewards.filter(goal => beanOf(goal)?.rewardState === READY);
        if (due.length === 0) ncm.err(Lang.get('尚未达成领取条件'));
        for (const goal of due) claimGoal(goal);
    }
}
