import type { Control } from '#kit/Control';
import { Group } from '#kit/Group';
import type { ControlEvent } from '#kit/touch';
import { clock, type Timer } from '#platform/clock';
import { input, type Touch } from '#platform/input';
import { removeTweens, tween } from '#platform/tween';
import type { H5Shortcutkey } from './H5Shortcutkey';
import { H5ShortcutkeyLarge } from './H5ShortcutkeyLarge';

/** A touch belongs to the nearest key whose middle is no further away. */
const REACH = 60;
/** How far around a sign of the next target a touch belongs to it. */
const SIGN = 28;
/** A finger that has moved so far swipes. */
const SWIPE = 30;
/** The outer half of a long ring is turned in by this angle, in so many ms. */
const [TURN, TURN_TIME] = [-90, 200];

/** Ms between two blows that are asked for while the large key is held. */
const STRIKES_ON = 400;

/** A finger on a key. */
interface Hold {
    key: H5Shortcutkey;
    hasTurned: boolean;
    /** Runs while the large key is held still. */
    strikes: Timer | null;
}

/**
 * Takes the touches of the skill keys: each belongs to the nearest key, not to the picture under it, and several fingers work
 * at once. What is not close to a key goes through to the map.
 */
export class KeyPad extends Group {
    readonly keys: H5Shortcutkey[] = [];
    /** A finger was drawn over the large key, up or down. */
    swiped: (isDown: boolean) => void = () => {};
    /** Pictures above and below the large key that say what a swipe does; a tap does the same. */
    signs: readonly [up: Control, down: Control] | null = null;
    /** The ring that a finger can turn; `null`: it stands still. */
    ring: Group | null = null;
    private readonly holds = new Map<number, Hold>();

    constructor() {
        super();
        this.isRenderGroup = true;
        this.touchChildren = false;
        this.on('press', event => this.begin(event));
        this.onDispose(input.on('move', touch => this.move(touch)));
        this.onDispose(input.on('end', touch => this.end(touch)));
        this.onDispose(input.on('cancel', ({ id }) => this.letGo(id)));
        this.onDispose(() => {
            removeTweens(this);
            for (const id of this.holds.keys()) this.letGo(id);
        });
    }

    /** The key that a touch at this point of the pad is meant for. */
    nearest(x: number, y: number): H5Shortcutkey | null {
        const at = this.view.toGlobal({ x, y });
        let [found, least]: [H5Shortcutkey | null, number] = [null, REACH];
        for (const key of this.keys) {
            const middle = key.view.getGlobalPosition();
            const distance = Math.hypot(middle.x - at.x, middle.y - at.y);
            if (distance <= least && key.alpha > 0) [found, least] = [key, distance];
        }
        return found;
    }

    /** Angle of the ring; the keys on it stay upright. */
    get turn(): number {
        return this.ring?.rotation ?? 0;
    }

    set turn(angle: number) {
        if (this.ring) this.ring.rotation = angle;
        for (const key of this.keys) if (key.selfParent === this.ring) key.updateByChangePos();
    }

    /** Shows only the keys that can be reached: a long ring goes on beyond the edge of the stage. */
    showReachable(turn = this.turn): void {
        for (const key of this.keys) key.alpha = !this.ring || this.isReachable(key, turn) ? 1 : 0;
    }

    protected override takesPoint(x: number, y: number): boolean {
        return this.signAt(x, y) >= 0 || this.nearest(x, y) !== null;
    }

    private signAt(x: number, y: number): number {
        return this.signs?.findIndex(sign => Math.hypot(sign.x - x, sign.y - y) <= SIGN) ?? -1;
    }

    private begin({ touchId, x, y }: ControlEvent): void {
        const point = this.fromStage(x, y);
        const sign = this.signAt(point.x, point.y);
        if (sign >= 0) return this.swiped(sign > 0);
        const key = this.nearest(point.x, point.y);
        if (!key) return;
        const strikes = key instanceof H5ShortcutkeyLarge ? clock.every(STRIKES_ON, () => key.strikeOn()) : null;
        this.holds.set(touchId, { key, hasTurned: false, strikes });
        key.onBegin();
    }

    private move({ id, x, y, startX, startY }: Touch): void {
        const hold = this.holds.get(id);
        if (!hold || Math.hypot(x - startX, y - startY) < SWIPE) return;
        clock.cancel(hold.strikes);
        if (!this.ring || hold.key.selfParent !== this.ring || hold.hasTurned) return;
        hold.hasTurned = true;
        const middle = this.ring.view.getGlobalPosition();
        const isClockwise = (startX - middle.x) * (y - startY) - (startY - middle.y) * (x - startX) > 0;
        this.turnTo(isClockwise ? 0 : TURN);
    }

    private end({ id, x, y, startX, startY }: Touch): void {
        const hold = this.holds.get(id);
        this.letGo(id);
        if (!hold || hold.hasTurned) return;
        if (hold.key instanceof H5ShortcutkeyLarge && Math.hypot(x - startX, y - startY) > SWIPE)
            return this.swiped(y > startY);
        const point = this.fromStage(x, y);
        if (this.nearest(point.x, point.y) === hold.key) hold.key.onClick();
    }

    private letGo(id: number): void {
        const hold = this.holds.get(id);
        if (!hold) return;
        clock.cancel(hold.strikes);
        hold.key.onEnd();
        this.holds.delete(id);
    }

    private turnTo(angle: number): void {
        removeTweens(this);
        this.showReachable(angle);
        tween<KeyPad>(this).to({ turn: angle }, TURN_TIME);
    }

    private isReachable(key: H5Shortcutkey, turn: number): boolean {
        const { ring } = this;
        if (!ring || key.selfParent !== ring) return true;
        const [dx, dy] = [key.x - ring.pivotX, key.y - ring.pivotY];
        const angle = (turn * Math.PI) / 180;
        const [across, down] = [Math.cos(angle), Math.sin(angle)];
        return dx * across - dy * down < 0 && dx * down + dy * across < 0; // left of the pivot, and above it
    }
}
