import { FilterUtil } from '#core/FilterUtil';
import { Html } from '#core/Html';
import { Logic } from '#core/Logic';
import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { NpcDialogManager } from '#ui/npc/NpcDialogManager';

/** A teleport with its button; grey while the player may not go there. */
export class NpcDlvAndWgItem extends skinned(ItemRendererBase<Row<'deliver'>>, 'NpcDeliverAndWaygetSkin.list_deliver') {
    protected override toInitUIInfo(): void {
        this.btn_deliver.onTap(() => {
            const { data } = this;
            NpcDialogManager.Instance.closeTip();
            if (data) Logic.deliverToFindNpc(data.id, true);
        });
    }

    protected override toInitDataBase(): void {
        const { data } = this;
        if (!data) return;
        const isOpen = Logic.checkCondition(data.condition);
        this.btn_deliver.label = data.showName;
        this.btn_deliver.touchEnabled = isOpen;
        this.btn_deliver.filters = isOpen ? null : [FilterUtil.FILTER_GRAY];
        this.txt_desc.text = data.showText;
        this.txt_desc.color = isOpen ? Html.New101 : Html.New106;
    }
}
