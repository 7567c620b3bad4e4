import type { EntityMoveInfo } from '../map/EntityMoveInfo';
import type { Entity } from './Entity';

/** What entities ask of whoever decides for them. */
export interface EntityAI {
    /** Without an entity: for the own player. */
    start(entity?: Entity): void;
    stop(entity?: Entity): void;
    /**
     * A step is done. A step that begins inside this call goes on with the time that was left over, so that walking
     * has no gaps.
     */
    moveComplete(entity: Entity, step: EntityMoveInfo): void;
    /** The own player leaves its cell for another one; called by `prepareToMove`, while it is still on the old one. */
    moveToServer?(entity: Entity, gridX: number, gridY: number): void;
    /** Plans a way to a cell, or (`standOn` false) next to it; answers whether there is one. */
    preMovePoint?(gridX: number, gridY: number, standOn?: boolean): boolean;
    /** Asks for what lies on a cell; called by `EntityPickupFsm`. */
    pickupServer?(entity: Entity, gridX: number, gridY: number): void;
    closeNPCDialog?(force?: boolean): void;
}
