import { Graphics, Texture } from '../display';
import { pictures } from '../pictures';
import { font } from './font';
import { glyphs } from './glyphs';
import type { TextLayout, TextLine } from './TextLayout';
import type { TextRun } from './TextRun';

/** Texts with more characters than this are drawn by themselves; shorter ones share one call with their neighbours. */
const LONG = 300;

const views = new Set<WeakRef<TextView>>();
let swept = 1000;

/** Draws a laid out text: any number of runs, lines and pictures in one display object. */
export class TextView extends Graphics {
    /** Called when the typeface has changed: the text needs a new layout. */
    outdated: () => void = () => {};
    private layout: TextLayout | null = null;
    private pictureHolds: (() => void)[] = [];

    constructor() {
        super({ roundPixels: true, eventMode: 'none' });
        const self = new WeakRef(this);
        views.add(self);
        this.once('destroyed', () => {
            views.delete(self);
            this.releasePictures();
        });
        if (views.size > swept) sweep();
    }

    show(layout: TextLayout): void {
        this.layout = layout;
        this.releasePictures();
        for (const source of new Set(layout.runs.map(run => run.picture ?? '')))
            if (source) this.pictureHolds.push(pictures.use(source, texture => texture && this.redraw()));
        this.redraw();
    }

    redraw(): void {
        const { layout, context } = this;
        if (!layout) return;
        context.clear();
        context.batchMode = layout.characters.length > LONG ? 'no-batch' : 'batch';
        for (const line of layout.lines) {
            let { x, start } = line;
            while (start < line.end) {
                const run = layout.runs[start];
                let end = start + 1;
                while (end < line.end && layout.runs[end] === run) end++;
                if (run) x = this.drawRun(layout, line, run, start, end, x);
                start = end;
            }
        }
    }

    /** Always with its drawing, which nobody else uses. */
    override destroy(): void {
        super.destroy();
    }

    /** Draws the characters of one run in one line; answers where the next one starts. */
    private drawRun(
        layout: TextLayout,
        line: TextLine,
        run: TextRun,
        start: number,
        end: number,
        left: number,
    ): number {
        const { context } = this;
        const { size = layout.look.size, color = layout.look.color, bold = layout.look.bold } = run;
        const characters = glyphs.font(size, bold, layout.look.stroke);
        const top = line.y + line.height - size; // smaller text stands on the same ground
        let x = left;
        for (let at = start; at < end; at++) {
            const width = layout.widthOf(at);
            if (run.picture) {
                const texture = pictures.get(run.picture);
                if (texture) context.texture(texture, 0xffffff, x, top, width, size);
            } else {
                const glyph = characters.glyph(layout.characters[at] ?? '');
                if (glyph) context.texture(glyph.texture, color, x + glyph.x, top + glyph.y, glyph.width, glyph.height);
            }
            x += width;
        }
        if (run.underline) context.texture(Texture.WHITE, color, left, top + size + 1, x - left, 1);
        return x;
    }

    private releasePictures(): void {
        for (const release of this.pictureHolds) release();
        this.pictureHolds = [];
    }
}

/** Drops what was thrown away without being destroyed. */
function sweep(): void {
    for (const view of views) if (!view.deref()) views.delete(view);
    swept = Math.max(1000, 2 * views.size);
}

glyphs.onReset(() => {
    for (const view of views) view.deref()?.redraw();
});
font.onChange(() => {
    for (const view of views) view.deref()?.outdated();
});
