import type { Page } from 'playwright-core';
import type { Control } from '#kit/Control';
import type { Group } from '#kit/Group';

/**
 * Where a text stands on the page, the uppermost if there are several; `null`: it can't be seen. What says just this comes
 * before what says more, such as the name that a mouse reads on a button.
 */
export const findText = (page: Page, text: string): Promise<{ x: number; y: number } | null> =>
    page.evaluate(wanted => {
        if (!window.client) return null;
        const { baseLayer, stage } = window.client;
        let found: Control | null = null;
        let exact: Control | null = null;
        const look = (control: Control): void => {
            if (!control.visible || !control.isOnStage) return;
            const { label, text } = control as { label?: unknown; text?: unknown };
            const says = String(text ?? label ?? '');
            if (says.includes(wanted)) found = control;
            if (says === wanted) exact = control;
            for (const child of (control as Partial<Group>).children ?? []) look(child);
        };
        for (const layer of Reflect.get(baseLayer, 'layers').values()) look(layer);
        const shown = (exact ?? found) as Control | null;
        return shown && stage.toPage(shown.toStage(shown.width / 2, shown.height / 2));
    }, text);
