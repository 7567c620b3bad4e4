/** How long coasting lasts: after this many ms about a third of the speed is left. */
const COAST = 325;
/** Speed of the spring that brings the content back from beyond its ends, in 1/ms. */
const SPRING = 0.014;
/** What is left of a pull beyond the ends. */
const PULL = 0.5;
/** No faster than this, in units a ms. */
const FASTEST = 6;
/** Nobody sees the rest of a movement shorter than this. */
const REST = 0.5;

/** One direction of a scroller: where the content stands and how it moves on by itself. All movements follow from time alone, however it is cut into frames. */
export class ScrollAxis {
    /** How far the content has been moved; less than 0 or more than `end` while it is pulled beyond its ends. */
    position = 0;
    /** Units a ms. */
    speed = 0;
    /** False: it stops dead at its ends. */
    bounces = true;
    private last = 0;

    /** The farthest position at which it can rest. */
    get end(): number {
        return this.last;
    }

    /** Content that got shorter comes along at once. */
    set end(end: number) {
        const wasInside = this.beyond === 0;
        this.last = Math.max(0, end);
        if (wasInside && this.beyond) this.moveTo(this.position);
    }

    get isMoving(): boolean {
        return this.speed !== 0 || this.beyond !== 0;
    }

    /** Whether there is more to see that way. */
    canMove(way: number): boolean {
        return way > 0 ? this.position < this.last : this.position > 0;
    }

    /** Puts it there, within its ends, and stops it. */
    moveTo(position: number): void {
        this.position = this.clamp(position);
        this.speed = 0;
    }

    /** Follows a finger. */
    pull(distance: number): void {
        this.speed = 0;
        const next = this.position + distance;
        const outside = next - this.clamp(next);
        if (!outside) this.position = next;
        else if (!this.bounces) this.position = this.clamp(next);
        else {
            const free = this.beyond ? 0 : distance - outside; // up to the end it follows in full
            this.position += free + (distance - free) * PULL;
        }
    }

    /** Lets it go at this speed. */
    release(speed: number): void {
        this.speed = Math.max(-FASTEST, Math.min(FASTEST, speed));
    }

    /** Lets it run out so much farther, but not beyond its ends. */
    push(distance: number): void {
        this.release((this.clamp(this.position + this.speed * COAST + distance) - this.position) / COAST);
    }

    /** Moves on by itself for `ms`. */
    advance(ms: number): void {
        if (!this.beyond) ms = this.coast(ms);
        if (this.beyond || ms > 0) this.springBack(ms);
    }

    /** Distance beyond the nearer end. */
    private get beyond(): number {
        return this.position - this.clamp(this.position);
    }

    private clamp(position: number): number {
        return Math.max(0, Math.min(this.last, position));
    }

    /** Runs out evenly, up to an end; answers the time that is left there. */
    private coast(ms: number): number {
        const way = this.speed * COAST;
        if (Math.abs(way) < REST) {
            this.speed = 0;
            return 0;
        }
        const edge = way > 0 ? this.last : 0;
        const part = (edge - this.position) / way;
        const arrival = part < 1 ? -COAST * Math.log(1 - part) : Number.POSITIVE_INFINITY;
        const time = Math.min(ms, arrival);
        const left = Math.exp(-time / COAST);
        this.position = time === arrival ? edge : this.position + way * (1 - left);
        this.speed *= left;
        if (time < arrival) return 0;
        if (!this.bounces) this.speed = 0;
        return this.speed ? ms - time : 0;
    }

    /** A spring without swing. */
    private springBack(ms: number): void {
        const { beyond } = this;
        const end = this.position - beyond;
        const push = this.speed + SPRING * beyond;
        const left = Math.exp(-SPRING * ms);
        const next = (beyond + push * ms) * left;
        this.speed = (this.speed - SPRING * push * ms) * left;
        if (Math.abs(next) >= REST || Math.abs(this.speed) * COAST >= REST) this.position = end + next;
        else this.moveTo(end);
    }
}
