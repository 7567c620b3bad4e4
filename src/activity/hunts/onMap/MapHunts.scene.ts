/*
 * Sets up the pictures of hunts that take place on a map or are opened from sample activities. Two
 * of them use rows made here and the rest take a row of cm.activitys. In each, before prepares the
 * player and after delivers messages as the server would, so the pages are filled through their
 * usual handling of news.
 */
import { cm } from '#core/cm';
import type { SceneState } from '#kit/gallery/scene';
import { receive, windowScene } from '#main/gallery';
import { Long } from '#net/messages/Long';
import { becomeSmith } from '../../../../tests/harness/smith';
import { openActivity, SCENE_ACTIVITY } from '../../testGoals';

const PRIZES = [31102, 3012, 1019, 31101, 1203, 1202, 3003, 1016, 4615, 1152, 1151, 2003];
/**
 * The place in PRIZES decides the rest: 1019, the third, has index 2, count 3 and treasure 3.
 */
const xunbaoAct = Object.fromEntries(
    PRIZES.map((itemid, at) => [at + 1, { index: at, itemid: String(itemid), count: at + 1, fortreasureId: at + 1 }]),
);

/**
 * The two map hunts differ in showType alone. The first treasure has the highest num, 100, so
 * ActivityXunBaoNew picks 31102 as its best.
 */
const open = (showType: number): SceneState =>
    openActivity(showType, {
        row: { name: '皇陵寻宝', description: '全服共寻珍宝，先到先得。', link: '0#1' },
        rows: {
            xunbaoAct: { [SCENE_ACTIVITY]: xunbaoAct },
            fortreasures: Object.fromEntries(PRIZES.map((boxid, at) => [at + 1, { boxid, num: 100 - at }])),
            global: { 42862: { value: `${SCENE_ACTIVITY}#100` } },
        },
        before: () => becomeSmith({}),
        after: () => {
            // Treasure 1 has a count of 1 and is used up; treasure 4 has 4, of which 2 are left.
            // So both looks of a prize can be seen.
            const specialList = [
                { treasureId: 1, count: 1 },
                { treasureId: 4, count: 2 },
            ];
            // With the target of 100 set above, a summary of 64 fills the bar to 0.64.
            receive(11026, { activityId: SCENE_ACTIVITY, todayCount: 3, summaryCount: 64, specialList });
            const find = (name: string, itemId: number) => ({ id: Long.Zero, itemId, name });
            const records = [find('关云长', 31102), find('马云禄', 1202), find('典韦', 3003)];
            receive(11027, { activityId: SCENE_ACTIVITY, records, recordByPrivate: [] });
        },
    });

const ofSample = (id: number, won = 0): SceneState =>
    openActivity(cm.activitys[id]?.showType ?? 0, {
        row: { ...cm.activitys[id], group: 6 },
        before: () => becomeSmith({ 2: 500 }),
        after: () => {
            const item = Array.from({ length: won }, () => ({
                uniqueId: Long.Zero,
                itemId: 1151,
                count: 2,
                jiPinBean: null,
            }));
            // Without anything won no result is sent, and the page stays as it opened.
            if (won) receive(11012, { activityId: id, item, count: won, huntCount: won });
        },
    });

export default windowScene('MapHunts', {
    'for everybody': open(11),
    'with luck': open(14),
    holiday: ofSample(54007),
    'fifty times': ofSample(54007, 50),
    festival: ofSample(54010),
});
