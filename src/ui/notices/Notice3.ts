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

    initPosition(width: number, height: number): void {
        Object.assign(this, { x: width / 2, y: belowRefusals(height) });
    }

    protected override isCovered(): boolean {
        return isUnderWindow({ ...SIZE, x: this.x - SIZE.width / 2, y: this.y });
    }
}
