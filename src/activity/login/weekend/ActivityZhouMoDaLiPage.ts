/*
 * Shows a gift for an activity's goals together with a list of rewards for time spent in the game.
 * The gift follows the goals of the page's own activity, while the list and the running clock
 * belong to the separate activity ONLINE. Opening the page asks the server for the online time;
 * its answer and news of goals lead back to `showAll`, which works out the states afresh. Claims
 * are sent from the button and from the icons.
 */
import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import type { Row } from '#core/tables/Row';
import { getCol } from '#core/text/getCol';
import { skinned } from '#kit/skins/skinned';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { UIEffect } from '#ui/hints/UIEffect';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { ActivityPage } from '../../ActivityPage';
import { beanOf, claimGoal, GOAL_NEWS } from '../../goals/goalStatus';
import { goalsOf } from '../../model/ActivityGoals';

/** The activity that counts the weekend's time in the game. */
const ONLINE = 30004;
/**
 * Times in the table are in seconds: 1800 is shown as 30 minutes.
 */
const MINUTE = 60;
/**
 * READY has to stay 1, since `showAll` gets it by turning a true comparison into a number; 0 then
 * means not yet.
 */
const [READY, TAKEN] = [1, 2];

interface OnlineReward {
    cfg: Row<'onlineTime'>;
    state: number;
}

/** A reward for so much time in the game. */
class ActivityZhouMoDaLiRender extends skinned(ItemRendererBase<OnlineReward>, 'ActivityZhouMoDaLi.list_online') {
    protected override toInitUIInfo(): void {
        this.grp_icon.onTap(() => {
            // Taps in other states are ignored, so nothing is sent for a reward that is early or
            // already taken.
            if (this.data?.state === READY) ActivityModel.ins().send151(this.data.cfg.id);
        });
    }

    protected override toInitDataBase(): void {
        if (!this.data) return;
        const { cfg, state } = this.data;
        this.list.items = BoxUtil.getEach(cfg.reward);
        this.list.touchChildren = state !== READY; // a tap claims it then
        this.txt_time.text = Lang.get('{0}分钟奖励', cfg.times / MINUTE);
        this.img_select.visible = state === TAKEN;
        this.img_hint.visible = state === READY;
    }
}

/** A gift for coming at the weekend, and more for staying. */
export class ActivityZhouMoDaLiPage extends skinned(ActivityPage, 'ActivityZhouMoDaLi') {
    /**
     * The goal on view, kept so that the button claims what the player sees; undefined while no
     * goal has a record.
     */
    private goal: Row<'activitygoals'> | undefined;

    override myCreated(): void {
        super.myCreated();
        this.list_online.itemRenderer = ActivityZhouMoDaLiRender;
        this.addAutoEventListener(() => this.goal && claimGoal(this.goal), this.btn_lq);
    }

    override refr(): void {
        super.refr();
        // `showAll` leaves the list of rewards alone until a record of the online time is there.
        this.asks(() => ActivityModel.ins().send152(ONLINE));
        this.showTimeLeft(this.txt_time, { prefix: '活动剩余时间：' });
        this.showTime();
        this.showAll();
    }

    override update(id: number): void {
        // The clock is started anew only when the online time itself has changed; news of goals
        // touches just the gift and the list.
        if (id === Notif.onlineTimeChanged) this.redraw(this.showTime);
        if (id === Notif.onlineTimeChanged || GOAL_NEWS.includes(id)) this.redraw(this.showAll);
    }

    private showAll(): void {
        // Goals without a record from the server are left out, as their state is unknown.
        const known = goalsOf(this.actMsg.id).filter(goal => beanOf(goal));
        // The first goal that was not taken yet; when all are taken, the last one stays on view
        // with its mark.
        this.goal = known.find(goal => beanOf(goal)?.rewardState !== TAKEN) ?? known[known.length - 1];
        const state = this.goal && beanOf(this.goal)?.rewardState;
        this.txt_goal.runs = Html.toEle(this.goal?.goalShow);
        this.itemContainer.items = BoxUtil.getItemOrBox(this.goal?.showReward ?? '');
        // The button is also there for a goal that is not ready; the red effect is what tells the
        // two apart.
        this.btn_lq.visible = state !== undefined && state !== TAKEN;
        this.img_ylqs.visible = state === TAKEN;
        this.updateUIEff(this.btn_lq, state === READY ? UIEffect.BUTTON_EFF_RED : null);

        const online = gd.activity.onlineTimeInfo[ONLINE];
        if (!online) return;
        this.list_online.items = Object.values(cm.onlineTime)
            .filter(({ actType }) => actType === ONLINE)
            .map((cfg): OnlineReward => {
                const isTaken = online.rewardCfgIds.includes(cfg.id);
                // With 1800 seconds needed, 1799 gives 0 and 1800 gives READY. A reward in the
                // claimed list is TAKEN whatever the time says.
                return { cfg, state: isTaken ? TAKEN : Number(online.onlineTime >= cfg.times) };
            });
    }

    private showTime(): void {
        // The callback turns the seconds it is handed into text, so the label can change without
        // `showAll`.
        this.showOnlineTime(ONLINE, seconds => {
            const text = Html.str(DateUtil.getLeftTimeStr3(seconds), getCol(TextStyle.good));
            this.txt_time0.runs = Html.toEle(Lang.get('累计在线时长：') + text);
        });
    }
}
