import { ActivityTimeUtil, runningActivities } from '#core/ActivityTimeUtil';
import { activitiesBy } from '#core/activitiesBy';
import { cm } from '#core/cm';
import { checkCondition } from '#core/conditions/checkCondition';
import { gd } from '#core/gd';
import { madeOf } from '#core/madeOf';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { ELSEWHERE } from '../model/ActivityGoals';
import { hasPage } from './pageOf';

type Activity = Row<'activitys'>;

const Show = { lockedFund: 1002, angelFund: 100201, jointPass: 100209, purchase: 100210 } as const;
const Type = { pack: 1, hubPack: 1091, fund: 501, pass: 1006, angelFund: 1002 } as const;
const RECHARGES = 172;
const MILLION = 20002;
const PICKS = 20004;
const ONLINE: readonly number[] = [10002, 10003, 100021, 10006];
/** Activities that are shown inside another one's page. */
const WITHOUT_TAB: readonly number[] = [30004];

/** Show types that share one tab -> where their page finds them all. */
const JOINT = [
    [220, 'charge3to4'],
    [222, 'hefuleichong'],
    [20139, 'xinchunleichong'],
    [20140, 'guoqingleichong'],
] as const;

/** Whether a reward for time online is left. */
function hasOnlineGifts(id: number): boolean {
    const all = Object.values(cm.onlineTime).filter(({ actType }) => actType === id);
    return (gd.activity.onlineTimeInfo[id]?.rewardCfgIds.length ?? Number.NEGATIVE_INFINITY) < all.length;
}

/** Activities that another one of their group shows inside its page. */
const shownInside = madeOf(
    'activitys',
    table =>
        new Set(
            Object.values(table).flatMap(({ group, showGroup }) =>
                readNumbers(showGroup).filter(id => table[id]?.group === group),
            ),
        ),
);

/** Whether a window of activities has something to show of this one. */
export function isListed(row: Activity, isHub: boolean): boolean {
    const { id, group, showType, activityType } = row;
    const isElsewhere = ELSEWHERE.includes(showType) || (!isHub && shownInside().has(id));
    if (isElsewhere || !ActivityTimeUtil.checkActivityState(row) || !hasPage(row)) return false;
    if (!checkCondition(row.conditions)) return !isHub && showType === Show.lockedFund;
    if (row.isNotShow) return false;
    if (activityType === Type.fund && gd.activity.checkFinshTouzi(id, group)) return false;
    if (activityType === Type.angelFund && !gd.activity.checkTianShiTouZiShow(id)) return false;
    if (activityType === Type.pass && !isPassListed(row, isHub)) return false;
    const isOwnFund = !isHub && showType === Show.angelFund && activityType !== Type.angelFund;
    if (isOwnFund && gd.activity.checkFinishTianShiTouZi(id, group)) return false;
    if (isHub && showType === Show.purchase && !gd.activity.checkActivityPurchargeGiftShow(id)) return false;
    if (ONLINE.includes(showType) && !hasOnlineGifts(id)) return false;
    return showType !== RECHARGES || gd.activity.checkLeichongActNew(id) !== null;
}

/**
 * The activities of a group that a window shows, in the order of their tabs. `isHub`: for the windows with tabs of their own
 * above, which list some kinds one by one.
 */
export function listActivities(group: number, isHub: boolean): Activity[] {
    const joint = new Map<number, Activity[]>();
    for (const [showType, field] of isHub ? JOINT.slice(0, 1) : JOINT) {
        const all: Activity[] = [];
        gd.activity[field][group] = all;
        joint.set(showType, all);
    }

    const listed: Activity[] = [];
    for (const row of activitiesBy('group', group)) {
        if (!isListed(row, isHub)) continue;
        const all = joint.get(row.showType);
        if (all && all.push(row) > 1) continue;
        if (!isHub && row.showType === MILLION) ActivityModel.ins().send239(row.id);
        if (!isHub && row.showType === PICKS) ActivityModel.ins().send226(row.id);
        listed.push(row);
    }
    return listed.sort((a, b) => a.index - b.index);
}

const isPassListed = ({ id, showType }: Activity, isHub: boolean): boolean =>
    showType === Show.jointPass ? !isHub : gd.activity.checkHideJianghuPanel(id);

/** Everything that runs in a group, whether it has a page of its own or not. */
export const runningIn = (group: number): Activity[] => runningActivities(activitiesBy('group', group));

/** Packs that are sold out stay listed, but lose their tab. */
export function hasTab({ id, activityType, param }: Activity, isHub: boolean): boolean {
    if (!isHub && WITHOUT_TAB.includes(id)) return false;
    if (!isHub && activityType === Type.angelFund) return gd.activity.checkTianShiTouZiShow(id);
    if (activityType !== Type.pack && !(isHub && activityType === Type.hubPack)) return true;
    return String(param)
        .split(/[#&]/) // "&" joins packs that are sold together
        .flatMap(goods => cm.store[goods] ?? [])
        .some(goods => checkCondition(goods.showCondition) && gd.store.getLimitCount(goods) > 0);
}
