import { cm } from '#core/cm';
import { Logic } from '#core/Logic';
import type { Row } from '#core/tables/Row';

/** What a hunt on a map shows of its prizes, in their order. */
export const shownRewards = (activity: number): Row<'treasuryReward'>[] =>
    Object.values(cm.treasuryReward[activity] ?? {})
        .filter(({ conditions, showGroup }) => showGroup === 1 && Logic.checkCondition(conditions))
        .sort((a, b) => a.showId - b.showId);
