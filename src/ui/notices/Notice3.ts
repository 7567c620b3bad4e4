import type { Group } from '#kit/Group';
import { QueuedNotice } from './QueuedNotice';

/** Announcements in large letters, and finished tasks. */
export class Notice3 extends QueuedNotice {
    constructor(layer: Group) {
        super(layer, 26, 2600);
    }

    initPosition(width: number, height: number): void {
        Object.assign(this, { x: width / 2, y: height * 0.22 });
    }
}
