import { ACTIVITY_PAGES, LOGIN_REWARD_PAGES } from '#core/registries/activityPages';
import type { Row } from '#core/tables/Row';
import { classNamed, isBuilt } from '#ui/classes';
import { UIBase } from '#ui/UIBase';

type Activity = Row<'activitys'>;

const LOGIN_REWARD = 19824;

/** Only the window of activities shows the gifts of merged servers, not the hubs. */
const MERGED = 5;

const nameOf = ({ showType, group }: Activity): string | undefined =>
    showType === LOGIN_REWARD ? LOGIN_REWARD_PAGES[group] : ACTIVITY_PAGES[showType];

/** The class of an activity's page; `null`: it has none. */
export function pageOf(row: Activity, isHub = false): (new () => UIBase) | null {
    const name = nameOf(row);
    const isElsewhere = isHub && row.showType === LOGIN_REWARD && row.group === MERGED;
    return name === undefined || isElsewhere ? null : classNamed(name, UIBase);
}

/** Its page is still to come, so nobody can open it. */
export function isComing(row: Activity): boolean {
    const name = nameOf(row);
    return name !== undefined && !isBuilt(name);
}

/** False: another activity's page shows it, or its own is still to come, so nothing leads there. */
export function hasPage(row: Activity): boolean {
    const name = nameOf(row);
    return name === undefined ? row.showType > 0 : isBuilt(name);
}
