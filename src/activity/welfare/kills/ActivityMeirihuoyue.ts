/*
 * Shows rewards for the monsters felled in a day, together with two automatic options and a card
 * that multiplies the kills. `refr` reads the activity's row, asks the server for its group and
 * draws three parts: goals, settings and kills. `update` redraws just the part that a piece of
 * news concerns. The tick boxes mirror settings kept in `gd.player`, while the server's kill
 * report decides whether automatic claiming may be switched on.
 */
import { BoxUtil } from '#core/BoxUtil';
import { CallBack3 } from '#core/CallBack3';
import { cm } from '#core/cm';
import { GridFactory } from '#core/GridFactory';
import { checkLinkOpen } from '#core/gating/links';
import { checkOpenLevel } from '#core/gating/openLevel';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { ncm, uim } from '#core/late';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { UIType } from '#core/registries/UIType';
import { ITEM } from '#core/tables/item';
import { type Row, row } from '#core/tables/Row';
import { getCol } from '#core/text/getCol';
import { readNumbers } from '#core/text/lists';
import { writeSetting } from '#core/writeSetting';
import { skinned } from '#kit/skins/skinned';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { AlertDialog } from '#ui/alerts/AlertDialog';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { BagEquipRender } from '#ui/slots/BagEquipRender';
import { UIBase } from '#ui/UIBase';
import { beanOf, claimGoal, GOAL_NEWS } from '../../goals/goalStatus';
import { goalsOf } from '../../model/ActivityGoals';

/** Settings of the player: claim by itself, and use the welfare card by itself. */
const [AUTO_CLAIM, AUTO_CARD] = [3031, 3032];
/**
 * The number of the dialog that asks before a card is used.
 */
const USE_CARD = 221;
const CALLING = 40051164;
/**
 * Values of `rewardState`; anything else, also a goal without progress yet, is shown as not
 * reached.
 */
const [READY, TAKEN] = [1, 2];

/**
 * Translates first and colours afterwards, so the text passed in has to be the plain key.
 */
const styled = (text: string, style: number) => Html.toEle(Html.str(Lang.get(text), getCol(style)));

/** What the activity is about; one thing calls for attention at all times. */
class KillsThing extends BagEquipRender {
    protected override dataChanged(): void {
        super.dataChanged();
        // Set after the base class has drawn the slot, so that its own drawing can't undo the
        // mark.
        if (this.data?.itemId === CALLING) this.hint.visible = true;
    }
}

/** So many kills and their reward. */
class ActivityMeirihuoyueRender extends skinned(
    ItemRendererBase<Row<'activitygoals'>>,
    'ActivityMeirihuoyueSkin.list_goal',
) {
    protected override toInitUIInfo(): void {
        this.btn_get.onTap(() => {
            // Checked again at the tap, as the reward may have been claimed since the row was
            // drawn.
            if (this.data && beanOf(this.data)?.rewardState === READY) claimGoal(this.data);
        });
    }

    protected override toInitDataBase(): void {
        if (!this.data) return;
        const { goal, goalShow, showReward } = this.data;
        const state = beanOf(this.data)?.rewardState;
        const rewards = BoxUtil.getEach(showReward);
        const [reward, another] = rewards;
        this.txt_name.runs = Html.toEle(goalShow);
        // `goal` is a key into `cm.goals`; the number of kills stands in that row's `count`.
        this.txt_count.text = Lang.get('{0}只', cm.goals[goal]?.count ?? 0);
        this.list.items = rewards;
        // A single reward is also written out as name*count; with several, the icons have to do.
        this.txt_reward.text = reward && !another ? `${reward.config?.[ITEM.name] ?? ''}*${reward.count}` : '';
        this.btn_get.visible = state === READY;
        this.txt_state.runs =
            state === READY
                ? []
                : state === TAKEN
                  ? styled('已领取', TextStyle.plain)
                  : styled('未达成', TextStyle.bad);
        this.updateHint(this.btn_get, state === READY);
    }
}

/** Rewards for the monsters that are felled on a day. `opd.data`: the activity's number. */
export class ActivityMeirihuoyue extends skinned(UIBase, 'ActivityMeirihuoyueSkin') {
    /**
     * An empty row until `refr` has run, so the getters and handlers needn't check for a missing
     * activity.
     */
    private activity: Row<'activitys'> = row('activitys');

    override myCreated(): void {
        super.myCreated();
        this.list_goal.itemRenderer = ActivityMeirihuoyueRender;
        this.list_item.itemRenderer = KillsThing;
        this.addAutoEventListener(this.onAutoClaim, this.btn_auto1);
        this.addAutoEventListener(() => writeSetting(AUTO_CARD, { state: this.btn_auto2.selected }), this.btn_auto2);
        this.addAutoEventListener(() => checkLinkOpen(String(this.activity.link)), this.btn_go);
        this.addAutoEventListener(this.useCard, this.btn_use);
    }

