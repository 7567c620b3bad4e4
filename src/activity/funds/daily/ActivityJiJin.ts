/*
 * Shows the days of the sword fund, with the recharge of today as long as the fund isn't active.
 * The page takes its list from the activity model and redraws it on news of goals, recharges or
 * the fund itself. Each row asks the model for its own state, and its button sends the claim.
 */
import { BoxUtil } from '#core/BoxUtil';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import type { Row } from '#core/tables/Row';
import { UIData } from '#core/UIData';
import { skinned } from '#kit/skins/skinned';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { ActivityPage } from '../../ActivityPage';

/**
 * What can change a row's state, the amount recharged or whether the fund is active.
 */
const NEWS: readonly number[] = [Notif.goalChanged, Notif.dailyRechargeChanged, Notif.swordFundChanged];
/**
 * `dayTotalRecharge` counts hundredths: 3000 is shown as 30.
 */
const YUAN = 100;
/** The store's tab for recharges. */
const RECHARGES = 2;

/** A day of the sword fund. */
class ActivityJiJinRender extends skinned(ItemRendererBase<Row<'ActJijinDic'>>, 'ActivityJiJinRenderSkin') {
    protected override toInitUIInfo(): void {
        this.btn_get.onTap(() => this.data && ActivityModel.ins().send197(this.data.activityId, this.data.id));
    }

    protected override toInitDataBase(): void {
        if (!this.data) return;
        const { id, activityId, reward } = this.data;
        const state = gd.activity.getOneState(id, activityId);
        const items = BoxUtil.getItemOrBox(reward);
        this.img_day.source = `sg_word_fund_${id}`;
        // The skin has three fixed slots, so a fourth item would not be shown. Slots without an
        // item are emptied and hidden, or a row that is drawn again would keep the item it had
        // before.
        for (const [at, slot] of [this.item_0, this.item_1, this.item_2].entries()) {
            slot.data = items[at] ?? null;
            slot.visible = items[at] !== undefined;
        }
        this.btn_get.visible = state !== 2;
        // A locked day keeps its button, but disabled, so a tap can't send a claim too early.
        this.btn_get.enabled = this.img_red.visible = state === 1;
        this.img_ylq.visible = state === 2;
    }
}

/** A fund that one recharge opens, and that pays on each day on which the player comes. */
export class ActivityJiJin extends skinned(ActivityPage, 'ActivityJiJinSkin') {
    override myCreated(): void {
        super.myCreated();
        this.lists.itemRenderer = ActivityJiJinRender;
        this.addAutoEventListener(() => uim.show(UIType.StorePop, new UIData(undefined, RECHARGES)), this.btn_cz);
    }

    override refr(): void {
        super.refr();
        // `txt_pay` reads from this model, whose news reach `update` through the binding.
        this.bindSubject(gd.recharge);
        this.showTimeLeft(this.txt_time);
        this.updateInfo();
    }

    override update(id: number): void {
        if (NEWS.includes(id)) this.redraw(this.updateInfo);
    }

    updateInfo(): void {
        const isActive = gd.activity.checkjihuo();
        this.lists.items = gd.activity.getNewList(this.actMsg);
        this.txt_pay.text = gd.recharge.dayTotalRecharge / YUAN;
        this.img_jihuo.visible = isActive;
        // The amount and the button to the store make way for the mark once the fund is active.
        this.gp_pay.visible = this.btn_cz.visible = !isActive;
    }
}
