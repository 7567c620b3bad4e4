import type { GameTime } from '#core/GameTime';
import type { Entity } from '../Entity';

/** What an entity is doing: `getState` of its `curFsm`. */
export const EntityState = {
    free: 0,
    move: 1,
    skill: 2,
    dead: 3,
    collect: 4,
    pickup: 7,
    /** Dashes and pushes. */
    displacement: 9,
} as const;

/** A state that all entities share: it keeps nothing about any of them. */
export interface EntityFSM {
    getState(): number;
    /** `argument`: ms for states that end by themselves. */
    enter(entity: Entity, argument?: number): void;
    /** For every frame. */
    execute(entity: Entity, time: GameTime): void;
    /** For every frame, once all have moved. */
    executeLogic(entity: Entity, time: number): void;
    /** Whether the entity has to stay in this state although another one is wanted. */
    stateChange(entity: Entity, next: EntityFSM): boolean;
    exit(entity: Entity): void;
}
