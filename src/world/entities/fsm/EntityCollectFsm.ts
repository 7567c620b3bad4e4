import type { Entity } from '../Entity';
import { type EntityFSM, EntityState } from './EntityFSM';

/** Gathers, digs or searches a corpse until it is told to do something else. */
export class EntityCollectFsm implements EntityFSM {
    static readonly Instance = new EntityCollectFsm();

    getState(): number {
        return EntityState.collect;
    }

    enter(entity: Entity): void {
        entity.onCollectEnter();
    }

    execute(): void {}

    executeLogic(): void {}

    stateChange(): boolean {
        return false;
    }

    exit(): void {}
}
