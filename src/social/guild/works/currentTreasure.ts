import { cm } from '#core/cm';
import { Logic } from '#core/Logic';
import type { Row } from '#core/tables/Row';

/** The treasure that the guild may escort now: the last one that is open. */
export const currentTreasure = (): Row<'unionYaBiao'> | undefined =>
    Object.values(cm.unionYaBiao)
        .filter(({ condition1 }) => Logic.checkCondition(condition1))
        .pop();
