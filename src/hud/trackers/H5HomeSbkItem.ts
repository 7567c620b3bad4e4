import type { In } from '#core/contracts/messages';
import { Lang } from '#core/Lang';
import type { Label } from '#kit/Label';
import { ItemRenderer } from '#kit/lists/ItemRenderer';
import type { ScrollingLabel } from '#kit/ScrollingLabel';
import { skinned } from '#kit/skins/skinned';
import { placeSign } from '#ui/results/placeSign';

type SiegePlace = NonNullable<In<40006>['systemScoreInfos'][number]>;

/** What is written for a place that has no picture; 0: none has been reached. */
export const placeText = (rank: number): string => (placeSign(rank) ? '' : rank ? String(rank) : Lang.get('未上榜'));

/** Where names begin beside a place, and beside the word for none, and where they and the score end together. */
const NAME = { ranked: 34, unranked: 58, end: 181 };

/** Gives a name all the room between its place and its score. */
export function placeName(name: ScrollingLabel, rank: number, score: Label): void {
    const x = rank ? NAME.ranked : NAME.unranked;
    Object.assign(name, { x, width: NAME.end - score.textWidth - x });
}

/** A place in the siege's ranking. */
export class H5HomeSbkItem extends skinned(ItemRenderer<SiegePlace>, 'H5HomeSbkItemSkin') {
    protected override dataChanged(): void {
        const { rank = 0, roleName = '', score = 0 } = this.data ?? {};
        this.img_rank.source = placeSign(rank);
        this.txt_rank.text = placeText(rank);
        this.txt_name.text = roleName;
        this.txt_score.text = score;
        placeName(this.txt_name, rank, this.txt_score);
    }
}
