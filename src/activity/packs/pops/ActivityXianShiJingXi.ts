import { ActivityTimeUtil } from '#core/ActivityTimeUtil';
import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import type { In } from '#core/contracts/messages';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { Logic } from '#core/Logic';
import { mum } from '#core/late';
import { Notif } from '#core/Notif';
import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { PopUpBase } from '#ui/PopUpBase';
import { claimGoal, GOAL_NEWS } from '../../goals/goalStatus';
import { goalsOf } from '../../model/ActivityGoals';

const TAKEN = 2;
/** Sums are told in cents. */
const YUAN = 100;
const NEWS: readonly number[] = [...GOAL_NEWS, Notif.purchasesChanged, Notif.dailyRechargeChanged, Notif.goalClaimed];

/** A reward for so much that is recharged soon. */
export class ActivityXianShiJingXi extends skinned(PopUpBase, 'ActivityXianShiJingXiSkin') {
    private activity: Row<'activitys'> | undefined;

    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(() => Logic.openPay(), this.btn_go);
        mum.resiger(this);
        this.addAutoEventListener(this.claim, this.btn_get);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.recharge, gd.activity);
        this.activity = cm.activitys[Number(this.opd.args[0] ?? 0)];
        if (this.endTime * 1000 > DateUtil.serverNow())
            this.countDown(
                () => this.endTime,
                () => {},
                () => this.closeUI(),
            );
        this.showGoal();
    }

    override update(id: number, data?: unknown): void {
        if (id === Notif.conditionActivitiesChanged) this.follow(data as In<4037>);
        else if (!NEWS.includes(id)) return;
        this.redraw(this.showGoal);
    }

    override dispose(): void {
        super.dispose();
        mum.destory(this.uiType);
    }

    /** Of the activity that is shown: then recharges count for nothing any more. */
    private get endTime(): number {
        const time = this.activity && ActivityTimeUtil.checkActivityLastTime(this.activity);
        return time?.endtime ?? Number.POSITIVE_INFINITY;
    }

    private get goal(): Row<'activitygoals'> | undefined {
        return goalsOf(this.activity?.id ?? 0)[0];
    }

    /** The server has started others: the last one in their order is shown. It starts packs and shops, too. */
    private follow(started: In<4037>): void {
        const rows = started
            .flatMap(one => cm.activitys[one?.activityId ?? 0] ?? [])
            .filter(({ showType }) => showType === (this.activity?.showType ?? showType));
        const [last] = rows.sort((a, b) => b.index - a.index);
        if (last) this.activity = last;
    }

    private showGoal(): void {
        const { goal, activity } = this;
        if (!goal || !activity) return;
        const { now, rewardState } = beanOf(activity) ?? { now: 0, rewardState: 0 };
        const [isReached, isTaken] = [now >= goal.goal, rewardState === TAKEN];
        this.list_item.items = BoxUtil.getItemOrBox(goal.showReward);
        this.text_totalMoney.text = now / YUAN;
        this.text_curMoney.text = `${now / YUAN}/${goal.goal / YUAN}`;
        this.text_money.text = goal.goal / YUAN;
        this.bar_money.maximum = goal.goal;
        this.bar_money.value = Math.min(now, goal.goal);
        this.btn_go.visible = !isReached;
        this.btn_get.visible = isReached && !isTaken;
        this.img_red.visible = isReached && !isTaken;
        this.btn_hasGet.visible = isTaken;
        const { activityType: type } = activity;
        const last = (type && gd.activity.actDicByType[type]?.at(-1)) || activity;
        if (beanOf(last)?.rewardState === TAKEN) this.closeUI();
    }

    private claim(): void {
        if (this.goal) claimGoal(this.goal);
    }
}

const beanOf = ({ id, group }: Row<'activitys'>) => gd.activity.activitygroups[group]?.[id]?.goalBean[0];
