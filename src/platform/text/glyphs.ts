import { Rectangle, Texture } from '../display';
import { frame } from '../frame';
import { stage } from '../stage';
import { font } from './font';
import { PageSource } from './PageSource';

/** A character as it is drawn, in units; `x` and `y` from the start of the character and the top of its line. */
interface Glyph {
    texture: Texture;
    x: number;
    y: number;
    width: number;
    height: number;
}

const PAGE = 1024;
/** More pages than this are cleared when the scene changes, twice as many at once. */
const MANY_PAGES = 8;
/** Parts of the size: where a line's characters stand, and how far they reach below. */
const BASELINE = 0.88;
const DEPTH = 0.3;

/** A picture that characters of all sizes share, filled row by row. */
class Page {
    x = 0;
    y = 0;
    rowHeight = 0;
    readonly pen: CanvasRenderingContext2D | null;
    readonly source: PageSource;

    constructor() {
        const canvas = document.createElement('canvas');
        canvas.width = canvas.height = PAGE;
        this.pen = canvas.getContext('2d');
        this.source = new PageSource({
            resource: canvas,
            alphaMode: 'premultiply-alpha-on-upload',
            autoGenerateMipmaps: false,
        });
    }

    /** Finds room, or answers false. */
    makeRoom(width: number, height: number): boolean {
        if (this.x + width > PAGE) {
            this.x = 0;
            this.y += this.rowHeight;
            this.rowHeight = 0;
        }
        if (this.y + height > PAGE) return false;
        this.rowHeight = Math.max(this.rowHeight, height);
        return true;
    }
}

/** The characters of one size, weight and stroke; each is drawn when it is first needed. */
class GlyphFont {
    private glyphs: Record<string, Glyph | null> = {};

    constructor(
        private readonly size: number,
        private readonly bold: boolean,
        private readonly stroke: number,
    ) {}

    /** `null`: there is nothing to see, as with a space, or with a character that the font is still loading. */
    glyph(character: string): Glyph | null {
        let glyph = this.glyphs[character];
        if (glyph === undefined) {
            glyph = character.trim() && font.has(character) ? this.draw(character) : null;
            this.glyphs[character] = glyph;
        }
        return glyph;
    }

    clear(): void {
        this.glyphs = {};
    }

    /** White with a black line around it: a tint gives the colour and leaves the line black. */
    private draw(character: string): Glyph | null {
        const { size, stroke } = this;
        const scale = glyphs.resolution;
        const edge = Math.ceil((stroke / 2 + 1) * scale);
        const baseline = Math.round(size * BASELINE * scale) + edge;
        const width = Math.ceil(font.advance(character, this.bold) * size * scale) + 2 * edge;
        const height = baseline + Math.ceil(size * DEPTH * scale) + edge;
        const page = glyphs.page(width, height);
        const { pen, x, y } = page;
        if (!pen) return null;
        pen.font = font.css(size * scale, this.bold);
        pen.lineJoin = 'round';
        pen.lineWidth = stroke * scale;
        pen.strokeStyle = '#000';
        pen.fillStyle = '#fff';
        if (stroke) pen.strokeText(character, x + edge, y + baseline);
        pen.fillText(character, x + edge, y + baseline);
        page.x += width;
        page.source.change(y, y + height);
        return {
            texture: new Texture({ source: page.source, frame: new Rectangle(x, y, width, height) }),
            x: -edge / scale,
            y: -edge / scale,
            width: width / scale,
            height: height / scale,
        };
    }
}

/** All characters on the screen: shared pages, uploaded once a frame. */
class Glyphs {
    /** Pixels for one unit. */
    resolution = 1;
    private readonly fonts = new Map<string, GlyphFont>();
    private readonly pages: Page[] = [];
    private readonly listeners = new Set<() => void>();

    /** Called when all texts have to be drawn again. */
    onReset(listener: () => void): void {
        this.listeners.add(listener);
    }

    font(size: number, bold = false, stroke = 0): GlyphFont {
        const key = `${size} ${bold} ${stroke}`;
        let found = this.fonts.get(key);
        if (!found) {
            found = new GlyphFont(size, bold, stroke);
            this.fonts.set(key, found);
        }
        return found;
    }

    /** For a change of scene, when nobody minds a short wait: starts afresh if there are too many characters. */
    tidy(): void {
        if (this.pages.length > MANY_PAGES) this.reset();
    }

    /** Forgets all characters; every text is drawn again. */
    reset(): void {
        for (const each of this.fonts.values()) each.clear();
        for (const page of this.pages.splice(0)) page.source.destroy();
        for (const listener of this.listeners) listener();
    }

    /** For a font: a page with room for one more character at its `x` and `y`. */
    page(width: number, height: number): Page {
        const last = this.pages[this.pages.length - 1];
        if (last?.makeRoom(width, height)) return last;
        const page = new Page();
        this.pages.push(page);
        page.makeRoom(width, height);
        return page;
    }

    /** For the frame: after the layout, before the picture. */
    upload(): void {
        const resolution = stage.renderer?.resolution ?? 1;
        if (resolution !== this.resolution) {
            this.resolution = resolution;
            this.reset();
        }
        if (this.pages.length > 2 * MANY_PAGES) this.reset();
        for (const page of this.pages) page.source.flush();
    }
}

export const glyphs = new Glyphs();
font.onChange(() => glyphs.reset());
frame.add('glyphs', () => glyphs.upload());
