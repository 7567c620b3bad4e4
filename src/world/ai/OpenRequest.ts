import { gd } from '#core/gd';
import { clock } from '#platform/clock';

/** Ms after which an unanswered request counts as lost. */
const LOST = 5000;

/** Keeps what is decided in every look around from being asked of the server again and again: some of it costs items. */
export class OpenRequest {
    private askedAt = Number.NEGATIVE_INFINITY;
    private mapId = 0;

    /** Asks, unless it did so a moment ago on the same map. */
    once(ask: () => void): void {
        const { curMapId } = gd.map;
        if (this.mapId === curMapId && clock.now - this.askedAt < LOST) return;
        this.askedAt = clock.now;
        this.mapId = curMapId;
        ask();
    }
}
