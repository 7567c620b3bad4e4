import type { Spot } from '../data';
import type { Monster } from '../field/Monster';
import type { Run } from './Run';

/** Somebody who comes back to his place so many seconds after he has fallen. */
export interface Dweller {
    readonly breed: number;
    readonly at: Spot;
    readonly away: number;
    /** Whose players he leaves alone; not given: nobody's. */
    readonly side?: number;
}

/** Those who live on an event map. */
export class Crowd {
    private readonly living = new Map<Dweller, Monster>();
    /** When each of them is back, in seconds since 1970. */
    private readonly backAt = new Map<Dweller, number>();

    constructor(
        private readonly run: Run,
        readonly dwellers: readonly Dweller[],
    ) {}

    /** Once a second. */
    keep(): void {
        const { server } = this.run;
        for (const dweller of this.dwellers) {
            if (this.healthOf(dweller) > 0) continue;
            const backAt = this.backAt.get(dweller) ?? (this.living.has(dweller) ? server.seconds + dweller.away : 0);
            this.backAt.set(dweller, backAt);
            if (server.seconds < backAt) continue;
            const monster = this.run.place(dweller);
            if (monster) this.living.set(dweller, monster);
            this.backAt.delete(dweller);
        }
    }

    /** In percent, at least 1 while he lives. */
    healthOf(dweller: Dweller): number {
        const { hp = 0, maxHp = 1 } = this.living.get(dweller) ?? {};
        return Math.ceil((100 * hp) / maxHp);
    }

    /** Seconds until he is back; 0: he is there. */
    awayFor(dweller: Dweller): number {
        return Math.max(0, (this.backAt.get(dweller) ?? 0) - this.run.server.seconds);
    }
}
