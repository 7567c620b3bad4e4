import { checkCondition } from '#core/conditions/checkCondition';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import type { Group } from '#kit/Group';
import type { Image } from '#kit/Image';
import type { Label } from '#kit/Label';
import type { List } from '#kit/lists/List';
import { needs } from '#kit/skins/skinned';
import { ActivityPage } from '../ActivityPage';
import { GOAL_NEWS, goalOrder } from '../goals/goalStatus';
import { goalsOf } from '../model/ActivityGoals';

interface Parts {
    /** The goals. */
    list: List;
    /** Opens the rules. */
    img_desc: Image;
    /** What was recharged so far. */
    gp_pay: Group;
    txt_pay: Label;
}

const YUAN = 100;

/** A ladder of sums: whoever recharges so much while the activity runs gets what the step is worth. */
export abstract class RechargeGoals extends needs<Parts>()(ActivityPage) {
    /** Row of the texts with the rules. */
    protected rules = 2612;

    override myCreated(): void {
        super.myCreated();
        const showRules = (): void => uim.showOrHide(UIType.HelpDescPop, new UIData(this.rules));
        this.addAutoEventListener(showRules, this.img_desc);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.recharge);
        this.showList();
    }

    override update(id: number): void {
        if (GOAL_NEWS.includes(id) || id === Notif.dailyRechargeChanged) this.redraw(this.showList);
    }

    protected showList(): void {
        const { actMsg: msg } = this;
        const goals = goalsOf(msg.id).filter(({ conditions }) => checkCondition(conditions));
        this.list.items = goals.sort(goalOrder).map(config => ({ config, msg }));
        const beans = gd.activity.getgoalBean(msg);
        this.gp_pay.visible = beans !== null;
        this.txt_pay.text = String(Math.max(0, ...(beans ?? []).map(({ now }) => now)) / YUAN);
    }
}
