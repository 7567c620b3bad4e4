/*
 * Shows several passes on tabs with one list of daily rewards, and a free gift from a separate
 * activity. refr builds the tabs, goes back to the first one and sets the pictures; updateInfo
 * then draws the tabs, the rewards of the current one and the gift. Tapping a tab changes current
 * and runs updateInfo again, as do the notices that update accepts. The cells buy or claim by the
 * ids in their own rows, so they do not depend on the current tab.
 */
import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import type { ItemGridData } from '#core/grids/ItemGridData';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { ncm } from '#core/late';
import { Notif } from '#core/Notif';
import { ResKind, ResUrl } from '#core/ResUrl';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { ActivityPage } from '../../ActivityPage';
import { claimGoal } from '../../goals/goalStatus';
import { goalsOf } from '../../model/ActivityGoals';
import { ActivityTianShiTouZiBtnRender, type PageTab } from '../ActivityTianShiTouZiBtnRender';
import { DayCell, type DayState } from '../DayCell';
import { FUND_NEWS } from '../fundDays';

/**
 * The index is the reward's state, 0 to 2, so the order matters; read takes any other value as
 * locked.
 */
const STATES: readonly DayState[] = ['locked', 'ready', 'taken'];

/** A reward of a pass. */
class JinJieTouZiCell extends skinned(DayCell<Row<'zhanling'>>, 'ActivityTianShiTouZiRenderSkin') {
    protected override read({ id, activityId, day, reward }: Row<'zhanling'>) {
        const state = STATES[gd.activity.isRewardByActidandId(activityId, id)] ?? 'locked';
        const isSold = (gd.activity.getInfoByactId(activityId)?.rmbInvestment ?? 0) > 0;
        // A locked reward offers the purchase while the pass is unsold. Ready and taken go first:
        // state 1 stays ready even without a purchase.
        return { day, reward, state: state === 'locked' && !isSold ? ('buy' as const) : state };
    }

    protected override buy({ activityId }: Row<'zhanling'>): void {
        // The path to the product is the activity's row, then its param, then the recharge table.
        // If a step finds nothing, no payment starts.
        const product = cm.recharge[Number(cm.activitys[activityId]?.param)];
        if (product) Logic.toPay(product.id);
    }

    protected override claim({ id }: Row<'zhanling'>): void {
        ActivityModel.ins().send266(id);
    }
}

interface FreeThing {
    item: ItemGridData;
    goal: Row<'activitygoals'>;
    state: number;
}

/** A thing of the free gift. */
class JinJieFreeCell extends skinned(ItemRendererBase<FreeThing>, 'JinJieFreeCellSkin') {
    /**
     * Each thing of the gift carries the same goal, so a tap on one claims the whole gift.
     */
    protected override toInitUIInfo(): void {
        this.gp_red.onTap(() => this.data && claimGoal(this.data.goal));
    }

    protected override toInitDataBase(): void {
        this.item.data = this.data?.item ?? null;
        this.gp_red.visible = this.data?.state === 1;
        this.img_ylq.visible = this.data?.state === 2;
    }
}

/** Passes on tabs, and a free gift beside them. */
export class JinJieTouZi extends skinned(ActivityPage, 'JinJieTouZiSkin') {
    private tabs: Row<'activitys'>[] = [];
    /**
     * Index into tabs, not an activity id.
     */
    private current = 0;

    override myCreated(): void {
        super.myCreated();
        this.list_btn.itemRenderer = ActivityTianShiTouZiBtnRender;
        this.list.itemRenderer = JinJieTouZiCell;
        this.list_free.itemRenderer = JinJieFreeCell;
    }

    override refr(): void {
        super.refr();
        const { param, picture, isNotShow, showGroup } = this.actMsg;
        if (!param) return;
        const others = isNotShow ? [] : readNumbers(showGroup);
        // The page's own activity is always the first tab. Ids without a row vanish, as flatMap
        // drops the empty array; isNotShow leaves the first tab alone.
        this.tabs = [this.actMsg, ...others.flatMap(id => cm.activitys[id] ?? [])];
        this.current = 0;
        this.showTimeLeft(this.txt_time, { prefix: '', ended: '投资时间已结束' });
        // 'a&b' gives the title a and the background b. Without a title head_face is set to named
        // instead.
        const [title, back] = picture.split('&');
        this.img_title.source = title ? ResUrl.url(title, ResKind.activity) : '';
        this.img_bg.source = back ? `resource/assets/jpg/activity/${back}.png` : '';
        this.head_face.named = !title;
        if (!this.actMsg.remarks) ncm.err(Lang.get('remarks配置错误'));
        this.updateInfo();
    }

    override update(id: number): void {
        if (id === Notif.passStateChanged || FUND_NEWS.includes(id)) this.redraw(this.updateInfo);
    }

    updateInfo(): void {
        this.list_btn.items = this.tabs.map(
            ({ id, description: text }, at): PageTab => ({
                isActive: at === this.current,
                text,
                hint: gd.activity.checkJingHuaAllRed(id),
                // isActive, the rewards and the highlighted tab all follow from current, so the
                // whole view is drawn again after it changes.
                callback: () => {
                    this.current = at;
                    this.updateInfo();
                },
            }),
        );
        const rewards = cm.zhanling[this.tabs[this.current]?.id ?? 0];
        // sort works in place, so it gets a copy; otherwise the shared table itself would be
        // reordered.
        if (rewards) this.list.items = [...rewards].sort((a, b) => a.id - b.id);
        this.showGift();
    }

    /** It belongs to an activity of its own. */
    private showGift(): void {
        // remarks holds the id of the gift's activity. Text that is not a number, or none, becomes
        // 0.
        const gift = Number(this.actMsg.remarks) || 0;
        // Only the first goal makes up the gift, which is why the bean below is taken at index 0
        // as well.
        const [goal] = goalsOf(gift);
        this.gp_free.visible = goal !== undefined;
        if (!goal) return;
        const bean = gd.activity.getTzNewBean(cm.activitys[gift]?.group ?? 0, gift)?.[0];
        // JinJieFreeCell compares with exactly 1 and 2, so a higher state is brought down to 2 to
        // show as claimed. No bean counts as 0.
        const state = Math.min(2, bean?.rewardState ?? 0);
        this.list_free.items = BoxUtil.getItemOrBox(goal.showReward).map(item => ({ item, goal, state }));
    }
}
