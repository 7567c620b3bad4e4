import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import type { GridData } from '#core/grids/GridData';
import { Lang } from '#core/Lang';
import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { BagEquipRender } from '#ui/slots/BagEquipRender';
import { claimGoal } from '../goals/goalStatus';

/** A day of a fund, as the model lists them. */
interface ListedDay {
    cfg: Row<'activitytouzi'>;
    goalCfg: Row<'activitygoals'>;
    actid: number;
}

/** Whether a day is locked or not bought (0), can be claimed (1) or was (2). */
export function listedState({ cfg, actid }: ListedDay): number {
    const group = gd.activity.checkIsTouZi(actid) ? (cm.activitys[actid]?.group ?? 0) : 0;
    return gd.activity.getTzNewRewardStateByIdx(group, actid, cfg.day - 1);
}

/** A thing of a day that is locked. */
class TouziNewBagItem extends skinned(ItemRendererBase<GridData>, 'ActTzItemRenderSkin') {
    protected override toInitDataBase(): void {
        this.item.data = this.data;
    }
}

/** A day of a fund as a row. */
export class TouziNewItem extends skinned(ItemRendererBase<ListedDay>, 'ActTzRenderSkin') {
    protected override toInitUIInfo(): void {
        this.btn_lq.onTap(() => this.data && claimGoal(this.data.goalCfg));
    }

    protected override toInitDataBase(): void {
        if (!this.data) return;
        const { cfg } = this.data;
        const state = listedState(this.data);
        this.txt_info.text = cfg.rewardDesc || Lang.get('第{0}天可领取', cfg.day);
        this.list_item.itemRenderer = state ? BagEquipRender : TouziNewBagItem;
        this.list_item.items = BoxUtil.getItemOrBox(cfg.reward);
        this.btn_lq.visible = state !== 2;
        this.btn_lq.enabled = state === 1;
        this.updateHint(this.btn_lq, state === 1);
        this.img_ylq.visible = state === 2;
    }
}
