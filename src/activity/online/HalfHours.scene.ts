/*
 * Gallery scenes of an activity with two columns of six gifts, for different times online, gifts
 * taken and sums paid.
 */
import { receive, windowScene } from '#main/gallery';
import { paidToday } from '../recharge/DaySums.scene';
import { openActivity, SCENE_ACTIVITY } from '../testGoals';

const GIFTS = 6;
const [CONDITION, HALF_AN_HOUR] = [990_102, 1800];

const open = (onlineTime: number, taken: readonly number[], yuan: number) =>
    openActivity(10006, {
        row: { name: '在线豪礼' },
        rows: {
            conditions: { [CONDITION]: { id: CONDITION, conditionType: 102, conditionParam: '100' } },
            onlineTime: Object.fromEntries(
                Array.from({ length: 2 * GIFTS }, (_, at) => {
                    // Both columns use the same times: entries 0 and 6 get 1800 seconds, entries 5
                    // and 11 get 10800. Only the second six carry the condition.
                    const [id, times] = [990_001 + at, HALF_AN_HOUR * ((at % GIFTS) + 1)];
                    const extraCondition = at < GIFTS ? '' : String(CONDITION);
                    return [id, { id, actType: SCENE_ACTIVITY, times, reward: '2002#5&499#500&2#20', extraCondition }];
                }),
            ),
        },
        before: () => {
            paidToday(yuan);
            // Gifts are counted from 1 here, so 3 becomes the id 990003.
            receive(4150, { activityId: SCENE_ACTIVITY, onlineTime, rewardCfgIds: taken.map(at => 990_000 + at) });
        },
    });

export default windowScene('HalfHours', {
    'just come': open(1000, [], 0),
    ready: open(2000, [], 130),
    'some taken': open(5500, [1, 2, 3], 100),
});
