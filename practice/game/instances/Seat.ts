import type { Player } from '../field/Player';

/** A place in a run, held by a role. */
export class Seat {
    /** Whoever holds it, while he stands there. */
    player: Player | null = null;
    points = 0;
    kills = 0;
    deaths = 0;
    /** What it has dealt. */
    damage = 0;
    /** When it is given away, in ms of the world's clock: its holder's line was cut. */
    keptUntil = Number.POSITIVE_INFINITY;

    constructor(
        readonly uid: number,
        readonly name: string,
        /** From 1 on. */
        readonly side: number,
        readonly isBot: boolean,
    ) {}
}
