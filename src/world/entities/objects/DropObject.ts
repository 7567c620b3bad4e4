import type { Row } from '#core/tables/Row';
import { Long } from '#net/messages/Long';
import { GameObject } from './GameObject';

/** A thing that lies on the ground. */
export class DropObject extends GameObject {
    itemId = 0;
    count = 0;
    /** The item's row; `null` when the tables lack it. */
    dropdata: Row<'item'> | null = null;
    /** Server seconds. */
    dropTime = 0;
    /** Ms for which it is kept for its owner. */
    protectedTime = 0;
    ownerId = Long.Zero;
    ownerUnionId = Long.Zero;
    monsterId = 0;
    extraType: number[] = [];
    extraValue: number[] = [];
    isShowBeam = true;
    /** It was asked for at `pickUpTime` (game time), and the server has not answered yet. */
    pickUping = false;
    pickUpTime = 0;
    /** Taps on it. */
    pickcount = 0;
}
