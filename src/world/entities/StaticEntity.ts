import { Entity } from './Entity';
import type { DropObject } from './objects/DropObject';

/** Ms after which something that was asked for may be asked for again. */
const ANSWER_TIME = 1000;

/** What only lies there. */
export class StaticEntity extends Entity {
    declare gameObject: DropObject;

    initDisplay(): void {}

    override update(): void {}

    override updateLogic(time: number): void {
        super.updateLogic(time);
        const { gameObject } = this;
        if (!gameObject.pickUping || !gameObject.pickUpTime || time - gameObject.pickUpTime < ANSWER_TIME) return;
        gameObject.pickUping = false;
        gameObject.pickUpTime = 0;
    }
}