    override refr(): void {
        super.refr();
        this.activity = cm.activitys[Number(this.opd.data)] ?? row('activitys');
        const { group, link, param } = this.activity;
        this.bindSubject(gd.activity, gd.player, gd.bag);
        this.asks(() => ActivityModel.ins().send3(group));
        // With a `param` of `30&50`, claiming is labelled with 30 yuan and the card with 50; a
        // missing or unreadable part becomes 0.
        const [claim = 0, card = 0] = String(param)
            .split('&')
            .map(entry => Number.parseInt(entry, 10) || 0);
        this.btn_auto1.label = Lang.get('自动领取活跃奖励（每日充值{0}元自动使用）', claim);
        this.btn_auto2.label = Lang.get('自动使用福利卡（每日充值{0}元自动使用）', card);
        const [uiType = 0, tab = 0] = readNumbers(String(link));
        // Hidden when the row has no link or its target isn't open to the player yet.
        this.btn_go.visible = uiType > 0 && checkOpenLevel(uiType, tab);
        this.showGoals();
        this.showSettings();
        this.showKills();
    }

    override update(id: number): void {
        if (GOAL_NEWS.includes(id)) this.redraw(this.showGoals);
        else if (id === Notif.settingChanged) this.redraw(this.showSettings);
        else if (id === Notif.dailyKillsChanged || id === Notif.bagChanged) this.redraw(this.showKills);
    }

    /** What the page is about, and the card that doubles the kills. */
    private get things(): readonly number[] {
        // The second entry is the card; `hasCard` and `useCard` rely on that order.
        return readNumbers(this.activity.description);
    }

    private showGoals(): void {
        const goals = goalsOf(this.activity.id);
        // Goals without progress count as 0 and are dropped, and the last of the rest is shown:
        // 72, 72 and 0 give 72, and no progress at all gives 0.
        const known = goals.map(goal => beanOf(goal)?.now ?? 0).filter(Boolean);
        this.list_goal.items = goals;
        this.txt_kills.text = Lang.get('当前击杀：{0}', known[known.length - 1] ?? 0);
    }

    private showSettings(): void {
        // A setting that was never stored counts as off.
        this.btn_auto1.selected = gd.player.settingDic[AUTO_CLAIM]?.state ?? false;
        this.btn_auto2.selected = gd.player.settingDic[AUTO_CARD]?.state ?? false;
    }

    private showKills(): void {
        const told = gd.activity.dailyKillMonsterInfo;
        // Until the server reports, kills count once and both options appear locked.
        const { muti = 1, autoReward = 0, autoReset = 0 } = told ?? {};
        const unlock = (isOpen: number) =>
            isOpen ? styled('（已激活）', TextStyle.good) : styled('（未激活）', TextStyle.bad);
        this.txt_desc.text = Lang.get('击杀倍率：{0}倍', muti);
        this.txt_auto1.runs = unlock(autoReward);
        this.txt_auto2.runs = unlock(autoReset);
        // before the server has said a word, the player's choice stays as it is
        if (told && !autoReward && this.btn_auto1.selected) writeSetting(AUTO_CLAIM, { state: false });
        // Each thing is shown as a single piece, whatever the player owns.
        this.list_item.items = this.things.map(id => GridFactory.createItemGridVo(id, null, 1));
        // Offered while nothing multiplies the kills, and gone from a `muti` of 2 on.
        this.btn_use.visible = muti <= 1;
        this.btn_use.label = Lang.get(this.hasCard ? '使用' : '前往获取');
    }

    private get hasCard(): boolean {
        return gd.bag.getCount(this.things[1] ?? 0, true) > 0;
    }

    private onAutoClaim(): void {
        if (gd.activity.dailyKillMonsterInfo?.autoReward)
            return writeSetting(AUTO_CLAIM, { state: this.btn_auto1.selected });
        // Unticks the box that the tap has just ticked; no setting is written, so the stored one
        // stays.
        this.btn_auto1.selected = false;
        ncm.err(Lang.get('未达成充值条件!'));
    }

    private useCard(): void {
        // Without a card the same button opens the window of activities instead, matching its
        // other label.
        if (!this.hasCard) return void uim.show(UIType.ActivityPop);
        // The card is spent in the dialog's answer, so closing or declining it costs nothing.
        const answered = new CallBack3(answer => {
            if (AlertDialog.isAgreed(answer)) gd.bag.sendReqUseItem(1, this.things[1] ?? 0);
        });
        AlertDialog.showAlertById(USE_CARD, answered);
    }
}
