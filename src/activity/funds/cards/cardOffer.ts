import { cm } from '#core/cm';
import { checkCondition } from '#core/conditions/checkCondition';
import type { Row } from '#core/tables/Row';

/** What an activity sells this player as a card for a week or a month: the last of its offers that are for him. */
export function cardOffer(activity: Row<'activitys'> | undefined): Row<'valuecardrewardCfg'> | undefined {
    const offers = Object.values(cm.valuecardrewardCfg[Number(activity?.param)] ?? {});
    return offers.filter(({ conditions }) => checkCondition(conditions)).pop();
}
