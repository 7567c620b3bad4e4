import { GridFactory } from '#core/GridFactory';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';

export interface DugReward {
    itemid: number;
    count: number;
    /** Its chest is open. */
    state: boolean;
}

/** What a chest of a treasure book holds, or held. */
export class H5DugSkillRender extends skinned(ItemRendererBase<DugReward>, 'H5DugSkillRenderSkin') {
    protected override toInitDataBase(): void {
        if (!this.data) return;
        const { itemid, count, state } = this.data;
        this.item.data = GridFactory.createItemGridVo(itemid, null, count);
        this.txt_got.visible = state;
    }
}
