import { cm } from '#core/cm';
import type { LeagueUnionBean } from '#core/contracts/messages';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import type { Row } from '#core/tables/Row';
import type { LeagueBattleBean } from '#net/messages/groups/LeaguebattleModel';

/* The league's zones, days and matches. */

const ZONES = 43365;
const NAMES = ['白虎区', '青龙区', '朱雀区', '玄武区'];
const ZONE_KEYS = ['saiQu1', 'saiQu2', 'saiQu3', 'saiQu4'] as const;

/** The names of the zones 1 to 4. */
export function zoneNames(): string[] {
    const names = [...NAMES];
    for (const entry of globalText(ZONES).split('&')) {
        const [zone, name] = entry.split('#');
        if (name) names[Number(zone) - 1] = name;
    }
    return names;
}

const now = (): Date => new Date(DateUtil.serverNow());
export const today = (): number => now().getDate();
export const month = (): number => now().getMonth() + 1;

/** The league's days from today on; the first one of a kind says when it is fought next. */
export const daysAhead = (): Row<'dftime'>[] => Object.values(cm.dftime).filter(({ day }) => day >= today());

/** A zone's matches of one of the league's days; `null`: that day has none yet. */
export function battlesOf(record: number, zone: number): LeagueBattleBean[] | null {
    const zones = gd.leaguebattleData.taoTaiBattleInfo[record];
    const key = ZONE_KEYS[zone - 1];
    return zones && key ? zones[key].filter(battle => battle !== null) : null;
}

export const sidesOf = (battles: readonly LeagueBattleBean[]): LeagueUnionBean[] =>
    battles.flatMap(({ unions }) => unions.flatMap(guild => guild ?? []));
