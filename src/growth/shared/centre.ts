import type { Control } from '#kit/Control';

/** Puts a window into the middle of the stage: only those of `PopUpBase` are placed by themselves. */
export function centre(window: Control, width: number, height: number): void {
    Object.assign(window, { x: Math.floor((width - window.width) / 2), y: Math.floor((height - window.height) / 2) });
}
