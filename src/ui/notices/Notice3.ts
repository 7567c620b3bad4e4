import type { Group } from '#kit/Group';
import { QueuedNotice } from './QueuedNotice';

/** Announcements in large letters, and finished tasks. */
export class Notice3 extends QueuedNotice {
    constructor(layer: Group) {
        super(layer, 26, 2600);
    }

    initPosition(width: number, _height: number): void {
        Object.assign(this, { x: width / 2, y: 188 });
    }
}
