import type { Player } from '../field/Player';
import type { Session } from '../Session';

/** A place in a run, held by a role. */
export class Seat {
    /** Whoever holds it, while he stands there. */
    player: Player | null = null;
    /** Who has stood there last; his line may be lost. */
    holder: Player | null = null;
    /** Tells how it has ended, once more to whoever has lost his line over it. */
    readonly results: ((session: Session) => void)[] = [];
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
