import type { Player } from '../field/Player';
import type { Session } from '../Session';

/** What a newcomer may try: recycling by itself. */
const RECYCLING = 2;
/** Seconds from the role's first moment on. */
const LASTS = 1800;

/** Tells a newcomer how long the privilege can still be tried. */
export function tellTrials(session: Session, { role }: Player): void {
    const endTime = role.createdAt + LASTS;
    if (endTime * 1000 <= session.server.date) return;
    session.send(10064, { type: RECYCLING, isOpen: 1, endTime, params: [] });
    session.send(8070, { rangePickEndTime: 0, autoRecyclingEndTime: endTime });
}
