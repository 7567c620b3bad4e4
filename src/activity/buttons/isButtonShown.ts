import { activitiesBy } from '#core/activitiesBy';
import { Capability } from '#core/Capability';
import { cm } from '#core/cm';
import { checkCondition } from '#core/conditions/checkCondition';
import { gd } from '#core/gd';
import { UIType } from '#core/registries/UIType';
import { isMiniGame, js_gameVars } from '#core/settings';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';
import { Vars } from '#core/Vars';
import { adapterFunction } from '#platform/host';
import { hasWindow } from '#ui/hasWindow';
import { isListed } from '../framework/listActivities';
import { ActivityRemindManager } from './ActivityRemindManager';

type Button = Row<'activebuttons'>;

/** Buttons that open no window. */
export const Special = { service: 228, community: 111, dreamland: 999, reminder: 1002 } as const;
const WITHOUT_WINDOW: readonly number[] = Object.values(Special);
export const ACTIVITY_WINDOW = 536;
const [FIRST_RECHARGES, THREE_DAYS, OPENING_GIFT] = [17020, 173001, 200278];
const [IDENTITY, LEAGUE] = [9, 248];
const TAKEN = 2;
/** Of a task. */
const HANDED_IN = 4;

/** The window that a button opens, and what it is opened with. */
export const linkOf = ({ data }: Button): readonly [uiType: number, first: number, second: number] => {
    const [uiType = 0, first = 0, second = 0] = data.split('#').map(field => Number(field) || 0);
    return [uiType, first, second];
};

/** Mini-game hosts may have a customer service of their own. */
export const serviceOfHost = () => (isMiniGame() ? adapterFunction('openKeFu') : null);

/** Some buttons are for the players of a channel. */
function isForThisChannel({ oper, wechatoper, h5Oper, channel }: Button): boolean {
    if (!oper && !wechatoper && !h5Oper && channel <= 0) return true;
    const channels = isMiniGame() ? wechatoper : Capability.mobileUI ? h5Oper : oper;
    return channel === Vars.qudao || readNumbers(channels).includes(Vars.qudao);
}

/** Whether the group has an activity that its window lists for the player. */
export const hasActivity = (group: number): boolean =>
    gd.activity.checkActivityGroupOpen(group) && activitiesBy('group', group).some(row => isListed(row, false));

/** Windows of their own -> whether they have given everything. */
const FINISHED: Readonly<Record<number, ((first: number) => boolean) | undefined>> = {
    [UIType.FirstChargeDialog]: () => isAllTaken(FIRST_RECHARGES),
    [UIType.SanRiHaoLiAlertDialog]: activity => gd.activity.isQiYuFinish(activity || THREE_DAYS),
    [UIType.ActivityXianShiJingXi]: isAllTaken,
    [UIType.Kaijulibao]: () => isAllTaken(OPENING_GIFT),
    [UIType.MainTaskPop]: tab => tab === 1 && gd.xuanShang.finishXuanShang,
    [UIType.SevendayPop]: () =>
        sevenDayGoals().every(({ taskId }) => gd.task.getSevenTaskInfo(taskId)?.state === HANDED_IN),
};

/** Buttons that the server gives and takes back -> whether it has taken them. */
const WITHDRAWN: Readonly<Record<number, (() => boolean) | undefined>> = {
    [IDENTITY]: () => gd.fcm.statue,
    [LEAGUE]: () => gd.leaguebattleData.DFLSInfo !== null && !gd.leaguebattleData.isOpen(),
};

const sevenDayGoals = () => Object.values(cm.sevendayGoalCfg).flat();

function isAllTaken(activity: number): boolean {
    const beans = gd.activity.activitygroups[cm.activitys[activity]?.group ?? 0]?.[activity]?.goalBean ?? [];
    return beans.length > 0 && beans.every(bean => bean?.rewardState === TAKEN);
}

/** Whether a button stands on the main screen now: no button leads to a window that is missing or empty. */
export function isButtonShown(row: Button): boolean {
    if (!isForThisChannel(row) || !checkCondition(row.showCondition)) return false;
    if (WITHDRAWN[row.id]?.()) return false;
    if (row.id === Special.service) return Boolean(js_gameVars.isAdroid) || serviceOfHost() !== null;
    if (row.id === Special.reminder) return ActivityRemindManager.instance.curOpenaActivitydata !== null;
    if (row.clickLink || WITHOUT_WINDOW.includes(row.id)) return true;
    const [uiType, group] = linkOf(row);
    if (FINISHED[uiType]?.(group)) return false;
    return hasWindow(uiType) && (uiType !== ACTIVITY_WINDOW || hasActivity(group));
}
