/*
 * Lists the goals of a daily recharge activity, each with its rewards and a button to pay or to
 * claim. The page turns the goals into steps that remember their place, and each cell looks up its
 * own state by that place. News about goals or the day's recharge redraws the sum and the list,
 * without repeating the rest of the setup.
 */
import { BoxUtil } from '#core/BoxUtil';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { ActivityPage } from '../ActivityPage';
import { claimGoal, GOAL_NEWS } from '../goals/goalStatus';
import { goalsOf } from '../model/ActivityGoals';

const RULES = 2757;
/**
 * Recharge sums are kept in hundredths: 3000 is shown as 30.
 */
const YUAN = 100;
/** The group whose record counts, whatever group the activity belongs to. */
const OPENING = 1;

interface Step {
    cfg: Row<'activitygoals'>;
    place: number;
}

class ActivityYuanBaoTianTangRender extends skinned(ItemRendererBase<Step>, 'ActivityYuanBaoTianTangRenderSkin') {
    protected override toInitUIInfo(): void {
        // The data is read when the button is tapped, so one handler serves whichever step the
        // cell holds by then.
        this.btn_get.onTap(() => this.data && claimGoal(this.data.cfg));
        this.btn_go.onTap(() => Logic.openPay());
    }

    protected override toInitDataBase(): void {
        if (!this.data) return;
        const { cfg, place } = this.data;
        // Titles and descriptions share one row of pictures: place 0 takes 1 and 4, place 2 takes
        // 3 and 6. A fourth step would take the first one's description as its title.
        this.img_title.source = `word_currency_${place + 1}`;
        this.img_desc.source = `word_currency_${place + 4}`;
        const items = BoxUtil.getItemOrBox(cfg.showReward);
        // There are four slots. Slots without an item are emptied, and items past the fourth are
        // not shown.
        for (const [at, slot] of [this.item_0, this.item_1, this.item_2, this.item_3].entries())
            slot.data = items[at] ?? null;
        // The state is found by place, so the beans must come in the same order as goalsOf.
        // Without a bean the state is 0, which offers to pay.
        const state = gd.activity.getTzNewBean(OPENING, cfg.id)?.[place]?.rewardState ?? 0;
        this.btn_go.visible = state === 0;
        this.btn_get.visible = state === 1;
        this.img_ylq.visible = state === 2;
        this.img_red.visible = false;
    }
}

/** Gives back some of what is recharged on a day. */
export class ActivityYuanBaoTianTang extends skinned(ActivityPage, 'ActivityYuanBaoTianTangSkin') {
    override myCreated(): void {
        super.myCreated();
        this.lists.itemRenderer = ActivityYuanBaoTianTangRender;
        this.addAutoEventListener(() => uim.show(UIType.RebateDescPop), this.txt_desc_link);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.recharge);
        this.txt_desc.runs = Html.toEle(Lang.get(RULES));
        this.txt_desc_link.runs = Html.toEle(`<u>${Lang.get('元宝天堂说明')}</u>`);
        this.updateInfo();
    }

    override update(id: number): void {
        if (GOAL_NEWS.includes(id) || id === Notif.dailyRechargeChanged) this.redraw(this.updateInfo);
    }

    updateInfo(): void {
        this.txt_pay.text = gd.recharge.dayTotalRechargeNew / YUAN;
        this.lists.items = goalsOf(this.actMsg.id).map((cfg, place): Step => ({ cfg, place }));
    }
}
