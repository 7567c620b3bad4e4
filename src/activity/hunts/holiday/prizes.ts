import { cm } from '#core/cm';
import { Logic } from '#core/Logic';
import type { Row } from '#core/tables/Row';

/** The prizes of a hunt that stand in one list, in their order. */
export const prizesIn = (activityId: number, group: number): Row<'treasuryReward'>[] =>
    Object.values(cm.treasuryReward[activityId] ?? {})
        .filter(({ showGroup, conditions }) => showGroup === group && Logic.checkCondition(conditions))
        .sort((a, b) => a.showId - b.showId);
