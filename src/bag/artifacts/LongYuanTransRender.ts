import type { Row } from '#core/tables/Row';
import { Button } from '#kit/Button';
import { ItemRenderer } from '#kit/lists/ItemRenderer';

const SIZE = { width: 300, height: 44 };

/** One of the places that a teleport stone leads to. */
export class LongYuanTransRender extends ItemRenderer<Row<'deliver'>> {
    private readonly button = this.addChild(Object.assign(new Button('btn_bronze_s'), SIZE));

    constructor() {
        super();
        Object.assign(this, SIZE);
        Object.assign(this.button.caption, { size: 18, color: 0xfff3c4, stroke: 2 });
    }

    protected override dataChanged(): void {
        this.button.label = this.data?.showName ?? '';
    }
}
