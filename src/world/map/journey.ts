import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import { clock } from '#platform/clock';

/** Ms within which the server flies the player; after that it has refused. */
const PATIENCE = 5000;
/** Ms after the arrival within which all who are there come into view. */
const LOOKS_AROUND = 2000;

/** What the player does where it has asked to be flown. */
let plan: { begin(): void; until: number } | null = null;
let prey = { monsterId: 0, until: 0 };
let decision = 0;

const planFor = (begin: () => void): void => {
    plan = { begin, until: clock.now + PATIENCE };
};

export const journey = {
    /** Walks on to a cell of that map. */
    plan(mapId: number, x: number, y: number): void {
        planFor(() => mapId === gd.map.curMapId && gd.map.gotoStagePoint(x, y, mapId, true));
    },

    /** Begins with this monster, if it fights by itself, and has the keys for it. */
    comeFor(monsterId: number): void {
        planFor(() => {
            prey = { monsterId, until: clock.now + LOOKS_AROUND };
            gd.player.sendNotif(Notif.systemButtonsFold, false);
        });
    },

    /** Whom the player has just come for; 0: nobody. */
    get prey(): number {
        return clock.now <= prey.until ? prey.monsterId : 0;
    },

    preyFound(): void {
        prey.until = 0;
    },

    /** Another number whenever it is decided anew where the player goes. */
    get decision(): number {
        return decision;
    },

    cancel(): void {
        plan = null;
        decision++;
    },

    /** The player has been flown somewhere. */
    goOn(): void {
        const due = plan;
        plan = null;
        if (due && clock.now <= due.until) due.begin();
    },
};
