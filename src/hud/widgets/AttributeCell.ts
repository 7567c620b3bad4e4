import { Group } from '#kit/Group';
import { AttrComponent } from '#ui/attributes/AttrComponent';

const [SIZE, WIDTH, STYLE] = [16, 500, 32];

/** One attribute in a line. */
export class AttributeCell extends Group {
    private shown: { type: string; value: string | number } | null = null;
    private text: AttrComponent | null = null;

    constructor() {
        super();
        this.height = 38;
        this.touchEnabled = this.touchChildren = false;
    }

    get data(): { type: string; value: string | number } | null {
        return this.shown;
    }

    set data(data: { type: string; value: string | number } | null) {
        this.shown = data;
        this.text?.dispose();
        this.text = null;
        if (!data) return;
        this.text = this.addChild(Object.assign(new AttrComponent(SIZE, WIDTH, 0, 0, STYLE), { x: 8, y: 8 }));
        this.text.setInfo(`${data.type}${data.value}`);
    }
}
