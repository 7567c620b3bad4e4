/*
 * Shows two funds next to each other, each with its own button to buy it and its own list of days.
 * The first is the page's activity, the second the one that its `showGroup` names. `updateInfo`
 * draws both through `showFund`, on refresh and on any of `FUND_NEWS`. Days come from `fundDays`,
 * and a claim goes out through the goal that belongs to the day.
 */
import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { TextStyle } from '#core/registries/TextStyle';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';
import type { Button } from '#kit/Button';
import type { Control } from '#kit/Control';
import type { List } from '#kit/lists/List';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { ActivityPage } from '../ActivityPage';
import { claimGoal } from '../goals/goalStatus';
import { buyFund, dayState, FUND_NEWS, type FundDay, fundDays } from './fundDays';

const TIME = TextStyle.good;
const TAKEN = 2;

class duobeitouziRender extends skinned(ItemRendererBase<FundDay>, 'duobeitouziRenderSkin') {
    protected override toInitUIInfo(): void {
        this.btn_get.onTap(() => this.data && claimGoal(this.data.goalCfg));
    }

    protected override toInitDataBase(): void {
        if (!this.data) return;
        const { cfg, isTouZi } = this.data;
        // `dayState` speaks of bought days, so a fund that isn't bought counts as locked without
        // asking it.
        const state = isTouZi ? dayState(this.data) : 0;
        this.txt_day.text = Lang.get('累计登录{0}天', cfg.day);
        this.list.items = BoxUtil.getItemOrBox(cfg.reward);
        this.img_no.visible = state === 0;
        this.btn_get.visible = this.img_hint.visible = state === 1;
        this.img_ylq.visible = state === TAKEN;
    }
}

/** Two funds side by side. */
export class duobeiTouZi extends skinned(ActivityPage, 'duobeitouziSkin') {
    override myCreated(): void {
        super.myCreated();
        this.list_1.itemRenderer = this.list_2.itemRenderer = duobeitouziRender;
        this.addAutoEventListener(() => buyFund(this.actMsg.id), this.btn_recharge0);
        // The second fund is looked up at the tap, so the button follows the activity that the
        // page shows then.
        this.addAutoEventListener(() => this.second && buyFund(this.second.id), this.btn_recharge);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.store, gd.recharge);
        this.showTimeLeft(this.txt_time, { prefix: '投资剩余时间：', prefixStyle: null, style: TIME, over: '已结束' });
        this.updateInfo();
    }

    override update(id: number): void {
        if (FUND_NEWS.includes(id)) this.redraw(this.updateInfo);
    }

    updateInfo(): void {
        this.showFund(this.actMsg, this.btn_recharge0, this.img_have0, this.list_1);
        if (this.second) this.showFund(this.second, this.btn_recharge, this.img_have, this.list_2);
    }

    /**
     * The first number of `showGroup`; if there is none, id 0 is looked up. While no row is found,
     * its half of the page isn't drawn and its button does nothing.
     */
    private get second(): Row<'activitys'> | undefined {
        return cm.activitys[readNumbers(this.actMsg.showGroup)[0] ?? 0];
    }

    /**
     * Used for both halves, which differ only in the controls passed in.
     */
    private showFund(fund: Row<'activitys'>, button: Button, bought: Control, list: List): void {
        const isBought = gd.activity.checkIsTouZi(fund.id);
        button.label = fund.description;
        // A fund that isn't bought may still have no button, when the model says it is not to be
        // shown.
        button.visible = !isBought && gd.activity.checkTouziShow(fund.id);
        bought.visible = isBought;
        const isTaken = (day: FundDay): number => Number(dayState(day) === TAKEN);
        // Claimed days sink to the end. The sort is stable, so both parts stay in the order of
        // days: with 1 and 2 claimed, 1 to 4 become 3, 4, 1, 2. If a goal is missing, `fundDays`
        // gives `null` and the list is empty.
        list.items = (fundDays(fund, false) ?? []).sort((a, b) => isTaken(a) - isTaken(b));
    }
}
