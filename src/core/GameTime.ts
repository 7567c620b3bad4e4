import { clock } from '#platform/clock';

/** The time that a frame hands to everything that moves. */
export class GameTime {
    /** Milliseconds since the program started. */
    totalGameTime = clock.now;
    /** Milliseconds since the frame before. */
    elapsed = 0;
}

/** Moves in every frame, drawn or not. */
export interface IUpdateable {
    enabled: boolean;
    update(time: GameTime): void;
}

/** Decides in every frame, once all have moved. */
export interface IUpdateLogicable {
    enabled: boolean;
    updateLogic(time: GameTime): void;
}
