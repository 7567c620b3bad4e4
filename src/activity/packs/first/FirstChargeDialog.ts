import { BoxUtil } from '#core/BoxUtil';
import { gd } from '#core/gd';
import { Logic } from '#core/Logic';
import { mum } from '#core/late';
import { Notif } from '#core/Notif';
import type { Row } from '#core/tables/Row';
import { Image } from '#kit/Image';
import { skinned } from '#kit/skins/skinned';
import { PopUpBase } from '#ui/PopUpBase';
import { UISceneEffectAnimation } from '#ui/previews/UISceneEffectAnimation';
import { beanOf, claimGoal } from '../../goals/goalStatus';
import { goalsOf } from '../../model/ActivityGoals';
import { modelsOfCareer, showModel } from './models';

const ACTIVITY = 17020;
const DAYS = [1, 2, 3];
const [OPEN, READY, TAKEN] = [0, 1, 2];
/** Where the figure of a day stands. */
const [PLACE, SECOND] = [
    { x: 60, y: 225 },
    { x: 100, y: 300 },
];
const NEWS: readonly number[] = [Notif.dailyRechargeChanged, Notif.goalChanged, Notif.activityStatesChanged];

let hasReminded = false;

/** What the first recharges bring, each on a tab. */
export class FirstChargeDialog extends skinned(PopUpBase, 'FirstChargeDialogSkin') {
    radioSelect = 1;
    private readonly model = new UISceneEffectAnimation();

    override myCreated(): void {
        super.myCreated();
        mum.resiger(this);
        this.hold(this.rg_day.onChange(day => this.onSelected(Number(day))));
        this.addAutoEventListener(() => Logic.openPay(), this.btn_cz);
        this.addAutoEventListener(() => this.goal && claimGoal(this.goal), this.btn_get);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.recharge, gd.activity);
        this.hold(() => this.model.dispose());
        const due = goalsOf(ACTIVITY).findIndex(goal => beanOf(goal)?.rewardState === READY);
        this.onSelected(due >= 0 ? due + 1 : 1);
    }

    override update(id: number): void {
        if (NEWS.includes(id)) this.redraw(this.updateInfo);
    }

    /** Who has not recharged yet is reminded of it, once. */
    override closed(): void {
        if (hasReminded) return;
        const isOpen = goalsOf(ACTIVITY).every(goal => beanOf(goal)?.rewardState === OPEN);
        hasReminded = isOpen;
        if (isOpen) gd.recharge.sendNotif(Notif.firstChargeTeaser);
    }

    override dispose(): void {
        super.dispose();
        mum.destory(this.uiType);
    }

    onSelected(day: number): void {
        this.radioSelect = day;
        this.rg_day.selectedValue = day;
        this.img_info.source = `word_first_charge_${day}`;
        this.img_icon.source = `word_firstpay_0${day}`;
        showModel(this.model, this.grp_m, modelsOfCareer()[day - 1] ?? 0, day === 2 ? SECOND : PLACE);
        this.updateInfo();
    }

    private get goal(): Row<'activitygoals'> | undefined {
        return goalsOf(ACTIVITY)[this.radioSelect - 1];
    }

    private updateInfo(): void {
        const { goal } = this;
        const state = goal && beanOf(goal)?.rewardState;
        this.btn_cz.visible = state === OPEN;
        this.btn_get.visible = state === READY;
        this.img_ylq.visible = state === TAKEN;
        this.updateHint(this.btn_get, state === READY, 23, -5);
        this.list_item.items = BoxUtil.getItemOrBox(goal?.showReward ?? '');
        this.txt_cur_recharge.text = (goal?.goal ?? 0) / 100;
        this.txt_all_recharge.text = gd.recharge.allChargeState;
        this.updateRedHint();
        if (gd.recharge.firstTotalGetBol === 1) gd.recharge.sendNotif(Notif.allFirstChargesClaimed);
    }

    /** Marks the days that can be claimed, and those that were. */
    private updateRedHint(): void {
        for (const day of DAYS) {
            const goal = goalsOf(ACTIVITY)[day - 1];
            const state = goal && beanOf(goal)?.rewardState;
            const mark = this.part(Image, `hint_Img${day}`);
            mark.visible = state === READY || state === TAKEN;
            mark.source = state === READY ? 'h_hint' : 'word_label_12';
        }
    }
}
