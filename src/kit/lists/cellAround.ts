import type { Control } from '../Control';
import { ItemRenderer } from './ItemRenderer';

/** The cell that a control stands in: it is used again for other things. */
export function cellAround(control: Control): ItemRenderer | null {
    let around = control.parent;
    while (around && !(around instanceof ItemRenderer)) around = around.parent;
    return around;
}
