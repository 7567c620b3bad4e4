/*
 * Draws one floor of the fund: its name, its rewards and the button that fits its state. The state
 * is not part of the row; it is looked up in gd.activity by the row's id at each draw.
 */
import { BoxUtil } from '#core/BoxUtil';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { ItemRendererBase } from '#ui/ItemRendererBase';

const STATE = { off: 0, open: 1, ready: 2, taken: 3 } as const;

/** What the fund pays for a floor. */
export class TongTianFundItem extends skinned(ItemRendererBase<Row<'tongtianjijin'>>, 'TongTianFundItemSkin') {
    protected override toInitUIInfo(): void {
        this.btn_qw.onTap(() => void uim.show(UIType.TongTianLuPop));
        // The row is read at the tap and not when the handler is set, so a renderer that has been
        // given another row claims for the one it shows now.
        this.btn_finish.onTap(() => this.data && ActivityModel.ins().send270(this.data.activity, this.data.id));
    }

    protected override toInitDataBase(): void {
        const { data } = this;
        if (!data) return;
        this.txt_name.text = data.name;
        this.list_reward.items = BoxUtil.getItemOrBox(data.reward);
        // A floor without a known state counts as off. The four tests below exclude one another,
        // so no two buttons show together.
        const state = gd.activity.tongTianFundStateDic[data.id] ?? STATE.off;
        this.btn_wjh.visible = state === STATE.off;
        this.btn_qw.visible = state === STATE.open;
        this.btn_finish.visible = state === STATE.ready;
        this.btn_hasGet.visible = state === STATE.taken;
        this.updateHint(this.btn_finish, state === STATE.ready);
    }
}
