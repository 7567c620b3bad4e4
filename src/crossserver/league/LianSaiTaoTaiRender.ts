import type { LeagueUnionBean } from '#core/contracts/messages';
import { Lang } from '#core/Lang';
import { skinned } from '#kit/skins/skinned';
import { filters } from '#platform/filters';
import { ItemRendererBase } from '#ui/ItemRendererBase';

/** What has become of a guild: it goes on among the beaten, or it is out. */
const [BEATEN, OUT] = [2, 3];

export interface Place {
    /** `null`: nobody is there yet. */
    guild: LeagueUnionBean | null;
    isRevival: boolean;
}

/** A guild's place in one of the league's brackets. */
export class LianSaiTaoTaiRender extends skinned(ItemRendererBase<Place>, 'LianSaiTaoTaiRenderSkin') {
    protected override toInitDataBase(): void {
        const { guild = null, isRevival = false } = this.data ?? {};
        const isOut = guild?.taoTaiType === OUT;
        const isGone = isOut || (guild?.taoTaiType === BEATEN && !isRevival);
        this.txt_name.text = guild ? guild.unionName : Lang.get('待定');
        this.txt_name.alpha = guild ? 1 : 0.6;
        this.img_bg.filters = isGone ? [filters.gray] : null;
        this.img_stamp.source = isGone ? `word_eliminate_${Number(isOut)}` : '';
    }
}
