import type { Group } from '#kit/Group';
import { isUnderWindow } from '../manager/openWindows';
import { belowRefusals } from './ErrorNotice';
import { QueuedNotice } from './QueuedNotice';

const SIZE = { width: 360, height: 40 };

/** Announcements in large letters, and finished tasks. */
export class Notice3 extends QueuedNotice {
    constructor(layer: Group) {
        super(layer, 26, 2600);
    }

    /** `top`: where other announcements end. */
    initPosition(width: number, height: number, top = 0): void {
        Object.assign(this, { x: width / 2, y: Math.max(belowRefusals(height), top) });
    }

    protected override isCovered(): boolean {
        return isUnderWindow({ ...SIZE, x: this.x - SIZE.width / 2, y: this.y });
    }
}
