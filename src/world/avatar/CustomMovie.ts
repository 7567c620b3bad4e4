import { Sprite, Texture } from '#platform/display';
import type { AnimationFrame } from './ActionClip';

/** One layer of a figure on the screen: shows a single frame, its feet on the figure's place. */
export class CustomMovie extends Sprite {
    frame: AnimationFrame | null = null;

    show(frame: AnimationFrame, scaleX: number, scaleY: number): void {
        this.frame = frame;
        this.texture = frame.data;
        if (this.scale.x !== scaleX || this.scale.y !== scaleY) this.scale.set(scaleX, scaleY);
    }

    clear(): void {
        this.frame = null;
        this.texture = Texture.EMPTY;
    }

    /** The frame lies around the feet, not below them; filters on what holds the figure draw nothing outside these bounds. */
    protected override updateBounds(): void {
        const { minX, minY, maxX, maxY } = this.visualBounds;
        this._bounds.set(minX, minY, maxX, maxY);
    }
}
