import { cm } from '#core/cm';
import { globalText } from '#core/globalValue';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';
import type { LeagueBattleBean } from '#net/messages/groups/LeaguebattleModel';
import { battlesOf, today } from '../bracket';

const COST = 43348;
const USUAL = '1315#1';

/** Round -> the day's record of matches, and how many of them are for betting. */
const ROUNDS: Readonly<Record<number, readonly [record: number, most: number]>> = {
    1: [0, Number.POSITIVE_INFINITY],
    2: [1, 4],
    3: [2, 2],
    4: [3, 1],
    5: [6, Number.POSITIVE_INFINITY],
    6: [7, Number.POSITIVE_INFINITY],
};

/** What one bet costs. */
export const betCost = (): string => globalText(COST) || USUAL;

/** The days of the league on which bets are taken. */
export const bettingDays = (): Row<'dftime'>[] =>
    Object.values(cm.dftime).filter(({ taotai, juesai, jingcai }) => jingcai && (taotai || juesai));

export const roundOf = ({ jingcai }: Row<'dftime'>): number => readNumbers(jingcai)[0] ?? 0;

/** Today's round, or else the latest one. */
export function currentRound(): number {
    const last = bettingDays()
        .filter(({ day }) => day <= today())
        .at(-1);
    return last ? roundOf(last) : 1;
}

export function getBattleBeans(round: number, zone: number): LeagueBattleBean[] {
    const [record = -1, most = 0] = ROUNDS[round] ?? [];
    return (battlesOf(record, zone) ?? []).slice(0, most);
}
