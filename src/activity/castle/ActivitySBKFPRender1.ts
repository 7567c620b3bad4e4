import { cm } from '#core/cm';
import { GridFactory } from '#core/GridFactory';
import { Lang } from '#core/Lang';
import { TextStyle } from '#core/registries/TextStyle';
import { ITEM } from '#core/tables/item';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import type { Spoil } from './spoils';

const [FREE, GIVEN] = [TextStyle.bad, TextStyle.good];

/** Something that the winners of a castle share out, and whether somebody has it. */
export class ActivitySBKFPRender1 extends skinned(ItemRendererBase<Spoil>, 'ActivitySBKFPRenderSkin1') {
    protected override toInitUIInfo(): void {
        this.item.keepTaps();
    }

    protected override toInitDataBase(): void {
        if (!this.data) return;
        const { itemId, count, state } = this.data;
        this.item.data = GridFactory.createItemGridVo(itemId, null, count);
        this.txt_name.text = cm.item[itemId]?.[ITEM.name] ?? '';
        this.txt_state.style = state ? GIVEN : FREE;
        this.txt_state.text = Lang.get(state ? '已分配' : '暂未分配');
    }
}
