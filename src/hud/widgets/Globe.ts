import { Group } from '#kit/Group';
import { Rect } from '#kit/Rect';
import { ViewBox } from '#kit/ViewBox';
import { Clip } from '#platform/clips';
import type { Texture } from '#platform/display';
import { pictures } from '#platform/pictures';

const FULL = 84;
const [PICTURES, RATE, SCALE] = [12, 12, 0.65];

/** Half of the ball that shows health and mana: its liquid sinks with what is left. */
export class Globe extends Group {
    private readonly window = this.addChild(new Rect());
    private readonly clip = new Clip();
    private readonly liquid = this.addChild(new ViewBox(this.clip.view));

    constructor() {
        super();
        Object.assign(this.window, { left: 0, right: 0, top: 0, bottom: 0 });
        this.liquid.mask = this.window;
        this.clip.view.scale.set(SCALE);
        this.clip.rate = RATE;
        this.onDispose(() => this.clip.close());
    }

    /** `prefix`: what the names of the liquid's pictures start with. */
    fill(prefix: string): void {
        const frames: Texture[] = [];
        for (let i = 0; i < PICTURES; i++)
            this.onDispose(
                pictures.use(`${prefix}_${i}`, texture => {
                    if (texture) frames[i] = texture;
                    if (frames.filter(Boolean).length === PICTURES) this.clip.setFrames(frames).play();
                }),
            );
    }

    /** Shows so many percent; whatever is not nothing can be seen. */
    show(value: number, maximum: number): void {
        const percent = value > 0 ? Math.max(1, Math.min(100, Math.trunc((value / maximum) * 100))) : 0;
        this.height = Math.round((percent / 100) * FULL);
        this.liquid.y = this.height - FULL;
    }
}
