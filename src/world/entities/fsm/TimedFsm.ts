import type { GameTime } from '#core/GameTime';
import { clock } from '#platform/clock';
import type { Entity } from '../Entity';
import { EntityFreeFsm } from './EntityFreeFsm';
import type { EntityFSM } from './EntityFSM';
import { EntityMoveFsm } from './EntityMoveFsm';

/** A state that lasts so many ms, then the entity is free again. A step that was begun before is finished meanwhile. */
export abstract class TimedFsm implements EntityFSM {
    abstract getState(): number;

    enter(entity: Entity, duration = 0): void {
        entity.busyUntil = clock.now + duration;
    }

    execute(entity: Entity, time: GameTime): void {
        if (entity.isMove) entity.onExecuteMove(time);
    }

    executeLogic(entity: Entity, time: number): void {
        if (time >= entity.busyUntil)
            entity.changeFSMState(entity.isMove ? EntityMoveFsm.Instance : EntityFreeFsm.Instance);
    }

    stateChange(): boolean {
        return false;
    }

    exit(_entity: Entity): void {}
}
