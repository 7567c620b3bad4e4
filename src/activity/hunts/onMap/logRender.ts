/*
 * Shows one find as styled text and makes its cell as high as the wrapped lines need.
 */
import type { RecordMsg } from '#core/contracts/types';
import { Html } from '#core/Html';
import { Label } from '#kit/Label';
import { ItemRenderer } from '#kit/lists/ItemRenderer';

const [WIDTH, LEAST] = [400, 20];

/** What somebody has found. */
export class logRender extends ItemRenderer<RecordMsg> {
    private readonly text = Object.assign(new Label(), { width: WIDTH, wrap: true, size: 18 });

    override createChildren(): void {
        super.createChildren();
        this.addChild(this.text);
    }

    protected override dataChanged(): void {
        this.text.runs = Html.toEle(this.data?.desc ?? '');
        // The height is taken after the runs are set, since it depends on them. No data gives
        // empty text and the least height, 20.
        this.height = Math.max(LEAST, this.text.textHeight);
    }
}
