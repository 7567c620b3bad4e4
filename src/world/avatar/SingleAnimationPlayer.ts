/*
 * Plays one model through the timing of `AnimationPlayerBase`, keeping at most one layer. `render`
 * works out the frame and calls `setMultipleFrame`, which passes it to `setSingleFrame` for
 * drawing. `lastFrameIndex` stays at -1 until pictures are there, and `sheetsChanged` restarts the
 * clock as long as it does.
 */
import { clock } from '#platform/clock';
import type { BLEND_MODES, Filter } from '#platform/display';
import { LimitedPool } from '../scene/LimitedPool';
import { AnimationPlayerBase } from './AnimationPlayerBase';

/** One model by itself: an effect, or a simple figure in a window. Used like `AnimationPlayer`. */
export class SingleAnimationPlayer extends AnimationPlayerBase {
    private static readonly pool = new LimitedPool<SingleAnimationPlayer>(SingleAnimationPlayer, 100);
    private blending: BLEND_MODES = 'normal';

    static create(): SingleAnimationPlayer {
        const player = SingleAnimationPlayer.pool.pop();
        // `returnToPool` keeps the old start time, and `setAction` returns early for the stand
        // action a reset player already has.
        player.startedAt = clock.now;
        return player;
    }

    /** 'add' for what glows. */
    get blendMode(): BLEND_MODES {
        return this.blending;
    }

    set blendMode(mode: BLEND_MODES) {
        this.blending = mode;
        for (const { clip } of this.layers) clip.blendMode = mode;
    }

    get _curAct(): number {
        return this.action;
    }

    /** Whether its pictures have come, or never will. */
    get settled(): boolean {
        // Also true while there is no model.
        return this.layers.every(({ data }) => data.settled);
    }

    override addType(layer: number, model: number): void {
        this.removeType();
        this.view.addChild(this.makeLayer(layer, model, this.blending).clip);
        // The new clip starts without the filter set earlier.
        this.setBodyFilter(this.bodyFilter);
    }

    removeType(): void {
        // `splice(0)` empties the shared list first, then the loop releases what was in it.
        for (const { data, clip } of this.layers.splice(0)) {
            data.dispose();
            clip.destroy();
        }
    }

    /** What plays some times only begins when its pictures are there. */
    override sheetsChanged(): void {
        // Must precede the base call, which may draw at once when paused.
        if (this.lastFrameIndex < 0) this.startedAt = clock.now;
        super.sheetsChanged();
    }

    override setBodyFilter(filter: Filter | null): void {
        this.bodyFilter = filter;
        for (const { clip } of this.layers) clip.filters = filter ? [filter] : null;
    }

    override setMultipleFrame(force = true): void {
        for (const { id, args } of this.layers) this.setSingleFrame(id, args.clipFrameIndex, force);
    }

    setSingleFrame(_layer: number, index: number, force = true): void {
        const [layer] = this.layers;
        const pictures = layer?.data.getDataAndTurn(this.action, this.direction);
        // Leaves `lastFrameIndex` untouched, so a wait for pictures doesn't count as playing.
        if (!layer || !pictures) return;
        if (this.animalVisible && index < pictures.frames.length && (force || !layer.clip.frame)) {
            const frame = pictures.getClipFrame(index);
            const show = layer.data.getActionCfg(this.action)?.show;
            // A `show` of 150 gives 1.5 whatever `scale` says; mirrored, x becomes -1.5.
            const scale = show ? show / 100 : (this.scale ?? 1);
            if (frame) layer.clip.show(frame, scale * layer.data.turn, scale);
        }
        this.lastFrameIndex = index;
    }

    override dispose(): void {
        SingleAnimationPlayer.pool.push(this);
    }

    override returnToPool(): void {
        // The base reset doesn't empty `layers`.
        this.removeType();
        this.blendMode = 'normal';
        super.returnToPool();
    }
}
