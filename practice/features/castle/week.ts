const [MINUTE, DAY] = [60_000, 86_400_000];
const WEEK = 7 * DAY;
const SATURDAY = 6;
const STARTS = 20;
/** How long a siege lasts, in ms. */
export const LASTS = 60 * MINUTE;
/** How long the winners share out what they have won. */
export const SHARING = 5 * DAY;

/** When the next siege begins, in ms; one that runs is still the next. */
export function nextSiege(now: number): number {
    const start = new Date(now);
    start.setDate(start.getDate() + ((SATURDAY - start.getDay() + 7) % 7));
    start.setHours(STARTS, 0, 0, 0);
    if (start.getTime() + LASTS <= now) start.setDate(start.getDate() + 7);
    return start.getTime();
}

export const lastSiege = (now: number): number => nextSiege(nextSiege(now) - WEEK - 2 * DAY);
