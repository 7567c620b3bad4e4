import { Html } from '#core/Html';
import { Group } from '#kit/Group';
import { Image } from '#kit/Image';
import { Label } from '#kit/Label';

/** Room that the strip has at each end of the text. */
const ENDS = 56;
/** Longer texts take more lines: with its ends, one that begins beside the buttons at the left still fits on the screen. */
const LONGEST = 800;

/** How bright a colour looks, from 0 to 1. */
const brightness = (colour: number): number =>
    (0.3 * (colour >> 16) + 0.59 * ((colour >> 8) & 0xff) + 0.11 * (colour & 0xff)) / 0xff;

/** A text: bright ones on a dark strip that fades at its ends, dark ones on paper. */
export class NoticeItem extends Group {
    private readonly strip = this.addChild(new Image());
    private readonly txt = this.addChild(new Label());
    private shown = '';

    constructor() {
        super();
        Object.assign(this.strip, { left: 0, right: 0, top: 0, bottom: 0, includeInLayout: false });
        Object.assign(this.txt, { left: ENDS, right: ENDS, top: 6, bottom: 6, size: 20, maxWidth: LONGEST });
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
        const isBright = brightness(colour) > 0.4;
        this.shown = text;
        this.strip.source = isBright ? 'hud_strip' : 'row_paper';
        Object.assign(this.txt, { color: colour, stroke: isBright ? 2 : 0, bold: !isBright });
        this.txt.runs = Html.toEle(text);
    }
}
