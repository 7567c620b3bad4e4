import { gd } from '#core/gd';
import { clock } from '#platform/clock';

/** Ms within which the server flies the player; after that it has refused. */
const PATIENCE = 5000;

/** Where the player was sent on a map that it has yet to enter. */
let destination: { mapId: number; x: number; y: number; until: number } | null = null;

export const journey = {
    plan(mapId: number, x: number, y: number): void {
        destination = { mapId, x, y, until: clock.now + PATIENCE };
    },

    cancel(): void {
        destination = null;
    },

    /** The player's figure has entered a map: goes on to where it was sent. */
    goOn(): void {
        const going = destination;
        destination = null;
        if (going?.mapId === gd.map.curMapId && clock.now <= going.until)
            gd.map.gotoStagePoint(going.x, going.y, going.mapId, true);
    },
};
