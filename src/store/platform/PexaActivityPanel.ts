/*
 * Shows what was paid during an activity, the time left and a row for each goal with its reward.
 * On opening, the panel listens to gd.activity, asks the server for the activity and draws at once
 * from what is already known. When the goals change it draws again. The rows read the same
 * pexaInfo to decide between taken, ready and not yet reached, and a tap on their button sends the
 * claim.
 */
import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Notif } from '#core/Notif';
import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { UIBase } from '#ui/UIBase';

type Goal = Row<'activitygoals'>;

/** So much paid, and what it brings. */
export class PexaActivityRender extends skinned(ItemRendererBase<Goal>, 'PexaActivityRenderSkin') {
    protected override toInitUIInfo(): void {
        // Reads the data at the moment of the tap, so the claim is for the goal that the row shows
        // then.
        this.btn_get.onTap(() => this.data && ActivityModel.ins().send254(this.data.id, this.data.goal));
    }

    protected override toInitDataBase(): void {
        if (!this.data) return;
        const { id, goal, showReward } = this.data;
        const { pexaInfo } = gd.activity;
        // pexaInfo may still belong to another activity; its records must not mark goals here as
        // taken.
        const record = pexaInfo?.activityId === id ? pexaInfo.pexaReward.find(entry => entry?.goal === goal) : null;
        const isTaken = Boolean(record?.rewardState);
        // With 70 paid, the goals 6, 30 and 68 are reached and 128 is not.
        const isReached = (pexaInfo?.rechargeCount ?? 0) >= goal;
        this.txt_goal.text = Lang.get('累计充值：{0}元', goal);
        this.list_reward.items = BoxUtil.getItemOrBox(showReward);
        this.img_got.visible = isTaken;
        // An unreached goal keeps its button, but disabled; a taken one shows the picture instead.
        this.btn_get.visible = !isTaken;
        this.btn_get.enabled = isReached;
        this.updateHint(this.btn_get, isReached && !isTaken);
    }
}

/** What was paid while the activity runs, and the rewards for it. */
export class PexaActivityPanel extends skinned(UIBase, 'PexaActivityPanelSkin') {
    /**
     * Ends the running countdown; null while there is none.
     */
    private stop: (() => void) | null = null;

    override myCreated(): void {
        super.myCreated();
        this.list_item.itemRenderer = PexaActivityRender;
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.activity);
        ActivityModel.ins().send252(this.activityId);
        this.fill();
    }

    override update(id: number): void {
        if (id === Notif.pexaGoalsChanged) this.redraw(this.fill);
    }

    private get activityId(): number {
        return Number(this.opd.args[0] ?? 0);
    }

    private fill(): void {
        const { pexaInfo } = gd.activity;
        this.list_item.items = [...(cm.activitygoals[this.activityId] ?? [])];
        this.txt_total.text = Lang.get('已累计充值：{0}元', pexaInfo?.rechargeCount ?? 0);
        const ended = (): void => {
            this.txt_time.text = Lang.get('活动倒计时：已结束');
        };
        // fill runs again at every change, so the former countdown has to end first, or two would
        // write into the same text.
        this.stop?.();
        this.stop = null;
        // Without an end time, as before the first answer, the activity is shown as ended.
        if (!pexaInfo?.time) return ended();
        const tick = (left: number): void => {
            this.txt_time.text = `${Lang.get('活动倒计时：')}${DateUtil.getTimeStrHMS(left)}`;
        };
        this.stop = this.countDown(pexaInfo.time, tick, ended);
    }
}
