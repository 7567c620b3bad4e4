import type { GameTime } from '#core/GameTime';
import type { Entity } from '../Entity';
import { type EntityFSM, EntityState } from './EntityFSM';

/** Falls and lies there; only a revival ends it. */
export class EntityDeadFsm implements EntityFSM {
    static readonly Instance = new EntityDeadFsm();

    getState(): number {
        return EntityState.dead;
    }

    enter(entity: Entity): void {
        entity.die();
    }

    execute(entity: Entity, time: GameTime): void {
        entity.onExecuteDead(time);
    }

    executeLogic(): void {}

    stateChange(entity: Entity): boolean {
        return entity.fighterObject.isDead;
    }

    exit(entity: Entity): void {
        entity.onExitDead();
    }
}
