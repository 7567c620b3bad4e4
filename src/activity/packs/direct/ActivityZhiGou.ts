import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { ncm } from '#core/late';
import { Notif } from '#core/Notif';
import type { Row } from '#core/tables/Row';
import { getCol } from '#core/text/getCol';
import { readCost } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { ActivityPage } from '../../ActivityPage';

const STEPS = 42868;
const [SOME, NONE] = [50, 49];
const BAR = 424;
const TITLES = ['吸血', '对怪增伤', '元宝回收'];

/** A pack. */
class ActivityZhiGouRender extends skinned(ItemRendererBase<Row<'m_spbox'>>, 'ActivityZhiGouRenderSkin') {
    protected override toInitUIInfo(): void {
        this.btn_get.onTap(() => {
            if (!this.data) return;
            const { condition, recharge } = this.data;
            if (Logic.checkCondition(condition)) Logic.toPay(recharge);
            else ncm.err(Logic.getConditionListShow(condition));
        });
    }

    protected override toInitDataBase(): void {
        if (!this.data) return;
        const { name, buy, reward, recharge, limit } = this.data;
        const [first, ...others] = BoxUtil.getItemOrBox(reward);
        const left = limit - (gd.recharge.PurchaseInfo[recharge]?.count ?? 0);
        this.txt_name.text = name;
        this.btn_get.label = Lang.get('{0}元购买', buy);
        this.item.data = first ?? null;
        this.item_list.items = others;
        const count = Html.str(`${left}/${limit}`, getCol(left > 0 ? SOME : NONE));
        this.txt_limit.runs = Html.toEle(Lang.get('限购：') + count);
        this.img_ysq.visible = gd.recharge.PurchaseInfo[recharge] !== undefined && left === 0;
        this.btn_get.visible = !this.img_ysq.visible;
    }
}

interface Milestone {
    activityId: number;
    /** How many packs it asks for. */
    count: number;
    order: number;
    itemId: number;
    isReached: boolean;
    isTaken: boolean;
}

/** What so many packs bring on top. */
export class ActivityZhiGouRender2 extends skinned(ItemRendererBase<Milestone>, 'ActivityZhiGouRender2Skin') {
    protected override toInitUIInfo(): void {
        this.gp_tap.onTap(() => this.data && ActivityModel.ins().send170(this.data.activityId, this.data.order + 1));
    }

    protected override toInitDataBase(): void {
        if (!this.data) return;
        const { count, order, itemId, isReached, isTaken } = this.data;
        const isDue = isReached && !isTaken;
        this.item.data = GridFactory.createItemGridVo(itemId, null, 1);
        this.label_count.text = Lang.get('{0}次', count);
        this.txt_title.text = Lang.get(TITLES[order] ?? '');
        this.image_tick.visible = isTaken;
        this.gp_tap.visible = isDue;
        if (isDue) this.item.addReceiveEff();
        else this.item.clearReceiveEff();
    }
}

/** Packs for money; whoever buys several gets more. */
export class ActivityZhiGou extends skinned(ActivityPage, 'ActivityZhiGouSkin') {
    override myCreated(): void {
        super.myCreated();
        this.list.itemRenderer = ActivityZhiGouRender;
        this.img_bar.mask = this.rect;
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.recharge);
        gd.activity.setZhiGouClicked(this.actMsg.id);
        this.markSeen();
        this.updateInfo();
        this.updateInfo2();
        this.showTimeLeft(this.txt_time);
    }

    override update(id: number): void {
        if (id === Notif.purchasesChanged) this.redraw(this.updateInfo);
        if (id === Notif.dailyGiftChanged) this.redraw(this.updateInfo2);
    }

    updateInfo(): void {
        this.list.items = Object.values(cm.m_spbox[this.actMsg.id] ?? {}).filter(({ showcondition }) =>
            Logic.checkCondition(showcondition),
        );
    }

    updateInfo2(): void {
        const { id: activityId } = this.actMsg;
        const bought = gd.activity.buyCountInfo[activityId] ?? 0;
        const taken = gd.activity.rewardListInfo[activityId] ?? [];
        const steps = readCost(globalText(STEPS)).slice(0, 3); // "count#item"
        const most = steps[steps.length - 1]?.id ?? 0;
        this.txt_buyCount.text = Lang.get('{0}次', bought);
        this.rect.width = BAR * (most ? Math.min(1, bought / most) : 0);
        for (const [order, icon] of [this.step_0, this.step_1, this.step_2].entries()) {
            const { id: count = 0, count: itemId = 0 } = steps[order] ?? {};
            const isTaken = taken.includes(order + 1);
            icon.data = { activityId, count, order, itemId, isReached: count > 0 && bought >= count, isTaken };
        }
    }
}
