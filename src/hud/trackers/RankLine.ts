import { ItemRenderer } from '#kit/lists/ItemRenderer';
import { skinned } from '#kit/skins/skinned';
import { placeSign } from '#ui/results/placeSign';
import { placeName, placeText } from './H5HomeSbkItem';

/** A place in the ranking of an event; 0: none has been reached. */
export interface RankedLine {
    rank: number;
    name: string;
    score: string | number;
}

/** A place in a tracker's ranking. */
export class RankLine extends skinned(ItemRenderer<RankedLine>, 'H5HomeSbkItemSkin') {
    protected override dataChanged(): void {
        const { rank = 0, name = '', score = '' } = this.data ?? {};
        this.img_rank.source = placeSign(rank);
        this.txt_rank.text = placeText(rank);
        this.txt_name.text = name;
        this.txt_score.text = score;
        placeName(this.txt_name, rank, this.txt_score);
    }
}
