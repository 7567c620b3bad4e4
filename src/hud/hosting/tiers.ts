import { cm } from '#core/cm';
import { Logic } from '#core/Logic';
import type { Row } from '#core/tables/Row';

export type Tier = Row<'hosting'>;

const isReached = (tier: Tier | undefined): boolean => tier !== undefined && Logic.checkCondition(tier.condition);

/** Whether this is the highest tier that is reached. */
export const isCurrent = (tier: Tier): boolean => isReached(tier) && !isReached(cm.hosting[tier.id + 1]);

/** How many tiers the list leaves out above, so that the current one is seen with its neighbours. */
export function tiersAbove(tiers: readonly Tier[]): number {
    const current = tiers.map(isCurrent).lastIndexOf(true) + 1;
    return current === tiers.length ? Math.max(0, current - 4) : Math.max(0, current - 1);
}
