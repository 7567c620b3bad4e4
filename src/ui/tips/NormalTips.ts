import { Html } from '#core/Html';
import { skinned } from '#kit/skins/skinned';
import { gameArea } from '../gameArea';
import { PointTips } from './PointTips';

/** Texts don't get narrower than this, whatever the caller wants. */
const LEAST = 300;

/** A text that explains something. */
export class NormalTips extends skinned(PointTips, 'NormalTipsSkin') {
    override show(data: unknown, from?: number, x = 0, y = 0): void {
        super.show(data, from, x, y);
        this.txt_info.maxWidth = Math.max(LEAST, this.fromOuntSideWidth);
        this.txt_info.runs = Html.toEle(String(data ?? ''));
        const { width, height } = gameArea();
        this.onResize(width, height);
    }
}
