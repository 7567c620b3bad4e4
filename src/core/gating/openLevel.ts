import { Capability } from '../Capability';
import { cm } from '../cm';
import { checkCondition } from '../conditions/checkCondition';
import { gd } from '../gd';
import { onPlatform } from '../platforms';
import type { Row } from '../tables/Row';

const LEAGUE_WINDOW = 569;
const TOUCH_WINDOW = 504;
const LEAGUE_CONDITION = 2830000;

const rowOf = (id: number, sub: number): Row<'open_level'> | undefined => cm.open_level[id]?.[sub];

/** Whether a feature, or a tab of it, is open. What the table doesn't name is open. */
export function checkOpenLevel(id: number, sub = 0, _unused = 0, showErr = false): boolean {
    const row = rowOf(id, sub);
    return !row || (!onPlatform(row.platform) && checkCondition(row.openCondition, showErr));
}

/** Whether a tab or page is listed at all. */
export function checkShowPageBtn(id: number, sub = 0): boolean {
    const row = rowOf(id, sub);
    if (!row?.conceal) return true;
    if (onPlatform(row.platform)) return false;
    if (id === TOUCH_WINDOW && sub === 0) return Capability.mobileUI;
    if (id === LEAGUE_WINDOW && sub === 1) return isLeagueShown();
    return checkCondition(row.conceal);
}

/** The league's page: outside its match days, for those who are still in. */
function isLeagueShown(): boolean {
    const league = gd.leaguebattleData;
    if (!league.isNoBiSaiTime()) return false;
    return (
        league.getReadyDay() === 1 || (checkCondition(LEAGUE_CONDITION) && !league.isTaotai() && league.getIsBiSai())
    );
}

/** Whether a menu entry's button shows by its own condition; without a row it doesn't. */
export function checkOpenLevelByUIBtn(id: number, sub = 0, _unused = 0, _showErr = false): boolean {
    const row = rowOf(id, sub);
    return row !== undefined && !onPlatform(row.platform) && checkCondition(row.displaybutton);
}

/** Whether a menu entry's button shows. */
export function checkShowBtn(id: number, sub = 0, _unused = 0, showErr = false): boolean {
    const row = rowOf(id, sub);
    if (!row) return true;
    return row.displaybutton ? checkOpenLevelByUIBtn(id, sub, 0, showErr) : checkShowPageBtn(id, sub);
}

/** The row of a tab, or of a tab inside it. */
export const getOpenLevelConfig = (id: number, tab = 0, subTab = 0): Row<'open_level'> | null =>
    (subTab > 0 ? rowOf(100 * id + tab, subTab) : rowOf(id, tab)) ?? null;
