import { BitmapFont, Cache } from 'pixi.js';
import { clock, type Timer } from './clock';
import { Rectangle, Texture } from './display';
import { loader, type ResourceEntry, type ResourceKeeper } from './loader';
import { log } from './log';
import { PictureSource } from './PictureSource';
import { stage } from './stage';

export interface FrameBox {
    x: number;
    y: number;
    w: number;
    h: number;
    /** Nine-slice edges: left, top, right, bottom. */
    grid?: Edges;
}
export type Edges = [left: number, top: number, right: number, bottom: number];

/** A sheet's file: one picture cut into named frames. `image` lies beside the file. */
export interface SheetFile {
    image: string;
    frames: Record<string, FrameBox>;
}

/** A bitmap font's file: one picture of glyphs, each with its offset and advance. */
export interface FontFile {
    image: string;
    lineHeight: number;
    glyphs: Record<string, { x: number; y: number; w: number; h: number; ox: number; oy: number; adv: number }>;
}

type Done = (texture: Texture | null) => void;

/** One picture file, in memory while somebody holds it and, if there is room, for longer. */
class Picture {
    texture: Texture | null = null;
    readonly frames = new Map<string, Texture>();
    /** Called when it is here, or can't be had. */
    readonly waiting = new Set<() => void>();
    /** Those that were told that it can't be had, and still hold it: called if it comes after all. */
    readonly hoping = new Set<() => void>();
    users = 0;
    /** Loaded by name or group: stays until `removeRes`. */
    kept = false;
    used = 0;
    loading: Promise<boolean> | null = null;
    failedAt = Number.NEGATIVE_INFINITY;
    /** How often in a row. */
    failures = 0;
    /** Until it is asked for again. */
    pause: Timer | null = null;

    constructor(readonly address: string) {}

    get bytes(): number {
        return this.texture ? this.texture.source.pixelWidth * this.texture.source.pixelHeight * 4 : 0;
    }
}

interface Sheet {
    picture: Picture;
    boxes: Record<string, FrameBox>;
}

/** A frame of a sheet, or a whole picture. */
interface Place {
    picture: Picture;
    name: string;
    box: FrameBox | null;
}

const MEGABYTE = 1 << 20;
/** A picture that failed is asked for again after this time at the earliest. */
const TRY_AGAIN = 30_000;
/** So many failures in a row mean that there is none: it is no longer asked for by itself. */
const HOPELESS = 4;

/**
 * All pictures by source: a frame's name, "sheet_json.frame", a path or a full address.
 * A picture that nobody holds stays while there is room; the one used least recently goes first.
 */
class Pictures implements ResourceKeeper {
    /** Most bytes of texture memory; pictures that are held or loaded by name may exceed it. */
    limit = memoryLimit();
    bytes = 0;
    /** The pictures of late sheets wait for `loadLate`. */
    holdsBack = false;
    private readonly late = new Set<Picture>();
    private readonly files = new Map<string, Picture>();
    private readonly sheets = new Map<string, Sheet>();
    private readonly frameSheets = new Map<string, Sheet>();
    private readonly loadingSheets = new Map<string, Promise<Sheet | null>>();
    /** Sheet -> when its file could not be had. */
    private readonly failedSheets = new Map<string, number>();
    private readonly fonts = new Map<string, { picture: Picture; file: FontFile }>();

    /** The picture if it is loaded. */
    get(source: string): Texture | null {
        const place = this.find(source);
        return place ? this.texture(place) : null;
    }

    /** Nine-slice edges of a frame whose sheet is known. */
    grid(source: string): Edges | null {
        return this.find(source)?.box?.grid ?? null;
    }

    /**
     * Loads the picture if need be, calls `done` (at once when it is there; `null` when it can't be had)
     * and holds it until the returned function is called. A picture that failed and comes later, as when the network
     * is back, is handed to `done` then.
     */
    use(source: string, done: Done): () => void {
        const place = this.find(source);
        if (place) return this.hold(place.picture, () => done(this.texture(place)));
        let letGo: (() => void) | null = null;
        let over = false;
        const sheet = this.sheetOf(source);
        const failedAt = this.failedSheets.get(sheet ?? '') ?? Number.NEGATIVE_INFINITY;
        if (!sheet || clock.now - failedAt < TRY_AGAIN) {
            if (source) log.once(`picture ${source}`, `Unknown picture ${source}`);
            done(null);
            return () => {};
        }
        this.loadSheet(sheet).then(() => {
            if (over) return;
            const found = this.find(source);
            if (found) letGo = this.hold(found.picture, () => done(this.texture(found)));
            else {
                log.once(`picture ${source}`, `Unknown picture ${source}`);
                done(null);
            }
        });
        return () => {
            over = true;
            letGo?.();
        };
    }

