import { clock, type Timer } from '#platform/clock';
import type { Container, FederatedPointerEvent } from '#platform/display';
import { frame } from '#platform/frame';
import { input, type Touch } from '#platform/input';
import { stage } from '#platform/stage';
import type { Control } from './Control';

/** What a control can hear of; the display library's name for each. */
const NAMES = {
    tap: 'pointertap',
    press: 'pointerdown',
    release: 'pointerup',
    releaseOutside: 'pointerupoutside',
    move: 'pointermove',
    /** Only a mouse does this. */
    rollOver: 'mouseenter',
    rollOut: 'mouseleave',
} as const;
export type ControlEventName = keyof typeof NAMES;

/** Something that a finger or the mouse does on a control. */
export interface ControlEvent {
    /** The one that listens. */
    readonly control: Control;
    /** The innermost one under the pointer that takes touches. */
    readonly target: Control;
    /** In units of the stage. */
    readonly x: number;
    readonly y: number;
    /** 0 left or a finger, 1 middle, 2 right. */
    readonly button: number;
    readonly touchId: number;
    /** Keeps it from the controls around this one. */
    stop(): void;
}
export type ControlListener = (event: ControlEvent) => void;

/** Whose display object it is. */
const owners = new WeakMap<Container, Control>();
export const own = (view: Container, control: Control): unknown => owners.set(view, control);

/** Touches that no longer tap or hold what they pressed. */
const taken = new Set<number>();
const holds = new Map<number, Set<() => void>>();

/** Takes a touch away from what it pressed, as when a finger starts to scroll. */
export function takeTouch(touchId: number): void {
    taken.add(touchId);
    const letGo = holds.get(touchId);
    holds.delete(touchId);
    for (const release of letGo ?? []) release();
}

input.on('begin', ({ id }) => taken.delete(id));
input.on('cancel', ({ id }) => takeTouch(id));

/** Calls `tell` with the innermost control under each tap, before anybody else hears of it. */
export function beforeTap(tell: (target: Control) => void): void {
    const hear = (event: FederatedPointerEvent): void => {
        const target = ownerOf(event.target);
        if (target && !taken.has(event.pointerId)) tell(target);
    };
    stage.root.addEventListener(NAMES.tap, event => hear(event as FederatedPointerEvent), { capture: true });
}

/** Whoever is under the mouse and wants to know when it leaves. */
const hovered = new Set<{ control: Control; listener: ControlListener }>();

/** What is closed or hidden under the mouse gets no event of its own. */
frame.add('layout', () => {
    for (const hover of hovered) {
        const { control, listener } = hover;
        if (isSeen(control)) continue;
        hovered.delete(hover);
        const { x, y, button } = input.pointer;
        listener({ control, target: control, x, y, button, touchId: MOUSE, stop: () => {} });
    }
});

/** For `Control.on`. */
export function listen(control: Control, name: ControlEventName, listener: ControlListener): () => void {
    const stop = hearOf(control, name, listener);
    if (name !== 'rollOut') return stop;
    const hover = { control, listener };
    const stops = [
        stop,
        hearOf(control, 'rollOver', () => hovered.add(hover)),
        hearOf(control, 'rollOut', () => hovered.delete(hover)),
    ];
    return () => {
        if (isSeen(control)) hovered.delete(hover); // else it is told in the next frame: it was closed under the mouse
        for (const end of stops) end();
    };
}

function hearOf(control: Control, name: ControlEventName, listener: ControlListener): () => void {
    const hear = (event: FederatedPointerEvent): void => {
        if (name === 'tap' && taken.has(event.pointerId)) return;
        listener({
            control,
            target: ownerOf(event.target) ?? control,
            x: event.global.x,
            y: event.global.y,
            button: event.button,
            touchId: event.pointerId,
            stop: () => event.stopPropagation(),
        });
    };
    control.view.on(NAMES[name], hear);
    return () => control.view.off(NAMES[name], hear);
}

/** Tells when the control is pressed and when it is let go again: released anywhere, or taken by somebody else. */
export function whilePressed(control: Control, tell: (isPressed: boolean, event?: ControlEvent) => void): () => void {
    return control.on('press', event => {
        const held = holds.get(event.touchId) ?? new Set();
        holds.set(event.touchId, held);
        held.add(() => control.isDisposed || tell(false));
        tell(true, event);
    });
}

input.on('end', ({ id }) => {
    const letGo = holds.get(id);
    holds.delete(id);
    for (const release of letGo ?? []) release();
});

/** Calls `act` once the control has been held for `ms` without moving away; that touch is then no tap. */
export function onLongPress(control: Control, act: ControlListener, ms = 800): () => void {
    let timer: Timer | null = null;
    const stop = whilePressed(control, (_, event) => {
        clock.cancel(timer);
        timer = null;
        if (!event) return;
        timer = clock.after(ms, () => {
            const touch = input.touches.get(event.touchId);
            if (control.isDisposed || !touch || !isSteady(touch)) return;
            takeTouch(event.touchId);
            act(event);
        });
    });
    return () => {
        clock.cancel(timer);
        stop();
    };
}

export function onDoubleTap(control: Control, act: ControlListener, ms = 400): () => void {
    let last = Number.NEGATIVE_INFINITY;
    return control.on('tap', event => {
        if (clock.now - last > ms) last = clock.now;
        else {
            last = Number.NEGATIVE_INFINITY;
            act(event);
        }
    });
}

interface DragListeners {
    start?(touch: Touch): void;
    move(touch: Touch): void;
    /** Released, or taken away by the device. */
    end?(touch: Touch): void;
}

/** Follows a finger that went down on the control wherever it goes, until it is lifted. */
export function onDrag(control: Control, { start, move, end }: DragListeners): () => void {
    let stopFollowing = (): void => {};
    const stop = control.on('press', ({ touchId }) => {
        const touch = input.touches.get(touchId);
        if (!touch) return;
        stopFollowing();
        const isOurs = (tell: ((touch: Touch) => void) | undefined) => (other: Touch) => {
            if (other.id === touchId) tell?.(other);
        };
        const finish = isOurs(last => {
            stopFollowing();
            end?.(last);
        });
        const followers = [input.on('move', isOurs(move)), input.on('end', finish), input.on('cancel', finish)];
        stopFollowing = () => {
            for (const remove of followers) remove();
        };
        start?.(touch);
    });
    control.onDispose(() => stopFollowing());
    return () => {
        stopFollowing();
        stop();
    };
}

/** Fingers tremble. */
const STEADY = 12;

/** Whether a finger has stayed where it went down: it taps, and moves nothing. */
export const isSteady = ({ x, y, startX, startY }: Touch): boolean => Math.hypot(x - startX, y - startY) <= STEADY;

/** The touch of the mouse has this id in all browsers. */
const MOUSE = 1;

function isSeen(control: Control): boolean {
    for (let at: Container | null = control.view; at; at = at.parent) if (!at.visible) return false;
    return control.isOnStage;
}

function ownerOf(view: Container | null): Control | null {
    for (let at = view; at; at = at.parent) {
        const control = owners.get(at);
        if (control) return control;
    }
    return null;
}
