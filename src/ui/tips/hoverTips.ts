import { Capability } from '#core/Capability';
import type { Control } from '#kit/Control';
import type { ControlEvent } from '#kit/touch';
import { TipKind, TipsManager } from './TipsManager';

/** Opens a tip while the mouse is over a control, or on touch screens by a tap. Answers the function that stops it. */
export function tipOn(control: Control, open: (event: ControlEvent) => void): () => void {
    const close = (): void => TipsManager.Instance.closeTip();
    const stops = Capability.mobileUI
        ? [control.onTap(open)]
        : [control.on('rollOver', open), control.on('rollOut', close)];
    return () => {
        for (const stop of stops) stop();
    };
}

interface HoverText {
    text: string;
    clear(): void;
}

const texts = new WeakMap<Control, HoverText>();

/** Shows a text while the mouse is over a control; an empty one ends that. */
export function normalTips(control: Control, text: string, from = 3): void {
    const known = texts.get(control);
    if (!text) known?.clear();
    else if (known) known.text = text;
    else texts.set(control, hover(control, text, from));
}

function hover(control: Control, text: string, from: number): HoverText {
    const close = (): void => TipsManager.Instance.closeTip();
    const stops = [
        control.on('rollOver', () => {
            const { x, y } = control.toStage();
            TipsManager.Instance.showTips(TipKind.text, own.text, from, x, y);
        }),
        control.on('rollOut', close),
        control.on('press', close), // it would lie on what the button opens
    ];
    const own: HoverText = {
        text,
        clear() {
            for (const stop of stops) stop();
            close();
            texts.delete(control);
        },
    };
    return own;
}
