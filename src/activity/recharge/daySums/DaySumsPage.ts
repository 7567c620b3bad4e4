import { BoxUtil } from '#core/BoxUtil';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import type { Row } from '#core/tables/Row';
import type { Button } from '#kit/Button';
import type { Image } from '#kit/Image';
import type { Label } from '#kit/Label';
import type { List } from '#kit/lists/List';
import { RadioButton } from '#kit/RadioButton';
import type { RadioGroup } from '#kit/RadioGroup';
import { needs } from '#kit/skins/skinned';
import { ActivityPage } from '../../ActivityPage';
import { hasFlag } from '../../framework/activityDots';
import { beanOf, claimGoal, GOAL_NEWS } from '../../goals/goalStatus';
import { goalsOf } from '../../model/ActivityGoals';

interface Parts {
    rg_sum: RadioGroup;
    /** One row for each day. */
    list: List;
    /** The last reward. */
    list_item: List;
    txt_desc: Label;
    txt_jindu: Label;
    img_bar: Image;
    img_ylq: Image;
    btn_get: Button;
    txt_num: Label;
    txt_time: Label;
}

type Activity = Row<'activitys'>;

const NEWS: readonly number[] = [...GOAL_NEWS, Notif.dailyRechargeChanged, Notif.newDailyRechargeChanged];
const BUTTONS = [0, 1, 2];
const BIG = 2;
const [BAR, CENTS] = [180, 100];

/** Cents that an activity asks for on each day. */
export const sumOf = ({ param }: Activity): number => Number.parseInt(String(param), 10) || 0;

/** Several sums, each with rewards for the days on which it was recharged, and one for reaching the last of them. */
export abstract class DaySumsPage extends needs<Parts>()(ActivityPage) {
    /** Those that the buttons choose from. */
    protected actMsgs: readonly Activity[] = [];
    protected lastGoalCfg: Row<'activitygoals'> | null = null;
    /** Whether the button of a last reward that is not reached leads to the recharge. */
    protected readonly leadsToPay: boolean = false;
    /** So many things of the last reward are shown. */
    protected get slots(): number {
        return 4;
    }

    override myCreated(): void {
        super.myCreated();
        this.hold(this.rg_sum.onChange(at => this.choose(Number(at))));
        this.addAutoEventListener(this.onLast, this.btn_get);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.recharge);
        this.actMsgs = this.listSums();
        for (const at of BUTTONS) {
            const [button, activity] = [this.part(RadioButton, `btn_${at}`), this.actMsgs[at]];
            button.visible = activity !== undefined;
            if (activity) button.label = Lang.get('累充{0}元', sumOf(activity) / CENTS);
        }
        const at = Math.max(0, this.actMsgs.indexOf(this.actMsg));
        this.actMsg = this.actMsgs[at] ?? this.actMsg;
        this.rg_sum.selectedValue = at;
        this.updateInfo();
    }

    override update(id: number): void {
        if (NEWS.includes(id)) this.redraw(this.updateInfo);
    }

    protected abstract listSums(): readonly Activity[];
    /** On how many days the sum was recharged. */
    protected abstract countDays(): number;
    /** Today's recharge in cents. */
    protected abstract get today(): number;

    protected choose(at: number): void {
        const chosen = this.actMsgs[at];
        if (!chosen || chosen === this.actMsg) return;
        this.actMsg = chosen;
        this.updateInfo();
    }

    protected updateInfo(): void {
        const { actMsg: msg } = this;
        const goals = goalsOf(msg.id);
        this.lastGoalCfg = goals.filter(({ type }) => type === BIG).pop() ?? null;
        this.list.items = goals.filter(({ type }) => type !== BIG).map(config => ({ config, msg }));
        this.txt_num.text = Lang.get('今日已充：{0}元', this.today / CENTS);
        const needed = this.lastGoalCfg?.goal ?? 0;
        const days = Math.min(needed, this.countDays());
        this.txt_jindu.text = needed ? `${days}/${needed}` : '';
        this.img_bar.width = needed ? (BAR * days) / needed : 0;
        this.txt_desc.runs = Html.toEle(this.lastGoalCfg?.goalShow);
        this.showLast();
        for (const at of BUTTONS) {
            const activity = this.actMsgs[at];
            this.updateHint(this.part(RadioButton, `btn_${at}`), !!activity && hasFlag(activity.group, activity.id));
        }
    }

    protected showLast(): void {
        const state = this.lastGoalCfg && beanOf(this.lastGoalCfg)?.rewardState;
        this.list_item.items = BoxUtil.getItemOrBox(this.lastGoalCfg?.showReward ?? '').slice(0, this.slots);
        this.img_ylq.visible = state === 2;
        this.btn_get.visible = state === 0 || state === 1;
        this.btn_get.enabled = state === 1 || this.leadsToPay;
        this.btn_get.label = Lang.get(state === 1 ? '领取奖励' : this.leadsToPay ? '前往充值' : '未达成');
        this.updateHint(this.btn_get, state === 1);
    }

    private onLast(): void {
        const { lastGoalCfg: goal } = this;
        if (!goal) return;
        if (beanOf(goal)?.rewardState === 1) claimGoal(goal);
        else if (this.leadsToPay) Logic.openPay();
    }
}
