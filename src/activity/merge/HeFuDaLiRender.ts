/*
 * Draws one gift card, whose look, goal and rewards depend on the show type of the activity it was
 * given. The owner hands over an activity id, which shows the card, and later passes news on
 * through `update`. A card for recharges also asks the server for its time stamp, because
 * `stampedGoal` needs it to choose the goal. Logins and recharges have a goal to claim; the other
 * types only display something.
 */
import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import { GridFactory } from '#core/GridFactory';
import type { ItemGridData } from '#core/grids/ItemGridData';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import { type Row, row } from '#core/tables/Row';
import { readCost } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { UIBase } from '#ui/UIBase';
import { beanOf, claimGoal } from '../goals/goalStatus';
import { loginGoal } from '../login/loginGoal';
import { stampedGoal } from '../login/stampedGoal';

/** What a card gives, by the show type of its activity. */
const Show = { logins: 19824, recharges: 2, castle: 23, news: 999 } as const;
/**
 * Types without an entry get an empty text.
 */
const TEXTS: Readonly<Record<number, string>> = {
    [Show.logins]: '每日登录免费领取',
    [Show.recharges]: '每日充值任意金额领取',
    [Show.castle]: '第一次占领王城奖励',
};
const [BACK, NEWS_BACK] = ['sg_bg_merge_2', 'sg_bg_merge_3'];
/** More rewards than these are drawn smaller. */
const MOST = 3;
const ROOM = { width: 188, height: 160 };

/** One of the gifts for merged servers. */
export class HeFuDaLiRender extends skinned(UIBase, 'HeFuDaLiRenderSkin') {
    /**
     * Starts as a default row, so the card can be drawn before an activity is set.
     */
    private activity = row('activitys');
    private goal: Row<'activitygoals'> | undefined;

    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(() => this.goal && claimGoal(this.goal), this.btn_get);
        this.addAutoEventListener(Logic.openPay, this.btn_wdc);
    }

    /**
     * An id that the table lacks gives a default row instead of leaving the previous activity on
     * the card.
     */
    seetActId(activityId: number): void {
        this.activity = cm.activitys[activityId] ?? row('activitys');
        this.show();
    }

    override refr(): void {
        super.refr();
        if (this.activity.showType === Show.recharges) ActivityModel.ins().send233(this.activity.id);
        this.showCard();
    }

    override update(id: number): void {
        // News of the stamp redraws a recharge card without asking again, so it cannot set off
        // another request. Other news redraws cards of each type, and makes a recharge card ask
        // for a fresh stamp.
        const isStamp = id === Notif.activityEndTimeArrived;
        if (!isStamp && this.activity.showType === Show.recharges) ActivityModel.ins().send233(this.activity.id);
        if (!isStamp || this.activity.showType === Show.recharges) this.redraw(this.showCard);
    }

    private showCard(): void {
        const { id, name, showType, param } = this.activity;
        const isNews = showType === Show.news;
        this.img_bg.source = isNews ? NEWS_BACK : BACK;
        this.txt_name.text = name;
        this.txt_info.text = Lang.get(TEXTS[showType] ?? '');
        this.txt_gs.visible = showType === Show.castle;
        this.txt_wl.visible = isNews;
        // The goal is chosen anew on each drawing, since a claim or a new day can move it on.
        // Castle and news cards have none, which hides their buttons and marks.
        this.goal =
            showType === Show.logins ? loginGoal(id) : showType === Show.recharges ? stampedGoal(id) : undefined;
        const state = this.goal && beanOf(this.goal)?.rewardState;
        this.btn_get.visible = this.hint_Img.visible = state === 1;
        this.img_over.visible = state === 2;
        // Paying is offered only when a record says that the goal is not reached; without a record
        // the button stays hidden.
        this.btn_wdc.visible = state === 0 && showType === Show.recharges;
        // Must follow the lines above, which hide the button unless the goal is ready: a login
        // card shows it disabled instead.
        if (showType === Show.logins && state !== 2) this.showLoginButton(state === 1);
        // The castle's prizes stand in the activity's own `param`, as this card has no goal to
        // read them from.
        this.showRewards(showType === Show.castle ? BoxUtil.getItemOrBox(param) : this.rewardsOf(showType));
    }

    private showLoginButton(isReady: boolean): void {
        this.btn_get.visible = true;
        this.btn_get.enabled = isReady;
        this.btn_get.label = Lang.get(isReady ? '立即领取' : '暂未达成');
    }

    private rewardsOf(showType: number): ItemGridData[] {
        const text = this.goal?.showReward ?? '';
        if (showType === Show.recharges) return BoxUtil.getItemOrBox(text);
        return readCost(text).map(({ id, count }) => GridFactory.createItemGridVo(id, null, count));
    }

    private showRewards(items: ItemGridData[]): void {
        this.list_reward.items = items;
        // Four items are drawn at 0.8. The list's own size grows to 188 / 0.8 = 235 by 160 / 0.8 =
        // 200, so that once scaled it fills the same room on screen.
        const scale = items.length > MOST ? 0.8 : 1;
        const [maxWidth, height] = [ROOM.width / scale, ROOM.height / scale];
        Object.assign(this.list_reward, { scaleX: scale, scaleY: scale, maxWidth, height });
    }
}
