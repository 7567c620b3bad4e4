/*
 * Turns a finished layout into quads, one for each glyph or picture found and one for each
 * underlined piece, and passes them to `show`. `write` keeps the layout and requests its pictures,
 * so `redraw` can run again from it whenever a picture arrives or the glyphs are reset. A shared
 * set of weak references lets those events reach the living views.
 */
import { Texture } from '../display';
import { pictures } from '../pictures';
import { font as typeface } from './font';
import { glyphs } from './glyphs';
import { type Quad, QuadView } from './QuadView';
import type { TextLayout } from './TextLayout';

/**
 * Weak, so that this set alone keeps no dropped view in memory.
 */
const views = new Set<WeakRef<TextView>>();
let swept = 1000;

/** Draws a laid out text: any number of runs, lines and pictures in one display object. */
export class TextView extends QuadView {
    /** Called when the typeface has changed: the text needs a new layout. */
    outdated: () => void = () => {};
    private layout: TextLayout | null = null;
    private pictureHolds: (() => void)[] = [];

    constructor() {
        super();
        const self = new WeakRef(this);
        views.add(self);
        this.once('destroyed', () => {
            views.delete(self);
            this.releasePictures();
        });
        if (views.size > swept) sweep();
    }

    write(layout: TextLayout): void {
        this.layout = layout;
        this.releasePictures();
        // `runs` repeats a run for each of its characters; the set makes it one hold per picture.
        for (const source of new Set(layout.runs.map(run => run.picture ?? '')))
            if (source) this.pictureHolds.push(pictures.use(source, texture => texture && this.redraw()));
        this.redraw();
    }

    redraw(): void {
        const { layout } = this;
        if (!layout) return;
        const { look } = layout;
        const quads: Quad[] = [];
        const underlines: Quad[] = [];
        const height = Math.max(1, 1.02 / glyphs.resolution); // no more than a pixel may be rounded to none
        for (const line of layout.lines) {
            for (const { run, start, end, x: left, width } of layout.piecesOf(line)) {
                const { size = look.size, color = look.color, bold = look.bold, picture } = run;
                const y = line.y + line.height - size; // smaller text stands on the same ground
                const font = glyphs.font(size, bold, look.stroke);
                let x = left;
                for (let at = start; at < end; at++) {
                    if (picture) {
                        const texture = pictures.get(picture);
                        if (texture) quads.push({ texture, color: 0xffffff, x, y, width: size, height: size });
                    } else {
                        const glyph = font.glyph(layout.characters[at] ?? '');
                        if (glyph) quads.push({ ...glyph, color, x: x + glyph.x, y: y + glyph.y });
                    }
                    // Moves on even without a glyph or texture, so what follows stays where the
                    // layout put it.
                    x += layout.widthOf(at);
                }
                if (run.underline)
                    underlines.push({ texture: Texture.WHITE, color, x: left, y: y + size + 1, width, height });
            }
        }
        // Underlines come last because `pack` begins a new strip at each change of texture source
        // or colour; in between they would split the glyphs' strips.
        this.show(quads.concat(underlines));
    }

    private releasePictures(): void {
        for (const release of this.pictureHolds) release();
        this.pictureHolds = [];
    }
}

/** Drops what was thrown away without being destroyed. */
function sweep(): void {
    for (const view of views) if (!view.deref()) views.delete(view);
    // With 3000 left, the next sweep comes at 6001 entries; with 200, at 1001.
    swept = Math.max(1000, 2 * views.size);
}

glyphs.onReset(() => {
    for (const view of views) view.deref()?.redraw();
});
// Widths may differ now, so redrawing the old layout is not enough.
typeface.onChange(() => {
    for (const view of views) view.deref()?.outdated();
});
