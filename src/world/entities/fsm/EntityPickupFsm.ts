import type { Entity } from '../Entity';
import { EntityState } from './EntityFSM';
import { TimedFsm } from './TimedFsm';

/** Bends down for what lies on its cell; the request goes out at once. */
export class EntityPickupFsm extends TimedFsm {
    static readonly Instance = new EntityPickupFsm();

    getState(): number {
        return EntityState.pickup;
    }

    override enter(entity: Entity, duration = 0): void {
        super.enter(entity, duration);
        entity.onEnterPickup();
    }
}
