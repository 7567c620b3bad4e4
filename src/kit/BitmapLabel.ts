/*
 * Turns a string into a row of textured quads, one for each character that has a picture. Setting
 * a font or a prefix asks for the pictures; when they arrive, the character table starts anew and
 * the layout is asked for again. Measuring and arranging then look up characters through the same
 * `find`, so the room taken and the places drawn agree.
 */
import type { Texture } from '#platform/display';
import { log } from '#platform/log';
import { pictures } from '#platform/pictures';
import { type Quad, QuadView } from '#platform/text/QuadView';
import type { Size } from './Box';
import { Control } from './Control';

interface DrawnCharacter {
    /**
     * Without a texture nothing is drawn, but the advance still counts.
     */
    texture: Texture | undefined;
    x: number;
    y: number;
    advance: number;
}

/** Characters whose pictures are named otherwise. */
const PICTURE_NAMES: Record<string, string> = { '.': 'd', ':': 'm' };

/** Text of painted characters: from a bitmap font (`font`), or from pictures, one for each character (`prefix`). */
export class BitmapLabel extends Control {
    declare readonly view: QuadView;
    private shownFont = '';
    private shownPrefix = '';
    private content = '';
    private spacing = 0;
    /**
     * No entry means not looked up yet; `null` means looked up and not found.
     */
    private characters: Record<string, DrawnCharacter | null> = {};
    /**
     * Stays 0 until a font or the prefix's "0" has come; `find` takes that as not loaded.
     */
    private lineHeight = 0;
    /**
     * One hold serves both font and prefix: setting either lets go of what the other took.
     */
    private release: (() => void) | null = null;

    constructor(font = '', text: string | number = '') {
        super(new QuadView());
        // Reads `release` only at the end, so it gives back whatever is held by then.
        this.onDispose(() => this.release?.());
        this.font = font;
        this.text = text;
    }

    get text(): string {
        return this.content;
    }

    set text(value: string | number) {
        const text = String(value);
        if (text === this.content) return;
        this.content = text;
        this.invalidate();
    }

    /** The font's resource name, such as "plate_fnt". */
    get font(): string {
        return this.shownFont;
    }

    set font(name: string) {
        if (name === this.shownFont) return;
        this.shownFont = name;
        this.take(() =>
            pictures.useFont(name, font => {
                this.characters = {};
                for (const [character, { texture, xOffset: x, yOffset: y, xAdvance: advance }] of Object.entries(
                    font?.chars ?? {},
                ))
                    this.characters[character] = { texture, x, y, advance };
                this.lineHeight = font?.lineHeight ?? 0;
                this.invalidate();
            }),
        );
    }

    /** What the names of the characters' pictures start with, such as "home_up_json.num_". */
    get prefix(): string {
        return this.shownPrefix;
    }

    set prefix(prefix: string) {
        if (prefix === this.shownPrefix) return;
        this.shownPrefix = prefix;
        this.take(() =>
            pictures.use(`${prefix}0`, texture => {
                this.characters = {};
                this.lineHeight = texture?.height ?? 0;
                this.invalidate();
            }),
        );
    }

    /** Room between two characters; less than 0 lets them overlap. */
    get letterSpacing(): number {
        return this.spacing;
    }

    set letterSpacing(spacing: number) {
        this.spacing = spacing;
        this.invalidate();
    }

    get tint(): number {
        return Number(this.view.tint);
    }

    set tint(tint: number) {
        this.view.tint = tint;
    }

    /** Width of a character; 0 if there is no picture of it. */
    widthOf(character: string): number {
        return this.find(character)?.advance ?? 0;
    }

    protected override measureContent(): Size {
        const lines = this.content.split('\n');
        const widths = lines.map(line => {
            // Starts one gap short, as each character adds one: three of width 20 with spacing 2
            // give -2 + 3 * 22 = 64.
            let width = -this.spacing;
            for (const character of line) width += this.widthOf(character) + this.spacing;
            return width;
        });
        // An empty line comes out as minus the spacing, hence the 0. Empty text still counts as
        // one line high.
        return { width: Math.max(0, ...widths), height: this.lineHeight * lines.length };
    }

    protected override arrangeContent(width: number, height: number): void {
        super.arrangeContent(width, height);
        const quads: Quad[] = [];
        let [left, top] = [0, 0];
        for (const character of this.content) {
            if (character === '\n') {
                left = 0;
                top += this.lineHeight;
                continue;
            }
            const drawn = this.find(character);
            if (drawn?.texture) {
                const { texture, x, y } = drawn;
                const { width, height } = texture;
                quads.push({ texture, color: 0xffffff, x: left + x, y: top + y, width, height });
            }
            // A missing character still adds the spacing, just as in `measureContent`.
            left += (drawn?.advance ?? 0) + this.spacing;
        }
        this.view.show(quads);
    }

    private find(character: string): DrawnCharacter | null {
        let drawn = this.characters[character];
        if (drawn === undefined) {
            drawn = this.shownPrefix && this.lineHeight ? this.pictureOf(character) : null;
            // Blanks may lack a picture without a log entry, and nothing is logged before loading.
            if (!drawn && this.lineHeight && character.trim())
                log.once(`glyph ${this.shownFont}${this.shownPrefix}${character}`);
            // A miss is kept only once loaded; kept earlier, it could outlast the wait for the
            // pictures.
            if (this.lineHeight) this.characters[character] = drawn;
        }
        return drawn;
    }

    private pictureOf(character: string): DrawnCharacter | null {
        const name = PICTURE_NAMES[character] ?? character;
        // For "." it tries the prefix with "d" first, then with "." itself.
        const texture = pictures.get(this.shownPrefix + name) ?? pictures.get(this.shownPrefix + character);
        return texture && { texture, x: 0, y: 0, advance: texture.width };
    }

    /** Holds the new pictures before it lets go of the old ones. */
    private take(use: () => () => void): void {
        const { release } = this;
        this.release = use();
        release?.();
    }
}
