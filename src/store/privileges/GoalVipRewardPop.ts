import { BoxUtil } from '#core/BoxUtil';
import { CommonUtils } from '#core/CommonUtils';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import type { Row } from '#core/tables/Row';
import { UIData } from '#core/UIData';
import { skinned } from '#kit/skins/skinned';
import { hasWindow } from '#ui/hasWindow';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { PopUpBase } from '#ui/PopUpBase';
import { limitOf, priceText } from '#ui/purchases/offers';
import { moneyTipOn } from '#ui/tips/itemTips';
import { askHowMany } from '../window/ware';
import { GoalReward, type GoalVipData } from './GoalVipData';

/** A level's ware: who has reached the level may buy it. */
class GoalVipRewardRender extends skinned(ItemRendererBase<Row<'killVip'>>, 'GoalVipRewardRenderSkin') {
    protected override toInitUIInfo(): void {
        moneyTipOn(this.img_money, () => this.ware?.moneyType ?? 0);
        this.btn_buy.onTap(() => this.press());
    }

    protected override toInitDataBase(): void {
        const { data, ware } = this;
        if (!data) return;
        const limit = ware && limitOf(ware);
        const isSold = Boolean(limit?.text) && limit?.left === 0;
        this.txt_name.text = data.name;
        this.img_money.source = ware ? CommonUtils.getMoneyIcon(ware.moneyType) : '';
        this.txt_price.text = ware ? priceText(ware.moneyType, gd.store.getNextPrice(ware)) : '';
        this.txt_limit.text = limit?.text ?? '';
        this.list_reward.items = ware ? BoxUtil.getItemOrBox(ware.itemId) : [];
        this.btn_buy.label = Lang.get(this.isReached ? '购买' : '前往激活');
        this.btn_buy.enabled = this.isReached || hasWindow(UIType.GoalVipPop);
        this.btn_buy.visible = ware !== undefined && !isSold;
        this.img_sold.visible = isSold;
        this.updateHint(this.btn_buy, this.isReached && !isSold);
    }

    private get ware(): Row<'store'> | undefined {
        return cm.store[this.data?.storeid ?? 0];
    }

    private get isReached(): boolean {
        return gd.goalVipData.rewardStateData[this.data?.level ?? 0] === GoalReward.taken;
    }

    private press(): void {
        const { data, ware } = this;
        if (!data || !ware) return;
        if (this.isReached) askHowMany(ware, Math.max(0, limitOf(ware).left));
        else uim.show(UIType.GoalVipPop, new UIData(undefined, 0, data.level));
    }
}

/** What the levels of the divine weapon let players buy. */
export class GoalVipRewardPop extends skinned(PopUpBase, 'GoalVipRewardPopSkin') {
    override myCreated(): void {
        super.myCreated();
        this.list_level.itemRenderer = GoalVipRewardRender;
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.goalVipData, gd.store);
        this.fill();
    }

    override update(id: number): void {
        if (id === Notif.goalVipRewardChanged || id === Notif.storePurchased) this.redraw(this.fill);
    }

    private fill(): void {
        const model = gd.goalVipData as GoalVipData;
        model.initKillVipList();
        this.list_level.items = [...model.radiodrawingList];
        this.grp_none.visible = !model.radiodrawingList.length;
    }
}
