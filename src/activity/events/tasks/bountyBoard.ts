import { cm } from '#core/cm';
import { checkCondition } from '#core/conditions/checkCondition';
import type { In } from '#core/contracts/messages';
import { gd } from '#core/gd';
import type { Row } from '#core/tables/Row';

export type Bounty = NonNullable<In<4118>['tasks'][number]>;

const [MERGED, ROLE_DAYS] = [160, 164];
const EVERY_DAY = 99;
const [OPEN, READY, TAKEN] = [0, 1, 2];

export const isDaily = ({ cfgId }: Bounty): boolean => cm.hefuxuanshang[cfgId]?.day === EVERY_DAY;

/** Whether a bounty is offered today. */
function isOffered({ cfgId }: Bounty, { showType, startTime }: Row<'activitys'>): boolean {
    const row = cm.hefuxuanshang[cfgId];
    if (!row || !checkCondition(row.condition)) return false;
    const { hefuDay, createDay } = gd.serv;
    if (showType === MERGED) return row.day === hefuDay || row.day === EVERY_DAY;
    return showType !== ROLE_DAYS || row.day === createDay - startTime + 1;
}

/** The one bounty of each type that goes on, or its last one; the claimable ones first. */
export function bountyBoard(bounties: In<4118>['tasks'], activity: Row<'activitys'>): Bounty[] {
    const types = new Map<number, Bounty[]>();
    for (const bounty of bounties) {
        if (!bounty || !isOffered(bounty, activity)) continue;
        const type = cm.hefuxuanshang[bounty.cfgId]?.type ?? 0;
        types.set(type, [...(types.get(type) ?? []), bounty]);
    }
    const order = ({ status }: Bounty): number => [READY, OPEN, TAKEN].indexOf(status);
    return [...types]
        .sort(([a], [b]) => a - b)
        .flatMap(([, all]) => {
            const sorted = all.sort((a, b) => a.id - b.id);
            return sorted.find(({ status }) => status < TAKEN) ?? sorted[sorted.length - 1] ?? [];
        })
        .sort((a, b) => order(a) - order(b) || Number(isDaily(b)) - Number(isDaily(a)));
}
