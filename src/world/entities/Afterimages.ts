/*
 * Leaves still copies of a moving figure on its layer and fades them out by age. `update` has to
 * run every frame for that, and `clear` drops whatever is left at once.
 */
import { type Container, Sprite } from '#platform/display';
import type { AnimationPlayer } from '../avatar/AnimationPlayer';

const EVERY = 40;
const LASTS = 260;
const STRONGEST = 0.5;
const BODIES = [0, 1];

/** Pale pictures of the body that a fast figure leaves behind. */
export class Afterimages {
    /**
     * Oldest first, which lets the clean-up look only at the front.
     */
    private readonly images: { sprite: Sprite; madeAt: number }[] = [];
    private nextAt = 0;

    get size(): number {
        return this.images.length;
    }

    /** Leaves a new one behind now and then, and lets the others fade. */
    update(now: number, figure: AnimationPlayer, layer: Container | null): void {
        if (layer && now >= this.nextAt) {
            // Set even if no body has a frame yet; the next try then comes 40 ms later.
            this.nextAt = now + EVERY;
            this.add(now, figure, layer);
        }
        // Halfway, at 130 ms, alpha is 0.25. The floor of 0 covers images past their time, which
        // are destroyed just below.
        for (const { sprite, madeAt } of this.images)
            sprite.alpha = STRONGEST * Math.max(0, 1 - (now - madeAt) / LASTS);
        while (this.images[0] && now - this.images[0].madeAt >= LASTS) this.images.shift()?.sprite.destroy();
    }

    clear(): void {
        for (const { sprite } of this.images.splice(0)) sprite.destroy();
        this.nextAt = 0;
    }

    private add(now: number, figure: AnimationPlayer, layer: Container): void {
        const body = BODIES.map(id => figure.getClip(id)).find(clip => clip?.frame);
        if (!body) return;
        const sprite = new Sprite(body.texture);
        sprite.position.copyFrom(figure.view);
        sprite.scale.copyFrom(body.scale);
        layer.addChild(sprite);
        this.images.push({ sprite, madeAt: now });
    }
}
