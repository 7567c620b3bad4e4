import { Group } from '#kit/Group';
import { Rect } from '#kit/Rect';
import { ViewBox } from '#kit/ViewBox';
import { Clip } from '#platform/clips';
import type { Texture } from '#platform/display';
import { pictures } from '#platform/pictures';
import { removeTweens, tween } from '#platform/tween';

const [PICTURES, RATE] = [12, 12];
/** Size of the ball in its pictures. */
const PAINTED = 128;
/** The glitter on the liquid: its width, and how far above the edge its picture begins. */
const GLITTER = { width: 60, above: 20 };

/** Half of the ball that shows health and mana: its liquid sinks with what is left. */
export class Globe extends Group {
    /** The liquid takes so many ms to follow; 0: it jumps. */
    glide = 0;
    private readonly window = this.addChild(new Rect());
    private readonly clip = this.addClip();
    private readonly liquid = this.addChild(new ViewBox(this.clip.view));
    private readonly glitter = this.addClip();
    private readonly edge = this.addChild(new ViewBox(this.glitter.view));
    private full = 84;

    constructor() {
        super();
        Object.assign(this.window, { left: 0, right: 0, top: 0, bottom: 0 });
        this.liquid.mask = this.window;
        this.size = this.full;
        this.onDispose(() => removeTweens(this));
    }

    /** Diameter of the ball. */
    get size(): number {
        return this.full;
    }

    set size(size: number) {
        this.full = size;
        this.clip.view.scale.set(size / PAINTED);
    }

    /** How high the liquid stands. */
    get filled(): number {
        return this.height;
    }

    set filled(height: number) {
        this.height = height;
        this.liquid.y = height - this.full;
        this.placeGlitter(height);
    }

    /** `prefix`: what the names of the liquid's pictures start with; `glitter`: those of its edge. */
    fill(prefix: string, glitter = ''): void {
        this.load(this.clip, prefix);
        if (glitter) this.load(this.glitter, glitter);
    }

    /** Shows so many percent; whatever is not nothing can be seen. */
    show(value: number, maximum: number): void {
        const percent = value > 0 ? Math.max(1, Math.min(100, Math.trunc((value / maximum) * 100))) : 0;
        const filled = Math.round((percent / 100) * this.full);
        removeTweens(this);
        if (this.glide) tween<Globe>(this).to({ filled }, this.glide);
        else this.filled = filled;
    }

    /** It reaches from the middle of the ball to its rim. */
    private placeGlitter(height: number): void {
        const radius = this.full / 2;
        const reach = Math.sqrt(Math.max(0, radius ** 2 - (height - radius) ** 2));
        this.edge.visible = reach > 0;
        this.glitter.view.scale.set(reach / GLITTER.width, 1);
        const isLeft = this.width <= radius;
        Object.assign(this.edge, { x: isLeft ? radius - reach : radius, y: -GLITTER.above });
    }

    private addClip(): Clip {
        const clip = new Clip();
        clip.rate = RATE;
        this.onDispose(() => clip.close());
        return clip;
    }

    private load(clip: Clip, prefix: string): void {
        const frames: Texture[] = [];
        for (let i = 0; i < PICTURES; i++)
            this.onDispose(
                pictures.use(`${prefix}_${i}`, texture => {
                    if (texture) frames[i] = texture;
                    if (frames.filter(Boolean).length === PICTURES) clip.setFrames(frames).play();
                }),
            );
    }
}