    /** Adds a sheet made at run time; `image` is the picture's path or address. */
    addSheet(name: string, image: string, frames: Record<string, FrameBox>): void {
        const sheet: Sheet = { picture: this.file(image), boxes: frames };
        this.sheets.set(name, sheet);
        for (const frame of Object.keys(frames)) this.frameSheets.set(frame, sheet);
    }

    /** Loads a bitmap font and holds it until the returned function is called. */
    useFont(name: string, done: (font: BitmapFont | null) => void): () => void {
        let letGo: (() => void) | null = null;
        let over = false;
        const hold = (): void => {
            const font = this.fonts.get(name);
            if (font) letGo = this.hold(font.picture, () => done(this.installFont(name)));
            else done(null);
        };
        const entry = loader.find(name);
        if (this.fonts.has(name)) hold();
        else if (entry)
            this.loadFont(name, entry).then(() => {
                if (!over) hold();
            });
        else {
            log.once(`font ${name}`, `Unknown font ${name}`);
            done(null);
        }
        return () => {
            over = true;
            letGo?.();
        };
    }

    /** For `loader`: a sheet, picture or font that is loaded by name. */
    async load(name: string, entry: ResourceEntry): Promise<boolean> {
        let picture: Picture | undefined;
        if (entry.type === 'sheet') {
            picture = (await this.loadSheet(name))?.picture;
            if (entry.late && picture && this.holdsBack) {
                this.late.add(picture);
                return true;
            }
        } else if (entry.type === 'font') picture = await this.loadFont(name, entry);
        else picture = this.file(entry.url);
        if (!picture) return false;
        picture.kept = true;
        return this.fetch(picture);
    }

    /** Loads the late sheets, too. */
    loadLate(): void {
        this.holdsBack = false;
        for (const picture of this.late) {
            picture.kept = true;
            void this.fetch(picture);
        }
        this.late.clear();
    }

    /** For `loader`: no longer kept by name; gone as soon as nobody holds it. */
    release(name: string): void {
        const url = loader.find(name)?.url ?? name;
        const picture = this.sheets.get(name)?.picture ?? this.fonts.get(name)?.picture ?? this.files.get(url);
        if (!picture) return;
        picture.kept = false;
        if (!picture.users) this.unload(picture);
    }

    /** Drops everything that nobody holds, as when memory is short. */
    trim(limit = 0): void {
        const idle = [...this.files.values()].filter(file => file.texture && !file.users && !file.kept);
        idle.sort((a, b) => a.used - b.used);
        for (const file of idle) {
            if (this.bytes <= limit) return;
            this.unload(file);
        }
    }

    private find(source: string): Place | null {
        if (!source) return null;
        if (source.includes('/')) return { picture: this.file(source), name: '', box: null };
        const dot = source.indexOf('.');
        const name = source.slice(dot + 1);
        const sheet = dot > 0 ? this.sheets.get(source.slice(0, dot)) : this.frameSheets.get(source);
        const box = sheet?.boxes[name];
        if (sheet && box) return { picture: sheet.picture, name, box };
        const entry = loader.find(source);
        return entry?.type === 'image' ? { picture: this.file(entry.url), name: '', box: null } : null;
    }

    /** The sheet to load before `source` can be found. */
    private sheetOf(source: string): string | null {
        const name = source.slice(0, Math.max(0, source.indexOf('.')));
        return !this.sheets.has(name) && loader.find(name)?.type === 'sheet' ? name : null;
    }

    private file(address: string): Picture {
        let file = this.files.get(address);
        if (!file) {
            file = new Picture(address);
            this.files.set(address, file);
        }
        return file;
    }

    private texture({ picture, name, box }: Place): Texture | null {
        const whole = picture.texture;
        if (!whole) return null;
        picture.used = clock.now;
        if (!box) return whole;
        let texture = picture.frames.get(name);
        if (!texture) {
            texture = new Texture({
                source: whole.source,
                frame: new Rectangle(box.x, box.y, box.w, box.h),
                label: name,
            });
            picture.frames.set(name, texture);
        }
        return texture;
    }

    private hold(picture: Picture, ready: () => void): () => void {
        picture.users++;
        picture.used = clock.now;
        let held = true;
        const tell = (): void => {
            if (held) ready();
        };
        if (picture.texture) ready();
        else if (clock.now - picture.failedAt < TRY_AGAIN) {
            picture.hoping.add(tell);
            ready();
        } else {
            picture.waiting.add(tell);
            if (!this.late.has(picture)) this.fetch(picture);
        }
        return () => {
            if (!held) return;
            held = false;
            picture.waiting.delete(tell);
            if (picture.hoping.delete(tell) && !picture.hoping.size) clock.cancel(picture.pause);
            picture.users--;
            picture.used = clock.now;
            if (this.bytes > this.limit) this.trim(this.limit);
        };
    }

