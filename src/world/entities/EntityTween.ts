import { clock } from '#platform/clock';

/** What moves; its place in scene pixels. */
export interface ITweenAble {
    x: number;
    y: number;
}

/** Speeds are pixels per 1/60 s. */
const PER_MS = 0.06;
const HURRY = 1.5;

/** Carries something to a point at a steady speed: where it is depends on the time alone, not on the frames. */
export class EntityTween {
    isMoving = false;
    private speed = 0;
    private fromX = 0;
    private fromY = 0;
    private toX = 0;
    private toY = 0;
    private startedAt = 0;
    private duration = 0;

    constructor(private readonly target: ITweenAble) {}

    setSpeed(speed: number): void {
        this.speed = speed * PER_MS;
    }

    /** Sets out for a point in pixels; `startedAt`: a moment of the clock, a little in the past at most. */
    move(x: number, y: number, startedAt = clock.now): void {
        const { target, speed } = this;
        this.fromX = target.x;
        this.fromY = target.y;
        this.toX = x;
        this.toY = y;
        this.startedAt = startedAt;
        this.duration = speed > 0 ? Math.hypot(x - target.x, y - target.y) / speed : 0;
        this.isMoving = true;
    }

    /** Sets out too late, or too far away: arrives as soon as from another point, if half as fast again is enough. */
    hurry(fromX: number, fromY: number): void {
        const usual = Math.hypot(this.toX - fromX, this.toY - fromY) / this.speed;
        this.duration = Math.min(this.duration, Math.max(usual, this.duration / HURRY));
    }

    /** Moves the target to where it is at `now`. Answers when it arrived, `null` while it is under way. */
    advance(now: number): number | null {
        if (!this.isMoving) return null;
        const { target, duration } = this;
        const passed = now - this.startedAt;
        if (passed >= duration) {
            this.isMoving = false;
            target.x = this.toX;
            target.y = this.toY;
            return this.startedAt + duration;
        }
        const part = passed / duration;
        target.x = this.fromX + (this.toX - this.fromX) * part;
        target.y = this.fromY + (this.toY - this.fromY) * part;
        return null;
    }

    stop(): void {
        this.isMoving = false;
    }
}
