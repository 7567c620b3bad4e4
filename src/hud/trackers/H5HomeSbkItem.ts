import type { In } from '#core/contracts/messages';
import { Lang } from '#core/Lang';
import { ItemRenderer } from '#kit/lists/ItemRenderer';
import { skinned } from '#kit/skins/skinned';
import { placeSign } from '#ui/results/placeSign';

type SiegePlace = NonNullable<In<40006>['systemScoreInfos'][number]>;

/** What is written for a place that has no picture; 0: none has been reached. */
export const placeText = (rank: number): string => (placeSign(rank) ? '' : rank ? String(rank) : Lang.get('未上榜'));

/** A place in the siege's ranking. */
export class H5HomeSbkItem extends skinned(ItemRenderer<SiegePlace>, 'H5HomeSbkItemSkin') {
    protected override dataChanged(): void {
        const { rank = 0, roleName = '', score = 0 } = this.data ?? {};
        this.img_rank.source = placeSign(rank);
        this.txt_rank.text = placeText(rank);
        this.txt_name.text = roleName;
        this.txt_score.text = score;
    }
}
