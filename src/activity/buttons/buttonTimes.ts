import { ActivityTimeUtil } from '#core/ActivityTimeUtil';
import { cm } from '#core/cm';
import { checkCondition } from '#core/conditions/checkCondition';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';
import { packsLeft } from '../model/ActivityPurchases';
import { linkOf } from './isButtonShown';

type Button = Row<'activebuttons'>;
/** When the time under a button ends, in seconds; `null`: there is none. */
type Rule = (first: number, second: number, row: Button) => number | null | undefined;

const DAY = 86_400_000;
const DOUBLE_REWARDS = 4;
const OPENING_DAYS = 42772;
const OPEN_DAY = 10;
const ROLE_DAY = 264;
const PACKS = 200481;

const now = (): number => DateUtil.serverNow() / 1000;
const started = () => Object.values(gd.activity.conditionActivity);

/** An offer from which something can still be bought. */
const ofPurchase: Rule = (showType, group) =>
    started().find(({ activityId }) => {
        const row = cm.activitys[activityId];
        return row?.showType === showType && row.group === group && packsLeft(activityId).length > 0;
    })?.endTime;

/** Whatever is of the same kind as an activity. */
const ofKind: Rule = activityId => {
    const kind = cm.activitys[activityId];
    return started().find(({ activityId: id, endTime }) => {
        const row = cm.activitys[id];
        const isSame = row?.showType === kind?.showType && row?.group === kind?.group;
        return row && isSame && row.activityType === kind?.activityType && endTime > 0;
    })?.endTime;
};

/** A condition of a kind among those that the button asks for. */
const conditionOf = ({ showCondition }: Button, kind: number): Row<'conditions'> | undefined =>
    showCondition
        .split('&')
        .map(id => cm.conditions[id])
        .find(row => row?.conditionType === kind);

const same = (rule: Rule, ...ids: number[]): Record<number, Rule> => Object.fromEntries(ids.map(id => [id, rule]));

/** Button -> its time; all others show that of their group's first activity. */
const TIMES: Readonly<Record<number, Rule>> = {
    223: () => {
        const info = gd.recharge.doubleRechargeInfo;
        return info && info.alreadyReward.length < DOUBLE_REWARDS ? info.endTime.toNumber() : null;
    },
    // counts down to the siege, and shows nothing while it lasts
    63: () => gd.union.sbkStartTime || null,
    999: () => (gd.arpgInst.dreamlandTime ? now() + gd.arpgInst.dreamlandTime : null),
    ...same(ofPurchase, 100014, 100021, 100024, 100047, 100048, 100052, 100056, 100059, 100064),
    ...same(ofKind, 100025, 100026, 100027, 100028),
    42: () => {
        const [from = 0, to = 0] = readNumbers(globalText(OPENING_DAYS).split('|')[0] ?? '');
        return endOfOpenDay(from, to);
    },
    100054: (_first, _second, row) =>
        endOfOpenDay(1, (readNumbers(conditionOf(row, OPEN_DAY)?.conditionParam ?? '')[0] ?? 0) - 1),
    100058: (_first, _second, row) => {
        const days = readNumbers(conditionOf(row, ROLE_DAY)?.conditionParam2 ?? '')[0] ?? 0;
        const { createDay } = gd.serv;
        if (createDay < 1 || createDay > days) return null;
        const created = gd.player.roleCreateTime * 1000;
        return (created + DateUtil.getNextZeroTime(created) + (days - 1) * DAY) / 1000;
    },
    100068: showType => {
        if (packsLeft(PACKS).length === 0) return null;
        const ends = started().filter(({ activityId }) => cm.activitys[activityId]?.showType === showType);
        return Math.max(0, ...ends.map(({ endTime }) => endTime));
    },
};

const endOfOpenDay = (from: number, to: number): number | null => {
    const { openDay, openTime } = gd.serv;
    return openDay >= from && openDay <= to ? (openTime + to * DAY) / 1000 : null;
};

const ofGroup: Rule = group => {
    const ids = Object.keys(gd.angler.activity_groups[group] ?? {});
    const row = ids.map(id => cm.activitys[id]).find(one => one && checkCondition(one.conditions));
    return row && ActivityTimeUtil.checkActivityLastTime(row)?.endtime;
};

/** Until when the time under a button runs, in seconds of the server; `null`: it shows none. */
export function buttonEnd(row: Button): number | null {
    if (!row.timer) return null;
    const [, first, second] = linkOf(row);
    const end = (TIMES[row.id] ?? ofGroup)(first, second, row) ?? 0;
    return end > now() ? end : null;
}
