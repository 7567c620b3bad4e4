import { Capability } from '#core/Capability';
import type { Group } from '#kit/Group';
import { QueuedNotice } from './QueuedNotice';

/** What the whole server should know. */
export class AnnounceSpecial extends QueuedNotice {
    constructor(layer: Group) {
        super(layer, 24, 4000);
    }

    initPosition(width: number, _height: number): void {
        Object.assign(this, { x: width / 2, y: Capability.mobileUI ? 130 : 160 });
    }
}
