import { BoxUtil } from '#core/BoxUtil';
import { CommonUtils } from '#core/CommonUtils';
import { cm } from '#core/cm';
import type { In } from '#core/contracts/messages';
import { FilterUtil } from '#core/FilterUtil';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { ITEM } from '#core/tables/item';
import { readCost } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { moneyTipOn } from '#ui/tips/itemTips';
import { ActivityPage } from '../../ActivityPage';

type Offer = NonNullable<In<4126>['beanList'][number]>;

const SILENT = 1;

class ActivityExchangeShopRender extends skinned(ItemRendererBase<Offer>, 'ActivityExchangeShopRenderSkin') {
    protected override toInitUIInfo(): void {
        this.btn_duihuan.onTap(() => this.data && ActivityModel.ins().send127(this.data.cfgId));
        moneyTipOn(this.img_money, () => this.price.id);
    }

    protected override toInitDataBase(): void {
        const { data } = this;
        const row = cm.change[data?.cfgId ?? 0];
        if (!data || !row) return;
        const thing = BoxUtil.getOne(row.reward);
        this.item.data = thing;
        this.txt_name.text = thing?.config?.[ITEM.name] ?? '';
        const left = Math.max(0, row.limit - data.changeCount);
        this.txt_limit.text = `${left}/${row.limit}`;
        this.txt_limit.style = left ? TextStyle.good : TextStyle.bad;
        const { id, count } = this.price;
        this.img_money.source = CommonUtils.getMoneyIcon(id);
        this.txt_cost.text = count;
        const isEnough = gd.bag.getCount(id, true) >= count;
        this.txt_cost.style = isEnough || !left ? TextStyle.good : TextStyle.bad;
        const canTrade = left > 0 && isEnough;
        this.img_point.visible = canTrade && row.redpoint !== SILENT;
        this.btn_duihuan.enabled = canTrade;
        this.btn_duihuan.filters = canTrade ? null : [FilterUtil.FILTER_GRAY];
    }

    private get price(): { id: number; count: number } {
        return readCost(cm.change[this.data?.cfgId ?? 0]?.costid ?? '')[0] ?? { id: 0, count: 0 };
    }
}

/** Gives rewards for things that the player has found. */
export class ActivityExchangeShop extends skinned(ActivityPage, 'ActivityExchangeShopSkin') {
    override myCreated(): void {
        super.myCreated();
        this.item_list.itemRenderer = ActivityExchangeShopRender;
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.bag);
        this.updateInfo();
        this.text_name.runs = Html.toEle(this.actMsg.description);
        this.showTimeLeft(this.txt_time, { ended: '活动已结束' });
    }

    override update(id: number): void {
        if (id === Notif.luxuryExchangeChanged || id === Notif.bagChanged) this.redraw(this.updateInfo);
    }

    updateInfo(): void {
        const offers = Object.values(gd.activity.LuxuryExchargeArr).filter(({ cfgId }) => {
            const row = cm.change[cfgId];
            return row?.activityid === this.actMsg.id && Logic.checkCondition(row.condition);
        });
        this.item_list.items = offers;
        this.grp_none.visible = !offers.length;
    }
}
