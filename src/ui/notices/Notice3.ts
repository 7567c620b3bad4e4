import type { Group } from '#kit/Group';
import { isUnderWindow } from '../manager/openWindows';
import { refusalsTop } from './ErrorNotice';
import { QueuedNotice } from './QueuedNotice';

const SIZE = { width: 360, height: 40 };
/** Below the line that counts the kill by which a task was finished. */
const BELOW = 36;

/** Announcements in large letters, and finished tasks. */
export class Notice3 extends QueuedNotice {
    constructor(layer: Group) {
        super(layer, 26, 2600);
    }

    initPosition(width: number, height: number): void {
        Object.assign(this, { x: width / 2, y: refusalsTop(height) + BELOW });
    }

    protected override isCovered(): boolean {
        return isUnderWindow({ ...SIZE, x: this.x - SIZE.width / 2, y: this.y });
    }
}
