import { cm } from '#core/cm';
import { gd } from '#core/gd';
import type { Row } from '#core/tables/Row';

export type Floor = Row<'tongtian'>;

/** A floor's row is this number plus its own. */
const GROUND = 100_000;
const FIRST = GROUND + 1;
export const floorNumber = (id: number): number => id - GROUND;

/** The floor that comes next, else the top one. */
export function floorAhead(): { floor: Floor | undefined; isPassed: boolean } {
    const { cfgId } = gd.tongtianroad;
    const next = cm.tongtian[cfgId > 0 ? cfgId + 1 : FIRST];
    return { floor: next ?? cm.tongtian[cfgId], isPassed: !next };
}

/** Floors that share a daily reward: the first one's row, and the number of the last one's. */
export interface DailyGroup {
    cfg: Floor;
    top: number;
}

export function dailyGroups(): DailyGroup[] {
    const groups = new Map<number, DailyGroup>();
    for (const row of Object.values(cm.tongtian)) {
        const known = groups.get(row.type);
        if (known) known.top = row.id;
        else groups.set(row.type, { cfg: row, top: row.id });
    }
    return [...groups].sort(([a], [b]) => a - b).map(([, group]) => group);
}

const [STEP, SHOWN, LAST] = [5, 10, 101_500];

/** Every fifth floor from the player's own on. */
export function milestones(): Floor[] {
    const { cfgId } = gd.tongtianroad;
    const first = cfgId <= GROUND + STEP ? GROUND + STEP : cfgId - (cfgId % STEP);
    const found: Floor[] = [];
    for (let id = first; id <= LAST && found.length < SHOWN; id += STEP) {
        const row = cm.tongtian[id];
        if (row) found.push(row);
    }
    return found;
}

/** Whether the floor of this row leads to another one. */
export const floorAfter = (id: number): number => cm.tongtian[id]?.nextId ?? 0;
