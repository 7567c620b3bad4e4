import { emIns } from '#core/late';
import type { NormalEffect } from './NormalEffect';

/** What effects need of the entity they belong to. */
export interface EffectTarget {
    uid: string;
    /** Scene pixels. */
    x: number;
    y: number;
    /** Files an effect under its id and puts its animation into the figure. */
    addEffect(effect: NormalEffect): void;
    removeEffect(effect: NormalEffect): void;
}

/** Whether the entity is still there: one that has left no longer knows its place. */
export const isInScene = (entity: EffectTarget): boolean => Object.is(emIns.getEntity(entity.uid), entity);