    private fetch(picture: Picture): Promise<boolean> {
        if (picture.texture) return Promise.resolve(true);
        picture.loading ??= this.read(picture);
        return picture.loading;
    }

    private async read(picture: Picture): Promise<boolean> {
        let skipped = false;
        const pixels = await loader.image(picture.address, () => {
            skipped = picture.users === 0 && !picture.kept;
            return !skipped;
        });
        picture.loading = null;
        if (skipped) return picture.users > 0 || picture.kept ? this.fetch(picture) : false;
        if (pixels) {
            const source = new PictureSource(pixels, () => loader.image(picture.address));
            stage.upload(source);
            picture.texture = new Texture({ source, label: picture.address });
            this.bytes += picture.bytes;
            this.trim(this.limit);
            picture.failures = 0;
        } else {
            picture.failedAt = clock.now;
            if (++picture.failures < HOPELESS) picture.pause = clock.after(TRY_AGAIN, () => this.fetch(picture));
        }
        const waiting = [...picture.waiting, ...(pixels ? picture.hoping : [])];
        picture.waiting.clear();
        if (pixels) picture.hoping.clear();
        else for (const tell of waiting) picture.hoping.add(tell);
        for (const tell of waiting) {
            try {
                tell();
            } catch (error) {
                log.error(error);
            }
        }
        return pixels !== null;
    }

    /** Frees the memory. A sprite that still shows the picture keeps it alive by itself and draws on. */
    private unload(picture: Picture): void {
        if (!picture.texture) return;
        this.bytes -= picture.bytes;
        picture.texture.source.unload();
        picture.texture = null;
        picture.frames.clear();
        for (const [name, font] of this.fonts)
            if (font.picture === picture && Cache.has(`${name}-bitmap`)) Cache.remove(`${name}-bitmap`);
    }

    private loadSheet(name: string): Promise<Sheet | null> {
        const known = this.sheets.get(name);
        if (known) return Promise.resolve(known);
        let loading = this.loadingSheets.get(name);
        if (!loading) {
            const url = loader.find(name)?.url ?? '';
            loading = loader.json<SheetFile>(url, 'image', 'frames').then(file => {
                this.loadingSheets.delete(name);
                if (!file) this.failedSheets.set(name, clock.now);
                else this.addSheet(name, beside(url, file.image), file.frames);
                return this.sheets.get(name) ?? null;
            });
            this.loadingSheets.set(name, loading);
        }
        return loading;
    }

    private async loadFont(name: string, { url }: ResourceEntry): Promise<Picture | undefined> {
        if (!this.fonts.has(name)) {
            const file = await loader.json<FontFile>(url, 'image', 'glyphs');
            if (file) this.fonts.set(name, { picture: this.file(beside(url, file.image)), file });
        }
        return this.fonts.get(name)?.picture;
    }

    private installFont(name: string): BitmapFont | null {
        const key = `${name}-bitmap`;
        if (Cache.has(key)) return Cache.get<BitmapFont>(key);
        const { picture, file } = this.fonts.get(name) ?? {};
        if (!picture?.texture || !file) return null;
        const chars = Object.entries(file.glyphs).map(([letter, { x, y, w, h, ox, oy, adv }]) => {
            const glyph = { id: letter.codePointAt(0) ?? 0, page: 0, letter, kerning: {} };
            return [letter, { ...glyph, x, y, width: w, height: h, xOffset: ox, yOffset: oy, xAdvance: adv }] as const;
        });
        const font = new BitmapFont({
            textures: [picture.texture],
            data: {
                chars: Object.fromEntries(chars),
                pages: [{ id: 0, file: '' }],
                lineHeight: file.lineHeight,
                fontSize: file.lineHeight,
                fontFamily: name,
                baseLineOffset: 0,
            },
        });
        Cache.set(key, font);
        return font;
    }
}

const beside = (url: string, image: string): string => url.slice(0, url.lastIndexOf('/') + 1) + image;

/** Phones share their memory with everything else; the weakest close the page without a word. */
function memoryLimit(): number {
    const { maxTouchPoints = 0, deviceMemory = 4 } = globalThis.navigator as Navigator & { deviceMemory?: number };
    if (deviceMemory <= 2) return 96 * MEGABYTE;
    return (maxTouchPoints > 0 ? 192 : 384) * MEGABYTE;
}

export const pictures = new Pictures();
loader.keep(['sheet', 'image', 'font'], pictures);
