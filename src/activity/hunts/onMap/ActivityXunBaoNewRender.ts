/*
 * Shows how many of a prize are left, and changes to a sign of its own when they run out.
 */
import { getCol } from '#core/text/getCol';
import { skinned } from '#kit/skins/skinned';
import { LimitedPrize } from './LimitedPrize';

const SOME = 50;

/** A prize, and how many of it are left, if any. */
export class ActivityXunBaoNewRender extends skinned(LimitedPrize, 'ActivityXunBaoNewRenderSkin') {
    protected override readonly frame = 'common_grid_1';

    protected override showLeft(left: number, count: number): void {
        this.txt_left.runs = [{ text: `${left}/${count}`, color: getCol(SOME) }];
        this.txt_left.visible = left > 0;
        // As left can't be negative, one of the two is shown at a time.
        this.txt_over.visible = left === 0;
    }
}
