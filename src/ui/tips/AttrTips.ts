/*
 * Fills the four labels of a tip from an array of texts and then places it. The labels must have
 * their runs before the closing onResize, because PointTips reckons from the height the tip has by
 * then.
 */
import { Html } from '#core/Html';
import type { Label } from '#kit/Label';
import { skinned } from '#kit/skins/skinned';
import { gameArea } from '../gameArea';
import { PointTips } from './PointTips';

/** A title and three texts below it; those that are empty take no room. */
export class AttrTips extends skinned(PointTips, 'AttrTipsSkin') {
    override show(data: unknown, from?: number, x = 0, y = 0): void {
        super.show(data, from, x, y);
        // Data that is no array counts as an empty one, so all four labels and the line are
        // hidden.
        const texts: readonly unknown[] = Array.isArray(data) ? data : [];
        const labels: Label[] = [this.txt_title, this.txt_0, this.txt_1, this.txt_2];
        labels.forEach((label, at) => {
            const text = String(texts[at] ?? '');
            label.runs = Html.toEle(text);
            label.visible = text !== '';
        });
        this.line.visible = this.txt_title.visible;
        const { width, height } = gameArea();
        this.onResize(width, height);
    }
}
