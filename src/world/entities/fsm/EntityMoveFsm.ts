import type { GameTime } from '#core/GameTime';
import type { Entity } from '../Entity';
import { EntityFreeFsm } from './EntityFreeFsm';
import { type EntityFSM, EntityState } from './EntityFSM';

/** Ms for which the legs go on without a new step: between two steps nobody stands still. */
const PATIENCE = 120;

/** Walks and runs, step after step. */
export class EntityMoveFsm implements EntityFSM {
    static readonly Instance = new EntityMoveFsm();

    getState(): number {
        return EntityState.move;
    }

    enter(entity: Entity): void {
        entity.onEnterMove();
    }

    execute(entity: Entity, time: GameTime): void {
        entity.onExecuteMove(time);
        if (!entity.isMove && time.totalGameTime - entity.freeTime >= PATIENCE)
            entity.changeFSMState(EntityFreeFsm.Instance);
    }

    executeLogic(): void {}

    stateChange(): boolean {
        return false;
    }

    exit(): void {}
}
