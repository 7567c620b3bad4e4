import { Html } from '#core/Html';
import { Group } from '#kit/Group';
import { Image } from '#kit/Image';
import { Label } from '#kit/Label';

/** Room that the strip behind the text has at each end, where it fades. */
const ENDS = 56;

/** A line of text on a strip that fades at both ends. */
export class NoticeItem extends Group {
    protected readonly strip = this.addChild(new Image('hud_strip'));
    protected readonly txt = this.addChild(new Label());
    private shown = '';

    constructor() {
        super();
        Object.assign(this.strip, { left: 0, right: 0, top: 0, bottom: 0 });
        Object.assign(this.txt, { left: ENDS, right: ENDS, top: 5, bottom: 5, size: 20, stroke: 3, wrap: false });
    }

    get text(): string {
        return this.shown;
    }

    get size(): number {
        return this.txt.size;
    }

    set size(size: number) {
        this.txt.size = size;
    }

    /** `text`: rich text. `colour`: of all that has none of its own. */
    write(text: string, colour = 0xffffff): void {
        this.shown = text;
        this.txt.color = colour;
        this.txt.runs = Html.toEle(text);
    }
}
