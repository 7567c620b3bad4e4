import type { Control } from '../Control';
import { Group } from '../Group';
import { Image } from '../Image';
import { Label } from '../Label';
import { tiles, vertical } from '../layouts';
import type { SceneState } from './scene';

/** Shows controls side by side, each with a line of text below it. */
export const specimens =
    (make: () => Record<string, Control>): SceneState =>
    place => {
        const back = place.addChild(new Image('panel'));
        Object.assign(back, { left: 30, right: 30, top: 30, bottom: 30 });
        const table = place.addChild(new Group());
        table.layout = tiles({ gapX: 40, gapY: 34, align: 'center' });
        Object.assign(table, { left: 80, right: 80, top: 80 });
        for (const [caption, control] of Object.entries(make())) {
            const label = new Label(caption);
            Object.assign(label, { size: 14, color: 0xa6a6a6 });
            const cell = table.addChild(new Group());
            cell.layout = vertical({ gap: 8, align: 'center' });
            cell.addChild(control);
            cell.addChild(label);
        }
    };

/** Sets several properties at once. */
export const make = <C extends Control>(control: C, values: Partial<C>): C => Object.assign(control, values);
