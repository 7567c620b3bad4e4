/*
 * Shows up to three gifts on one page: one for logins, and one each for the recharge and spending
 * activities whose ids stand in showGroup. With either of these present, drawing takes two steps:
 * the page asks for their stamps, and draws when activityEndTimeArrived comes in. News of goals,
 * recharges or spending therefore asks again instead of drawing. With neither present it draws at
 * once.
 */
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { uim } from '#core/late';
import { Notif, type NotifArgs } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';
import { UIData } from '#core/UIData';
import { skinned } from '#kit/skins/skinned';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { ActivityPage } from '../ActivityPage';
import { beanOf, GOAL_NEWS } from '../goals/goalStatus';
import { goalsOf } from '../model/ActivityGoals';
import { stampedGoal } from './stampedGoal';

const CENTS = 100;
/** Tab of the store window. */
const TALISMANS = 1;
/** The server makes up a new day's goals a moment after midnight. */
const NEW_DAY = 5500;
const FIRST = 200130;
const ONLINE_GROUP = 33;

/** Gifts for coming each day, and those of two further activities, if they are there: for recharging and for spending. */
export class ActivityLoginGift extends skinned(ActivityPage, 'ActivityLoginGiftSkin') {
    private recharge: Row<'activitys'> | undefined;
    private consumption: Row<'activitys'> | undefined;
    private cancelRequest = (): void => {};

    override refr(): void {
        super.refr();
        this.bindSubject(gd.recharge, gd.serv);
        const { id, group, showGroup } = this.actMsg;
        // A number missing from showGroup becomes 0; an id without a row hides its block.
        const [recharge = 0, consumption = 0] = readNumbers(showGroup);
        this.recharge = cm.activitys[recharge];
        this.consumption = cm.activitys[consumption];
        this.block_recharge.visible = this.recharge !== undefined;
        this.block_consume.visible = this.consumption !== undefined;
        this.img_title.source = id === FIRST ? 'title_deng_lu_1' : group === ONLINE_GROUP ? 'online_bg_1' : '';
        // The head is named only when no title picture was chosen above.
        this.head_face.named = !this.img_title.source;
        this.showTimeLeft(this.txt_time, { prefix: '活动剩余时间：' });
        this.askStamps();
    }

    override update(...[id, data]: NotifArgs): void {
        if (id === Notif.activityEndTimeArrived) this.redraw(this.showBlocks);
        else if (id === Notif.serverDayChanged) {
            // A second day change within the wait replaces the first request, so the two do not
            // both go out.
            this.cancelRequest();
            this.cancelRequest = this.later(NEW_DAY, () => {
                // The row is read when the wait ends, so a refresh in between is taken into
                // account.
                if (this.recharge) ActivityModel.ins().send3(this.recharge.group);
            });
        } else if (GOAL_NEWS.includes(id) || id === Notif.dailyRechargeChanged) this.redraw(this.askStamps);
        else if (id === Notif.spendCountChanged && data.activityId === this.consumption?.id)
            this.redraw(this.askStamps);
    }

    /** The days of the last claims decide what is shown. */
    private askStamps(): void {
        const others = [this.recharge, this.consumption].flatMap(row => row ?? []);
        for (const { id } of others) ActivityModel.ins().send233(id);
        // Without further activities no stamp is asked for, so there is no answer to wait for.
        if (!others.length) this.showBlocks();
    }

    private showBlocks(): void {
        const { recharge, consumption } = this;
        const logins = goalsOf(this.actMsg.id);
        const ready = logins.find(goal => beanOf(goal)?.rewardState === 1);
        const claimed = logins.filter(goal => beanOf(goal)?.rewardState === 2);
        // A gift that can be taken goes first, then the last one claimed, then the first goal.
        // Reward states 2, 2, 0 show the second, and 2, 2, 1 the third.
        this.block_login.showGoal(this.actMsg.name, ready ?? claimed[claimed.length - 1] ?? logins[0]);
        // An activity that is not there has its block hidden, so nothing is filled in.
        if (recharge) this.showRecharge(recharge);
        if (consumption) this.showConsumption(consumption);
    }

    private showRecharge(recharge: Row<'activitys'>): void {
        // Paid sum and target are both kept in hundredths: 1250 of 3000 reads 12.5/30. Only the
        // target is rounded down.
        const paid = gd.recharge.dayTotalRechargeNew / CENTS;
        this.block_recharge.showGoal(recharge.name, stampedGoal(recharge.id, false), {
            progress: Lang.get('已充值:{0}/{1}', paid, Math.floor(Number(recharge.param) / CENTS)),
            label: Lang.get('前往充值'),
            go: Logic.openPay,
        });
    }

    private showConsumption(consumption: Row<'activitys'>): void {
        const goal = stampedGoal(consumption.id, false);
        // The operator passes over 0 as well as a missing goal, so a goal that counts nothing yet
        // shows the sum from getLingFuCount.
        const spent = (goal && beanOf(goal)?.now) || gd.activity.getLingFuCount(consumption.id);
        this.block_consume.showGoal(consumption.name, goal, {
            progress: Lang.get('已消费:{0}/{1}', spent, consumption.param),
            label: Lang.get('前往消费'),
            go: () => void uim.show(UIType.StorePop, new UIData(null, TALISMANS)),
        });
    }
}
