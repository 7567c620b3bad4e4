import { clock } from './clock';
import { Rectangle, Sprite, Texture } from './display';
import { frame } from './frame';
import { loader } from './loader';
import { log } from './log';
import { pictures } from './pictures';

/** A frame of an action sheet: where it lies in the picture, its anchor in the frame, and an extra offset. */
interface ActionFrame {
    x: number;
    y: number;
    w: number;
    h: number;
    sx: number;
    sy: number;
    ox: number;
    oy: number;
}

/** The file beside the picture of a clip or of a figure's action. */
export interface ActionSheet {
    /** Frames a second. */
    rate: number;
    /** Size at which figures show it, in percent. */
    show?: number;
    /** The picture's file, if it does not have the sheet's own name and the ending png. */
    image?: string;
    frames: ActionFrame[];
}

/** One picture of a clip; the anchor is in parts of its size, as sprites take it. */
interface ClipFrame {
    texture: Texture;
    anchorX: number;
    anchorY: number;
}

const cut = new WeakMap<Texture, ClipFrame[]>();

/** Cuts a loaded picture into the frames of its sheet, once. */
function clipFrames(picture: Texture, sheet: ActionSheet): ClipFrame[] {
    let frames = cut.get(picture);
    if (!frames) {
        frames = sheet.frames.map(({ x, y, w, h, sx, sy, ox, oy }) => ({
            texture: new Texture({ source: picture.source, frame: new Rectangle(x, y, w, h) }),
            anchorX: (sx - ox) / w,
            anchorY: (sy - oy) / h,
        }));
        cut.set(picture, frames);
    }
    return frames;
}

const playing = new Set<Clip>();

/**
 * A short film from a sheet, such as an effect: plays some times or for ever.
 * `view` is what goes on the stage; when it is destroyed, or with `close`, the clip ends and lets go of its picture.
 */
export class Clip {
    readonly view = new Sprite();
    /** Frames a second; fractions are fine. */
    rate = 12;
    private frames: readonly ClipFrame[] = [];
    private release: (() => void) | null = null;
    private at = 0;
    private turns = 0;
    private nextAt = 0;
    private ended: (() => void) | null = null;

    constructor() {
        this.view.once('destroyed', () => this.empty());
    }

    get frameCount(): number {
        return this.frames.length;
    }

    get currentFrame(): number {
        return this.at;
    }

    /** Shows the clip of a path such as "resource/assets/eff/name" once it is loaded. */
    load(path: string, done?: () => void): this {
        this.empty();
        let over = false;
        this.release = () => {
            over = true;
        };
        actionSheet(path).then(sheet => {
            if (over) return;
            if (!sheet) return this.end();
            this.release = pictures.use(pictureOf(path, sheet), texture => {
                if (!texture) return this.end();
                this.rate = sheet.rate;
                this.setFrames(clipFrames(texture, sheet));
                done?.();
            });
        });
        return this;
    }

    /** Shows these frames; textures alone stand with their top left corner on the clip's place. */
    setFrames(frames: readonly (ClipFrame | Texture)[]): this {
        this.frames = frames.map(one => (one instanceof Texture ? { texture: one, anchorX: 0, anchorY: 0 } : one));
        this.show(this.at < frames.length ? this.at : 0);
        this.nextAt = clock.now + 1000 / this.rate;
        return this;
    }

    /** Plays from the first frame: `turns` times, or for ever with -1. `ended` runs after the last frame. */
    play(turns = -1, ended: (() => void) | null = null): this {
        return this.gotoAndPlay(0, turns, ended);
    }

    gotoAndPlay(at: number, turns = -1, ended: (() => void) | null = null): this {
        this.turns = turns < 0 ? Number.POSITIVE_INFINITY : turns;
        this.ended = ended;
        this.show(at);
        this.nextAt = clock.now + 1000 / this.rate;
        playing.add(this);
        return this;
    }

    gotoAndStop(at: number): this {
        this.stop();
        this.show(at);
        return this;
    }

    stop(): this {
        playing.delete(this);
        return this;
    }

    /** Ends the clip and takes it off the stage for good. */
    close(): void {
        if (!this.view.destroyed) this.view.destroy();
    }

    /** For the frame. */
    advance(): void {
        const step = 1000 / this.rate;
        while (playing.has(this) && this.frames.length && clock.now >= this.nextAt) {
            this.nextAt += step;
            if (clock.now - this.nextAt > this.frames.length * step) this.nextAt = clock.now; // it slept
            if (this.at + 1 < this.frames.length) this.at++;
            else if (--this.turns > 0) this.at = 0;
            else this.end();
        }
        this.show(this.at);
    }

    /** After the last frame, or when there is nothing to play: whoever waits for the end goes on. */
    private end(): void {
        if (playing.delete(this)) this.ended?.();
    }

    private show(at: number): void {
        this.at = at;
        const shown = this.frames[at];
        if (!shown) return;
        this.view.texture = shown.texture;
        this.view.anchor.set(shown.anchorX, shown.anchorY);
    }

    private empty(): void {
        this.stop();
        this.release?.();
        this.release = null;
        this.frames = [];
        this.at = 0;
        if (!this.view.destroyed) this.view.texture = Texture.EMPTY;
    }
}

const pictureOf = (path: string, { image }: ActionSheet): string =>
    image ? path.slice(0, path.lastIndexOf('/') + 1) + image : `${path}.png`;

const sheets = new Map<string, Promise<ActionSheet | null>>();

/** The file beside an action's picture, loaded once; `null` when it can't be had. */
function actionSheet(path: string): Promise<ActionSheet | null> {
    let sheet = sheets.get(path);
    if (!sheet) {
        sheet = loader.json<ActionSheet>(`${path}.json`, 'frames');
        sheets.set(path, sheet);
        sheet.then(found => found || sheets.delete(path));
    }
    return sheet;
}

frame.add('update', () => {
    for (const clip of playing) {
        try {
            clip.advance();
        } catch (error) {
            clip.stop();
            log.error(error);
        }
    }
});
