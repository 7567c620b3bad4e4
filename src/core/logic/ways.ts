import { cm } from '../cm';
import { checkCondition } from '../conditions/checkCondition';
import type { WayVo } from '../contracts/types';
import type { Row } from '../tables/Row';
import { readNumbers } from '../text/lists';

/** Ways that can be taken come first. */
export const sortWayVo = (first: WayVo, second: WayVo): number => second.condOK - first.condOK;
/** Recommended ways come first. */
export const sortWayVo2 = (first: WayVo, second: WayVo): number => second.recommend - first.recommend;

/** The rows of stores that sell it to this player. */
export function offersOf({ storeId, condition }: Row<'wayGeter'>): Row<'store'>[] {
    if (!condition) return [];
    const conditions = condition.split('#');
    return storeId.split('#').flatMap((id, at) => (checkCondition(conditions[at]) && cm.store[id]) || []);
}

/** The ways to get an item other than buying it, the best ones first. */
export const getWayVos = (row: Row<'wayGeter'>): WayVo[] =>
    readNumbers(row.iconLink)
        .flatMap(id => cm.iconLinker[id] ?? [])
        .map(({ txt, link, conditions, recommend }) => {
            return { txt, link, conditions, recommend, condOK: checkCondition(conditions) ? 1 : 0 };
        })
        .sort((first, second) => sortWayVo2(first, second) || sortWayVo(first, second));
