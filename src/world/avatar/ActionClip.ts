import type { ActionSheet } from '#platform/clips';
import { Rectangle, Texture } from '#platform/display';

/** One picture of a figure: anchor (the feet) and extra offset are already worked into the texture's place. */
export interface AnimationFrame {
    data: Texture;
    sx: number;
    sy: number;
    ox: number;
    oy: number;
}

/** One action of a model in one drawn direction. Its frames are cut out of the sheet when they are first shown. */
export class ActionClip {
    readonly frames: (AnimationFrame | undefined)[];
    /** Frames a second. */
    readonly rate: number;

    constructor(
        readonly action: number,
        private readonly picture: Texture,
        private readonly sheet: ActionSheet,
    ) {
        this.frames = new Array(sheet.frames.length);
        this.rate = sheet.rate || 12;
    }

    getClipFrame(index: number): AnimationFrame | undefined {
        this.frames[index] ??= this.cut(index);
        return this.frames[index];
    }

    private cut(index: number): AnimationFrame | undefined {
        const box = this.sheet.frames[index];
        if (!box) return undefined;
        const { x, y, w, h, sx, sy, ox, oy } = box;
        const size = (this.sheet.show || 100) / 100; // sheets drawn at half size show at 200 %
        const data = new Texture({
            source: this.picture.source,
            frame: new Rectangle(x, y, w, h),
            orig: new Rectangle(0, 0, w * size, h * size),
            trim: new Rectangle((ox - sx) * size, (oy - sy) * size, w * size, h * size),
        });
        return { data, sx, sy, ox, oy };
    }
}
