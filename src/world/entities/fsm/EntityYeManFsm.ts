import type { GameTime } from '#core/GameTime';
import type { Entity } from '../Entity';
import { type EntityFSM, EntityState } from './EntityFSM';

/** Dashes or is pushed: set `displacementType` and `movePostion` before. Whoever starts it ends it too. */
export class EntityYeManFsm implements EntityFSM {
    static readonly Instance = new EntityYeManFsm();

    getState(): number {
        return EntityState.displacement;
    }

    enter(entity: Entity): void {
        entity.onEnterYeMan();
    }

    execute(entity: Entity, time: GameTime): void {
        entity.onExecuteMove(time);
    }

    executeLogic(): void {}

    stateChange(): boolean {
        return false;
    }

    exit(entity: Entity): void {
        entity.displacement = false;
        entity.onExitYeMan();
    }
}
