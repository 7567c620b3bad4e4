import type { Page } from 'playwright-core';
import type { Control } from '#kit/Control';
import type { Group } from '#kit/Group';

/**
 * Where a text stands on the page, the uppermost if there are several; `null`: it can't be seen. What says just this comes
 * before whoever has this name on the map, and both before what says more, such as the name that a mouse reads on a button.
 */
export const findText = (page: Page, text: string): Promise<{ x: number; y: number } | null> =>
    page.evaluate(wanted => {
        if (!window.client) return null;
        const { baseLayer, emIns, scene, stage } = window.client;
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
        const meet = (): { x: number; y: number } | undefined => {
            const [chest, { scrollX, scrollY, curscale }] = [40, scene];
            return Object.values(emIns.getAllEntity())
                .filter(({ fighterObject }) => fighterObject.name === wanted)
                .map(({ x, y }) => ({ x: (x + scrollX) * curscale, y: (y - chest + scrollY) * curscale }))
                .find(({ x, y }) => x > 0 && y > 0 && x < stage.width && y < stage.height);
        };
        for (const layer of Reflect.get(baseLayer, 'layers').values()) look(layer);
        const place = (control: Control | null) => control?.toStage(control.width / 2, control.height / 2);
        const shown = place(exact) ?? meet() ?? place(found);
        return shown ? stage.toPage(shown) : null;
    }, text);
