import { BitmapLabel } from '#kit/BitmapLabel';
import type { Size } from '#kit/Box';
import { Group } from '#kit/Group';
import { Label } from '#kit/Label';
import { pictures } from '#platform/pictures';

const FONT = 'brush_fnt';
/** The height at which the letters are painted. */
const PAINTED = 52;

/** A name in gold brush letters. What the content's brush font lacks is written in plain gold ones. */
export class BrushTitle extends Group {
    private readonly painted = this.addChild(new BitmapLabel(FONT));
    private readonly plain = this.addChild(new Label());
    private shownSize = PAINTED;

    constructor() {
        super();
        Object.assign(this.plain, { bold: true, color: 0xffd47a, stroke: 5, wrap: false });
        this.size = PAINTED;
        this.onDispose(pictures.useFont(FONT, () => this.choose()));
    }

    get text(): string {
        return this.painted.text;
    }

    set text(text: string) {
        this.painted.text = text;
        this.plain.text = text;
        this.choose();
    }

    get size(): number {
        return this.shownSize;
    }

    set size(size: number) {
        this.shownSize = size;
        this.painted.scaleX = this.painted.scaleY = size / PAINTED;
        this.plain.size = size * 0.86;
        this.invalidate();
    }

    /** Writes as large as there is room for, but no larger than `most`. */
    fit(room: number, most: number): void {
        const letters = [...this.text];
        const width = this.plain.visible
            ? letters.length * most * 0.86
            : letters.reduce((sum, letter) => sum + this.painted.widthOf(letter), 0) * (most / PAINTED);
        const size = width > room ? Math.floor((most * room) / width) : most;
        if (size !== this.shownSize) this.size = size;
    }

    protected override measureContent(width: number): Size {
        const size = super.measureContent(width);
        const scale = this.painted.visible ? this.shownSize / PAINTED : 1;
        return { width: size.width * scale, height: size.height * scale };
    }

    private choose(): void {
        const hasAll = [...this.text].every(letter => !letter.trim() || this.painted.widthOf(letter) > 0);
        this.painted.visible = hasAll;
        this.plain.visible = !hasAll;
    }
}
