import type { Spot } from '../data';
import { distance } from '../field/Grid';
import type { Monster } from '../field/Monster';
import type { Player } from '../field/Player';
import { WEST } from './camps';
import type { Run } from './Run';

/** From how many cells on the cart waits for its escort. */
const FAR = 10;
const HALT: Spot[] = [];
/** How far ahead of the cart robbers appear. */
const AHEAD = 4;

/** What lies on a cart's road. */
export interface Road {
    readonly start: Spot;
    readonly way: readonly Spot[];
    /** Robbers come when the cart has so many places before it. */
    readonly ambushes: readonly number[];
}

/** Across the arena's land, past two ambushes. */
export const HIGHWAY: Road = {
    start: WEST,
    way: [
        { x: 17, y: 15 },
        { x: 28, y: 24 },
        { x: 39, y: 16 },
        { x: 49, y: 20 },
    ],
    ambushes: [3, 2],
};

/** A cart on its way: it goes on beside its escorts, waits for them, and is robbed. */
export class Convoy {
    private readonly ahead: Spot[];
    private robbedAt: number;

    private constructor(
        private readonly run: Run,
        readonly cart: Monster,
        private readonly road: Road,
        private readonly robbers: { readonly breed: number; readonly count: number },
        /** When it is too late, in seconds since 1970. */
        readonly until: number,
    ) {
        this.ahead = [...road.way];
        this.robbedAt = this.ahead.length;
    }

    static start(
        run: Run,
        road: Road,
        { breed, lasts, robbers }: { breed: number; lasts: number; robbers: { breed: number; count: number } },
    ): Convoy | undefined {
        const cart = run.place({ breed, at: road.start, side: 1, role: 'cart' });
        return cart && new Convoy(run, cart, road, robbers, run.server.seconds + lasts);
    }

    /** Once a second. `true`: it has arrived, `false`: it is too late, `undefined`: it is on its way. */
    drive(escorts: readonly Player[]): boolean | undefined {
        const { cart, ahead, run } = this;
        if (!ahead.length) return true;
        if (run.server.seconds >= this.until) return false;
        cart.way = escorts.some(one => one.hp > 0 && distance(one, cart) <= FAR) ? ahead : HALT;
        if (this.road.ambushes.includes(ahead.length) && ahead.length !== this.robbedAt) {
            this.robbedAt = ahead.length;
            const { x, y } = cart;
            run.send({ ...this.robbers, from: { x: x + AHEAD, y }, way: [{ x, y }] });
        }
        return undefined;
    }

    /** The world has begun anew without it. */
    get isLost(): boolean {
        const { server, field } = this.run;
        return server.world.fields.get(field.id) !== field;
    }

    /** The cart leaves the road. */
    end(): void {
        this.run.field.remove(this.cart);
    }
}
