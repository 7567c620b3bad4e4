/*
 * Draws one entry of the list and claims its reward. An entry holds either a goal or a row of
 * onlineTime, and the presence of the key "goal" decides the text, the reward and the way of
 * claiming.
 */
import { BoxUtil } from '#core/BoxUtil';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { TextStyle } from '#core/registries/TextStyle';
import { getCol } from '#core/text/getCol';
import { skinned } from '#kit/skins/skinned';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { claimGoal } from '../goals/goalStatus';
import { type OnlineEntry, State } from './onlineGifts';

const MINUTE = 60;

/** One reward of the pages for time in the game. */
export class ActivityOnlineGiftsRender2 extends skinned(
    ItemRendererBase<OnlineEntry>,
    'ActivityOnlineGiftsRenderSkin2',
) {
    protected override toInitUIInfo(): void {
        this.btn_get.onTap(() => this.claim());
    }

    protected override toInitDataBase(): void {
        const { data, btn_get: button } = this;
        if (!data) return;
        const isReady = data.state === State.ready;
        const isGoal = 'goal' in data;
        // A goal brings its own text. The times of a row are in seconds, so 1800 is shown as 30
        // minutes.
        const text = isGoal
            ? data.goal.goalShow
            : Html.str(Lang.get('累计在线{0}分钟', data.online.times / MINUTE), getCol(TextStyle.good));
        this.txt_time.runs = Html.toEle(text);
        this.item_list.items = BoxUtil.getItemOrBox(isGoal ? data.goal.showReward : data.online.reward);
        this.img_ylq.visible = data.state === State.taken;
        // A taken reward shows the picture in place of the button; an open one keeps the button,
        // but disabled.
        button.visible = data.state !== State.taken;
        button.enabled = isReady;
        button.label = Lang.get(isReady ? '领取奖励' : isGoal ? '未达成' : '暂未达成');
        this.updateHint(button, isReady);
    }

    private claim(): void {
        const { data } = this;
        if (!data) return;
        // Rows of onlineTime are claimed by their own id, not by that of the activity.
        if ('goal' in data) claimGoal(data.goal);
        else ActivityModel.ins().send151(data.online.id);
    }
}
