/*
 * Lists levels and shows, for the selected one, its free gift and either the way to unlock it or
 * its cheap gift. refr binds the window to the level data and the bag, asks the server for the
 * state and draws what is known so far; the answer arrives as freeVipChanged and draws again. The
 * buttons only send requests and change no state here, so the view follows FreeVipData. updateTab
 * chooses the level and hands over to updateLayer, which draws it.
 */
import { BoxUtil } from '#core/BoxUtil';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { ncm } from '#core/late';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { skinned } from '#kit/skins/skinned';
import { FreevipModel } from '#net/messages/groups/FreevipModel';
import { UseConsumptionOb } from '#ui/costs/UseConsumptionOb';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { UIBase } from '#ui/UIBase';
import { type FreeVipData, type FreeVipLevel, GiftState } from './FreeVipData';

const model = (): FreeVipData => gd.freeVipData as FreeVipData;

/** One level. */
export class FreeVipTab extends skinned(ItemRendererBase<FreeVipLevel>, 'FreeVipTabSkin') {
    protected override toInitDataBase(): void {
        if (!this.data) return;
        this.lb_name.text = this.data.cfg.title;
        this.img_lock.visible = !this.data.unlocked;
        this.img_hint.visible = model().calls(this.data);
    }
}

/** Levels with what they allow, a free gift and a cheap one; things raise the player to the next. */
export class FreeVip extends skinned(UIBase, 'FreeVipSkin') {
    override myCreated(): void {
        super.myCreated();
        this.list_tab.itemRenderer = FreeVipTab;
        // Calls updateLayer and not updateTab, which would choose again and move the player off a
        // level whose free gift is taken.
        this.hold(this.list_tab.onSelect(() => this.redraw(this.updateLayer)));
        this.addAutoEventListener(() => this.withLevel(({ cfg }) => FreevipModel.ins().send2(cfg.id)), this.btn_get);
        this.addAutoEventListener(() => this.withLevel(({ cfg }) => FreevipModel.ins().send4(cfg.id)), this.btn_buy);
        this.addAutoEventListener(() => this.withLevel(level => this.fill(level)), this.btn_jihuo);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.freeVipData, gd.bag);
        FreevipModel.ins().send3();
        // Does not wait for the answer to send3: without data the list is empty and updateLayer
        // shows the waiting picture.
        this.updateTab();
    }

    override update(id: number): void {
        // New level data can move the selection; a change of the bag touches only hints and costs,
        // so there the selection stays.
        if (id === Notif.freeVipChanged) this.redraw(this.updateTab);
        else if (id === Notif.bagChanged) this.redraw(this.updateCosts);
    }

    /** Shows the first level that has something for the player; the one that it works on stays. */
    private updateTab(): void {
        const levels = model().data ?? [];
        // While the list is empty, nothing has been shown and its index says nothing about a
        // choice.
        const shown = this.list_tab.items.length ? this.level : undefined;
        // The level is read from the new data at the old index, so its state is current and
        // indexOf finds the same object. A locked or waiting free gift holds the selection, a
        // taken one lets it go.
        const isAtWork = shown !== undefined && shown.freegiftState !== GiftState.taken;
        // Tried in order: the level in work, the first waiting free gift, the first cheap gift
        // that is ready. Each gives -1 for none, and after three misses index 0 is used.
        const first = [
            isAtWork ? levels.indexOf(shown) : -1,
            levels.findIndex(({ freegiftState }) => freegiftState === GiftState.ready),
            levels.findIndex(({ paygiftState }) => paygiftState === GiftState.ready),
        ].find(at => at >= 0);
        this.list_tab.items = levels;
        this.list_tab.selectedIndex = first ?? 0;
        // Called outright, so that the level is drawn even if the index did not change.
        this.updateLayer();
    }

    /** The player may have what another level costs now. */
    private updateCosts(): void {
        // The levels are the same, but the hint of a row depends on the bag through canBuy.
        this.list_tab.items.refresh();
        this.updateLayer();
    }

    private get level(): FreeVipLevel | undefined {
        // Absent data or an index outside it gives undefined, which the callers have to handle.
        return model().data?.[this.list_tab.selectedIndex];
    }

    private withLevel(act: (level: FreeVipLevel) => void): void {
        if (this.level) act(this.level);
        else ncm.err(Lang.get('没有收到服务器数据'));
    }

    private fill({ exp, cfg }: FreeVipLevel): void {
        // The same comparison as isFull in updateGroupJH, so the button does what its label says:
        // 激活 from the full amount on, 升级 below it.
        if (exp >= cfg.showNum) FreevipModel.ins().send5();
        else FreevipModel.ins().send1();
    }

    private updateLayer(): void {
        const { level } = this;
        this.grp_level.visible = level !== undefined;
        this.img_wait.visible = !level;
        // Comes before the early return, so the costs of the level drawn before go even when no
        // level follows.
        this.clearUseConsumptionDic();
        if (!level) return;
        const { cfg, freegiftState, paygiftState, unlocked } = level;
        this.img_vipname.source = `free_vip_word_lv_${cfg.lv}`;
        this.lab_des.runs = Html.toEle(cfg.des);
        this.list_free.items = BoxUtil.getItemOrBox(cfg.freeGift);
        // A locked gift keeps its button, disabled and with another label; only a taken one swaps
        // it for the picture.
        this.btn_get.visible = freegiftState !== GiftState.taken;
        this.btn_get.enabled = freegiftState === GiftState.ready;
        this.btn_get.label = Lang.get(freegiftState === GiftState.ready ? '领取奖励' : '无法领取');
        this.img_haveget.visible = freegiftState === GiftState.taken;
        this.updateHint(this.btn_get, freegiftState === GiftState.ready);
        // Exactly one of the three shows. With level 3 reached, level 5 has the lock, level 4 the
        // feeding group, and level 3 the purchase.
        this.img_jihuo_last.visible = !unlocked;
        this.grp_jh.visible = unlocked && paygiftState === GiftState.locked;
        this.grp_buy.visible = unlocked && paygiftState !== GiftState.locked;
        if (this.grp_jh.visible) this.updateGroupJH(level);
        if (this.grp_buy.visible) this.updateGroupBuy(level);
    }

    private updateGroupJH({ cfg, exp }: FreeVipLevel): void {
        const isFull = exp >= cfg.showNum;
        this.lab_des2.runs = Html.toEle(cfg.des2);
        this.bar.maximum = cfg.showNum;
        // The bar stops at its maximum while the text keeps the real amount, such as 120/100.
        this.bar.value = Math.min(exp, cfg.showNum);
        this.txt_bar.text = `${exp}/${cfg.showNum}`;
        this.btn_jihuo.label = Lang.get(isFull ? '激活' : '升级');
        const food = Number.parseInt(cfg.costShow, 10);
        // The amount after # is what the bag holds, not a price, as the label speaks of what is
        // left.
        if (!isFull) this.price(`${food}#${gd.bag.getCount(food, true)}`, '背包剩余：', this.grp_costhy);
    }

    private updateGroupBuy(level: FreeVipLevel): void {
        const { cfg, paygiftState } = level;
        const before = model().data?.find(other => other.cfg.id === cfg.id - 1);
        const isBought = paygiftState === GiftState.taken;
        // Cheap gifts are bought in the order of ids: that of level 4 waits until that of level 3
        // is taken. A level with none before it in the data is not blocked.
        const isBlocked = !isBought && before !== undefined && before.paygiftState !== GiftState.taken;
        const isOffered = !isBought && !isBlocked;
        this.list_buy.items = BoxUtil.getItemOrBox(cfg.payGift);
        this.img_havebuy.visible = isBought;
        this.txt_tips.visible = isBlocked;
        this.btn_buy.visible = this.img_line.visible = isOffered;
        this.updateHint(this.btn_buy, isOffered && model().canBuy(level));
        // Bought and blocked levels show no price, so no costs are registered for them.
        if (!isOffered) return;
        this.price(cfg.costGift2, '原价：', this.grp_before, TextStyle.bad);
        this.price(cfg.costGift, '现价：', this.grp_cost);
    }

    private price(cost: string, label: string, place: FreeVip['grp_cost'], style: number | null = null): void {
        this.addUseConsumptionDic(new UseConsumptionOb(cost, Lang.get(label), style), place, label);
    }
}
