/*
 * Sets up the login gifts for the gallery. Three states go through the activity pop-up, while the
 * two for signing put an ActivityLoginGift2 page into a window with a row made for it.
 */
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { row } from '#core/tables/Row';
import { UIData } from '#core/UIData';
import type { SceneState } from '#kit/gallery/scene';
import { inWindow, windowScene } from '#main/gallery';
import { tellGoals } from '../testGoals';
import { ActivityLoginGift2 } from './ActivityLoginGift2';

const [OPENING, LOGINS, RECHARGES, SPENDING, SIGNS] = [1, 1104, 1105, 1106, 3001];

/** The days of the last claims are long past. */
function stamp(): void {
    for (const id of [RECHARGES, SPENDING]) gd.activity.actTimeDic[id] = 0;
    // Sent after both times are set, so that a listener reads the new values.
    gd.activity.sendNotif(Notif.activityEndTimeArrived);
}

const open = (recharged: number) => () => {
    tellGoals({ [LOGINS]: [3, 2], [RECHARGES]: [recharged, 1], [SPENDING]: [0] });
    uim.show(UIType.ActivityPop, new UIData(undefined, OPENING, LOGINS));
    stamp();
};

/** The operator has no gifts for recharging and spending. */
const alone: SceneState = place => {
    const { activitys } = cm;
    const { [RECHARGES]: _recharges, [SPENDING]: _spending, ...others } = activitys;
    // A copy without the two rows takes the table's place. As cm is shared, the full table has to
    // come back when the scene is disposed.
    cm.activitys = others;
    place.onDispose(() => Object.assign(cm, { activitys }));
    open(0)();
};

const signing = (now: number, day: number) =>
    inWindow(
        () => new ActivityLoginGift2(),
        () => {
            tellGoals({ [LOGINS]: [3, 2], [RECHARGES]: [0], [SIGNS]: [now, 2] }, day);
            // The spread changes showGroup in a copy, here to '1105#3001', and leaves the row in
            // cm.activitys as it is.
            return new UIData(row('activitys', { ...cm.activitys[LOGINS], showGroup: `${RECHARGES}#${SIGNS}` }));
        },
    );

export default windowScene('LoginGifts', {
    'a day': open(0),
    'all to claim': open(2),
    'only for coming': alone,
    signing: signing(4, 3),
    'last day': signing(5, 7),
});
