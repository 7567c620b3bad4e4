import { clock } from '#platform/clock';
import { Button } from '../Button';
import type { Control } from '../Control';
import { Group } from '../Group';
import { Image } from '../Image';
import { Label } from '../Label';
import { RadioButton } from '../RadioButton';
import { Component } from '../skins/Component';
import { beforeTap } from '../touch';
import { ItemRenderer } from './ItemRenderer';
import type { Movable } from './ScrollFinger';

/** What the player can scroll. */
export interface Scrolled {
    readonly control: Control;
    readonly axes: Movable['axes'];
    /** What it shows. */
    readonly viewport: Control | null;
    readonly isAtStart: boolean;
    toStart(): void;
}

/** Ms that the server may take to answer a choice. */
const PATIENCE = 3000;
const TIME = /\d+(?=[:：天小时分秒])|:\d+/g;

/** Whatever isn't at its start. */
const away = new Set<Scrolled>();
/** What was in view when the player chose something else. */
const before = new Map<Scrolled, readonly string[]>();
/** Those of them that have been laid out since. */
const changed = new Set<Scrolled>();
let until = 0;

/** For whatever scrolls, when it has moved or been laid out: it begins at its start when the player chooses another thing. */
export function follow(scrolled: Scrolled): void {
    if (scrolled.isAtStart) away.delete(scrolled);
    else away.add(scrolled);
    if (before.has(scrolled)) changed.add(scrolled);
}

/** For what code or a finger moves from now on: it stays where that leaves it. */
export const isPlaced = (scrolled: Scrolled): void => void before.delete(scrolled);

beforeTap(target => {
    before.clear();
    if (target instanceof Button && !isChoice(target)) return; // it does something with what is shown
    const window = windowOf(target);
    for (const scrolled of away) {
        const { control, axes } = scrolled;
        if (!control.isOnStage) away.delete(scrolled);
        else if (windowOf(control) === window && !isIn(target, control)) {
            axes.x.speed = axes.y.speed = 0; // running on, it would show other rows of the same
            before.set(scrolled, read(scrolled.viewport));
        }
    }
    until = clock.now + PATIENCE;
});

/** For the frame, when all is laid out. */
export function beginAnew(): void {
    for (const scrolled of changed) {
        const old = before.get(scrolled);
        if (!old || clock.now > until || !scrolled.control.isOnStage || isSame(old, read(scrolled.viewport))) continue;
        before.delete(scrolled);
        scrolled.toStart();
    }
    changed.clear();
}

/** Whether all is still there but for one row that has changed, come or gone. */
function isSame(old: readonly string[], now: readonly string[]): boolean {
    const left = [...old];
    const kept = now.filter(part => left.includes(part) && left.splice(left.indexOf(part), 1)).length;
    const others = Math.max(now.length, old.length) - kept;
    return others === 0 || (others === 1 && kept > 1);
}

/** Tabs choose, and arrows that turn to the next one. */
const isChoice = (button: Button): boolean => button instanceof RadioButton || /^(tab|arrow)_/.test(button.source);

function isIn(control: Control, around: Control): boolean {
    for (let at: Control | null = control; at; at = at.parent) if (at === around) return true;
    return false;
}

function windowOf(control: Control): Component | null {
    let window: Component | null = null;
    for (let at: Control | null = control; at; at = at.parent) if (at instanceof Component) window = at;
    return window;
}

/** What a control tells; each cell as one. Pictures of skins only mark a row, those with an address belong to a thing. */
function read(control: Control | null): string[] {
    if (!control?.visible) return [];
    if (control instanceof Label) return control.text ? [control.text.replace(TIME, '')] : [];
    if (control instanceof Image) return control.source.includes('/') ? [control.source] : [];
    if (!(control instanceof Group)) return [];
    const parts = control.children.flatMap(read);
    return control instanceof ItemRenderer && parts.length ? [parts.join()] : parts;
}
