import type { ItemGridData } from '#core/grids/ItemGridData';
import { skinned } from '#kit/skins/skinned';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { ItemRendererBase } from '#ui/ItemRendererBase';

/** A thing of a pass. */
interface PassThing {
    item: ItemGridData;
    /** The reward that it belongs to. */
    id: number;
    /** 0: locked, 1: claimable, 2: claimed. */
    state: number;
}

/** A reward of a pass; a tap claims it once it is due. */
export class JiangHuItemCell extends skinned(ItemRendererBase<PassThing>, 'JiangHuItemCellSKin') {
    protected override toInitUIInfo(): void {
        this.gp_red.onTap(() => this.data && ActivityModel.ins().send266(this.data.id));
    }

    protected override toInitDataBase(): void {
        const { item, state } = this.data ?? {};
        this.item.data = item ?? null;
        this.lock.visible = state === 0;
        this.gp_red.visible = state === 1;
        this.img_ylq.visible = state === 2;
        if (state === 1) this.item.addReceiveEff();
        else this.item.clearReceiveEff();
    }
}
