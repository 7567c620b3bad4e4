import type { Entity } from '../Entity';
import { type EntityFSM, EntityState } from './EntityFSM';

/** Stands about. */
export class EntityFreeFsm implements EntityFSM {
    static readonly Instance = new EntityFreeFsm();

    getState(): number {
        return EntityState.free;
    }

    enter(entity: Entity): void {
        entity.onEnterIdle();
    }

    execute(): void {}

    executeLogic(): void {}

    stateChange(): boolean {
        return false;
    }

    exit(): void {}
}
