import type { Control } from '#kit/Control';
import type { Long } from '#net/messages/Long';

/** What is dragged. */
export interface DragRecord {
    /** 1 a skill, 2 an item. */
    type: number;
    /** Of the skill or item. */
    id: number;
    /** Of the one item. */
    lid?: Long | null;
    count?: number;
    /** Its place in the bag, or the slot where it is worn. */
    index?: number;
}

/** Something was let go: the data of event 13. */
export class DragEventData {
    constructor(
        /** Where the drag began. */
        readonly target: Control | null,
        readonly targetData: DragRecord,
        /** The kind of place where it began; see `DragManager`. */
        readonly from: number,
        /** Where it ended, on the stage. */
        readonly stopP: { x: number; y: number },
    ) {}
}
