/*
 * Draws one carriage with its effect, its reward and the number that the player holds, and sends
 * the request to exchange it. Whether exchanges are left is worked out by `hasExchanges`, which
 * the panel uses too, from the counts last stored in the activity data.
 */
import { cm } from '#core/cm';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import { readCost } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { UISceneEffectAnimation } from '#ui/previews/UISceneEffectAnimation';
import { tipOn } from '#ui/tips/hoverTips';
import { showItemTip } from '#ui/tips/itemTips';

/** Whether the player may exchange another one today. */
export function hasExchanges(): boolean {
    const { maxDuiHuanCount, curDuiHuanCount } = gd.activity.carTagExchangeInfo ?? {};
    // A limit of 0 means no limit. Before the counts have arrived both fall back to 0, and 0 > 0
    // makes this false, so nothing is offered too early.
    return maxDuiHuanCount === 0 || (maxDuiHuanCount ?? 0) > (curDuiHuanCount ?? 0);
}

/** A carriage and what is given for it. */
export class HaocheduihuanRender extends skinned(ItemRendererBase<Row<'haocheduihuan'>>, 'HaocheduihuanRenderSkin') {
    private readonly effect = new UISceneEffectAnimation();

    protected override toInitUIInfo(): void {
        // The row is read at the tap, not when the handler is set, so a cell that has been given
        // another row sends the right id.
        this.btn_huihsou.onTap(() => this.data && ActivityModel.ins().send274(this.data.id));
        tipOn(this.grp_eff, ({ x, y }) => {
            if (this.data) showItemTip(GridFactory.createItemGridVo(this.data.itemid, null, 1), x, y);
        });
    }

    protected override toInitDataBase(): void {
        if (!this.data) return;
        const { itemid, reward, effects } = this.data;
        const [gain] = readCost(reward);
        this.txt_name.text = cm.item[itemid]?.[ITEM.name] ?? '';
        this.txt_cost.text = gain ? `${cm.item[gain.id]?.[ITEM.name] ?? ''} ${gain.count}` : '';
        this.effect.init(this.grp_eff, effects);
        Object.assign(this.effect, { x: 30, y: 30 });
        this.item.data = GridFactory.createItemGridVo(itemid, null, gd.bag.getCount(itemid));
        // The hint needs both a carriage in the bag and an exchange left today.
        this.updateHint(this.btn_huihsou, gd.bag.getCount(itemid) > 0 && hasExchanges());
    }

    /**
     * The effect belongs to this cell and is created with it, so it must be released with it.
     */
    protected override destroy(): void {
        this.effect.dispose();
    }
}
