/*
 * Writes how many of a prize are left, in a colour that tells whether there are any.
 */
import { getCol } from '#core/text/getCol';
import { skinned } from '#kit/skins/skinned';
import { LimitedPrize } from './LimitedPrize';

const [NONE, SOME] = [49, 50];

/** A prize, and how many of it are left. */
export class ActivityXunBao8888Render extends skinned(LimitedPrize, 'ActivityXunBao8888RenderSkin') {
    protected override readonly frame = 'common_grid_3';

    protected override showLeft(left: number, count: number): void {
        // LimitedPrize holds left at 0 or above, so 0/3 gets NONE and 2/3 gets SOME.
        this.txt_left.runs = [{ text: `${left}/${count}`, color: getCol(left ? SOME : NONE) }];
    }
}
