import type { Group } from '#kit/Group';
import { isUnderWindow } from '../manager/openWindows';
import { QueuedNotice } from './QueuedNotice';

const PLACE = { y: 188, width: 360, height: 40 };

/** Announcements in large letters, and finished tasks. */
export class Notice3 extends QueuedNotice {
    constructor(layer: Group) {
        super(layer, 26, 2600);
    }

    initPosition(width: number, _height: number): void {
        Object.assign(this, { x: width / 2, y: PLACE.y });
    }

    protected override isCovered(): boolean {
        return isUnderWindow({ ...PLACE, x: this.x - PLACE.width / 2 });
    }
}
