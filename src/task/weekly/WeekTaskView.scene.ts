import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import { windowScene } from '#main/gallery';
import { BOARD_TAB } from './WeekTaskData';

/** Group of activities on the first tab. */
const WELFARE = 2;

/** Opens the board with what is counted of each task, and which rewards were taken. */
const open =
    (counts: readonly (readonly [progress: number, isDone?: boolean])[], rewardList: number[] = []) =>
    () => {
        gd.player.level = 10;
        const taskInfoList = counts.map(([progress, isDone = false], i) => ({
            id: i + 1,
            completedNum: 0,
            hasDrawCount: 0,
            status: isDone ? 2 : 1,
            progress,
            target: 0,
        }));
        gd.weektask.ZhouChangData = { rewardList, taskInfoList }; // a message would also start the model's timer
        uim.show(UIType.FuLiDaTingUI, new UIData(undefined, WELFARE, 0, BOARD_TAB));
    };

const done = (count: number): [number, boolean] => [count, true];

export default windowScene('WeekTaskView', {
    'a new week': open([30, 30, 40, 40, 10, 30, 40, 60, 3].map(() => [0])),
    'a line is done': open([done(30), done(30), done(40), [12], [3], [0], [0], [59], [1]], [2, 3]),
    'all taken': open(
        [30, 30, 40, 40, 10, 30, 40, 60, 3].map(done),
        [1, 2, 3, 4, 5, 6, 7, 8, 9, 21, 22, 23, 24, 25, 26, 27, 28, 29],
    ),
    'not answered yet': () => void uim.show(UIType.FuLiDaTingUI, new UIData(undefined, WELFARE, 0, BOARD_TAB)),
});
