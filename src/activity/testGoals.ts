import { cm } from '#core/cm';
import type { Dict } from '#core/Dict';
import { gd } from '#core/gd';
import { groupBy } from '#core/groupBy';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import type { Row } from '#core/tables/Row';
import { UIData } from '#core/UIData';
import type { SceneState } from '#kit/gallery/scene';
import { Long } from '#net/messages/Long';
import { clock } from '#platform/clock';
import { type LentRows, lendRows } from '../../tests/harness/rows';
import { goalsOf } from './model/ActivityGoals';

const DAY = 86_400_000;
const long = (value: number): Long => Long.createLongFromNumber(value);

/** Where a player stands: the progress of an activity, and how many of its rewards were taken. */
type Standing = readonly [now: number, taken?: number];

/** For scenes and tests: it is some day of the server, which tells how far the player is with some activities. */
export function tellGoals(standings: Dict<Standing>, day = 3): void {
    const midnight = new Date(clock.date).setHours(0, 0, 0, 0);
    gd.serv.enterComp = true;
    gd.serv.servertime = clock.startedAt;
    gd.online.setOpenDay({
        day,
        time: long(midnight - (day - 1) * DAY),
        createDays: day,
        combineDay: 0,
        combineTime: Long.Zero,
        mergeCount: 0,
        todayZeroTime: long(midnight),
        todayWeek: new Date(clock.date).getDay() || 7,
    });
    const told = Object.entries(standings).map(([id, [now, taken = 0]]) => ({
        activityId: Number(id),
        goalBean: goalsOf(Number(id)).map(({ goal, type }, at) => ({
            goal,
            goalType: type,
            now,
            total: goal,
            leftCount: 0,
            rewardState: at < taken ? 2 : now >= goal ? 1 : 0,
            rewardState2: 0,
        })),
    }));
    const groups = groupBy(told, one => cm.activitys[one.activityId]?.group ?? 0);
    for (const [group, activities] of Object.entries(groups)) {
        gd.activity.updateActivity({ groupId: Number(group), activities });
        gd.angler.checkActivityAngler(true, Number(group));
    }
}

/** The activity that `openActivity` makes, its goals, days, packs … */
export const SCENE_ACTIVITY = 990_001;
/** Called "节日狂欢". */
const SCENE_GROUP = 6;

interface Sample {
    /** Columns of the activity's row. */
    row?: Partial<Row<'activitys'>>;
    /** Rows of other tables that the page reads. */
    rows?: LentRows;
    /** What the server has told before the page opens, and after it. */
    before?: () => void;
    after?: () => void;
}

/** For scenes: the page of a show type, in the window of activities; its activity lasts as long as the scene. */
export const openActivity =
    (showType: number, { row = {}, rows = {}, before, after }: Sample = {}): SceneState =>
    place => {
        const usual = { id: SCENE_ACTIVITY, group: SCENE_GROUP, name: '活动', showType, remind: 1 };
        const time = { timeType: 1, startTime: 1, overTime: 7, showStartTime: 1, showOverTime: 7 };
        const activity = { ...usual, ...time, ...row };
        lendRows(place, { ...rows, activitys: { ...rows.activitys, [activity.id]: activity } });
        tellGoals({});
        before?.();
        uim.show(UIType.ActivityPop, new UIData(undefined, activity.group, activity.id));
        after?.();
    };
