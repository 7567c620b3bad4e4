import { cm } from '#core/cm';
import type { Dict } from '#core/Dict';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { GoalCell, type Offer } from '../../goals/GoalCell';
import type { GoalStatus } from '../../goals/goalStatus';
import { DaySumsPage, sumOf } from './DaySumsPage';

const CENTS = 100;
/** Names its companions itself. */
const OWN_GROUP = 22001;
/** Show type -> where the model lists all of its activities in a group. */
const LISTS = { 222: 'hefuleichong', 20139: 'xinchunleichong', 20140: 'guoqingleichong' } as const;

/** A day on which enough was recharged. */
class ActivityHeFuLeiChongRender extends skinned(GoalCell, 'Activitycharge3to4RenderSkin2') {
    protected override readonly endsWithActivity = false;

    protected override toInitDataBase(): void {
        super.toInitDataBase();
        if (!this.data) return;
        this.txt_name.text = Lang.get('累充{0}元', sumOf(this.data.msg) / CENTS);
        this.txt_day.text = Lang.get('第{0}天', this.data.config.goal);
    }

    protected override offer(): Offer {
        return 'recharge';
    }

    protected override showInstead(status: GoalStatus): boolean {
        this.img_ylq.visible = status === 'taken';
        return this.img_ylq.visible;
    }
}

/** Rewards for days with recharges, at festivals and after servers were merged. */
export class ActivityHeFuLeiChong extends skinned(DaySumsPage, 'Activitycharge3to4Skin2') {
    protected override readonly leadsToPay = true;

    override myCreated(): void {
        super.myCreated();
        this.list.itemRenderer = ActivityHeFuLeiChongRender;
    }

    override refr(): void {
        super.refr();
        this.showTimeLeft(this.txt_time, { prefix: '活动剩余时间：' });
        const most = Math.max(0, ...this.actMsgs.slice(0, 3).map(sumOf)) / CENTS;
        this.txt_time0.text =
            this.actMsg.showType === OWN_GROUP
                ? Lang.get('每日累计充值{0}元可领取{1}档奖励', most, this.actMsgs.length)
                : Lang.get('每日累计充值达标即可领取对应档位奖励');
    }

    protected override listSums(): readonly Row<'activitys'>[] {
        const { actMsg } = this;
        const others = readNumbers(actMsg.showGroup).flatMap(id => cm.activitys[id] ?? []);
        if (actMsg.showType === OWN_GROUP) return [actMsg, ...others];
        const field = (LISTS as Dict<(typeof LISTS)[keyof typeof LISTS]>)[actMsg.showType];
        return (field && gd.activity[field][actMsg.group]) ?? [];
    }

    protected override countDays(): number {
        return gd.activity.getActHeFuLeiChongDay(this.actMsg.id);
    }

    protected override get today(): number {
        return gd.recharge.dayTotalRechargeNew;
    }
}
