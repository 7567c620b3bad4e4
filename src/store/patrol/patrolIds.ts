import type { Row } from '#core/tables/Row';

/** Rows of `patrolMap` that are no places. */
export const Patrol = { product: 100001, revives: 200001, strikesBack: 200002, timing: 300001 } as const;
/** Lists of `patrolMaps`. */
export const PatrolList = { slots: 4, places: 5 } as const;

/** A slot of the route and the place in it; 0: none yet. */
export interface PatrolSlot {
    cfgId: number;
    xunhangId: number;
}

export type PatrolRow = Row<'patrolMaps'>;
