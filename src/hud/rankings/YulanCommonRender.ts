import { BoxUtil } from '#core/BoxUtil';
import { Lang } from '#core/Lang';
import { ItemRenderer } from '#kit/lists/ItemRenderer';
import { skinned } from '#kit/skins/skinned';
import { medalOf } from './medalOf';
import type { Prize } from './previews';

/** What has to be reached, and what it brings. */
export class YulanCommonRender extends skinned(ItemRenderer<Prize>, 'YulanCommonRenderSkin') {
    protected override dataChanged(): void {
        const { text, place = 0, reward = '' } = this.data ?? {};
        this.img_rank.source = medalOf(place);
        this.txt_desc.text = text ? Lang.get(text) : medalOf(place) ? '' : place;
        this.list_reward.items = reward ? BoxUtil.getItemOrBox(reward) : [];
    }
}
