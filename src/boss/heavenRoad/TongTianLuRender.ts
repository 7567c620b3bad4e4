/*
 * Draws one row of road rewards, for a single floor or a daily group, and lets the player claim
 * the daily one. isDay decides which labels can show and which progress counts: cfgId for floors,
 * yestConfigId for days.
 */
import { BoxUtil } from '#core/BoxUtil';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { skinned } from '#kit/skins/skinned';
import { TongtianroadModel } from '#net/messages/groups/TongtianroadModel';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { type DailyGroup, floorNumber } from './floors';

export interface FloorReward extends DailyGroup {
    /** 1: paid each day to whoever stands between the first floor and the last one. */
    isDay: 0 | 1;
}

/** What a floor, or a group of them, is worth. */
export class TongTianLuRender extends skinned(ItemRendererBase<FloorReward>, 'TongTianLuRenderSkin') {
    protected override toInitUIInfo(): void {
        this.btn_lq.onTap(() => this.claim());
    }

    protected override toInitDataBase(): void {
        if (!this.data) return;
        const { isDay, cfg, top } = this.data;
        const { cfgId, yestConfigId, receive } = gd.tongtianroad;
        // Both ends belong to the group. For 100006 to 100010, a yestConfigId of 100008 makes it
        // the player's own, 100011 shows label_1 and 100005 shows label_3.
        const isOwn = isDay === 1 && cfg.id <= yestConfigId && yestConfigId <= top;
        this.label_ceng.visible = !isDay;
        this.grp_days.visible = isDay === 1;
        this.label_ceng.text = Lang.get('第{0}层', cfg.num);
        this.label_ceng0.text = cfg.num;
        this.label_ceng1.text = floorNumber(top);
        this.list_item.items = BoxUtil.getItemOrBox(isDay ? cfg.dayRewards : cfg.rewards);
        this.label_0.visible = !isDay && cfg.id <= cfgId;
        this.label_1.visible = isDay === 1 && yestConfigId > top;
        this.label_2.visible = isOwn && receive !== 0;
        this.label_3.visible = cfg.id > (isDay ? yestConfigId : cfgId);
        this.btn_lq.visible = isOwn && !receive;
    }

    private claim(): void {
        TongtianroadModel.ins().send3();
        // The row shows the claim at once; toInitDataBase sets both again from receive when it
        // next runs.
        this.btn_lq.visible = false;
        this.label_2.visible = true;
    }
}
