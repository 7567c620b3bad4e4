import type { Page } from 'playwright-core';
import type { Control } from '#kit/Control';
import type { Group } from '#kit/Group';

/** Where a text stands on the page, the uppermost if there are several; `null`: it can't be seen. */
export const findText = (page: Page, text: string): Promise<{ x: number; y: number } | null> =>
    page.evaluate(wanted => {
        if (!window.client) return null;
        const { baseLayer, stage } = window.client;
        let found: Control | null = null;
        const look = (control: Control): void => {
            if (!control.visible || !control.isOnStage) return;
            const { label, text } = control as { label?: unknown; text?: unknown };
            if (String(text ?? label ?? '').includes(wanted)) found = control;
            for (const child of (control as Partial<Group>).children ?? []) look(child);
        };
        for (const layer of Reflect.get(baseLayer, 'layers').values()) look(layer);
        const shown = found as Control | null;
        return shown && stage.toPage(shown.toStage(shown.width / 2, shown.height / 2));
    }, text);
