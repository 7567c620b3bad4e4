import { LOOP } from '../avatar/actions';
import type { EffectTarget } from '../effects/EffectTarget';
import type { NormalEffect } from '../effects/NormalEffect';
import { SceneEffectManager } from '../effects/SceneEffectManager';

export interface EffectPlace {
    x?: number;
    y?: number;
    /** 1: over the figure, else under it. */
    pos?: number;
    /** In percent; 0: as its row says. */
    scale?: number;
}

/** One endless effect that an entity carries, such as its soul ring: a new one takes the place of the last. */
export class EffectSlot {
    effect: NormalEffect | null = null;

    constructor(private readonly entity: EffectTarget) {}

    /** Without an effect (0) only the last one goes. */
    show(effectId: number | null | undefined, { x = 0, y = 0, pos = 0, scale = 0 }: EffectPlace = {}): void {
        this.clear();
        if (effectId)
            this.effect = SceneEffectManager.Instance.addEntityEffect(
                this.entity,
                effectId,
                x,
                y,
                LOOP,
                pos,
                0,
                null,
                null,
                scale,
            );
    }

    clear(): void {
        const { effect } = this;
        if (!effect) return;
        this.effect = null;
        this.entity.removeEffect(effect);
        effect.die();
    }
}
