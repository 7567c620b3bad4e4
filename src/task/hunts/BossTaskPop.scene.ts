/*
 * Gallery states of the boss task window without a server: apart from the unanswered one, they
 * open the window and then feed in answer 102007 with the tasks and counts they need.
 */
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { receive, windowScene } from '#main/gallery';
import { TaskState } from '../model/taskTypes';

const { NotAccepted, Accepted, Finish, Committed } = TaskState;
/** Tasks with one to five stars. */
const TASKS = [6001, 6012, 6023, 6034, 6045];

/**
 * Each state is given to one task, counted from first on: four states with first 1 use 6012 to
 * 6045. An index past the end of TASKS would give task 0.
 */
const open =
    (states: readonly number[], { free = 0, left = 3, level = 10, first = 0 } = {}) =>
    () => {
        gd.player.level = level;
        uim.show(UIType.BossTaskPop);
        const taskList = states.map((state, i) => ({ taskId: TASKS[first + i] ?? 0, state, goalDataList: [] }));
        receive(102007, { leftFreeRefreshCount: free, leftAcceptCount: left, taskList });
    };

export default windowScene('BossTaskPop', {
    offers: open([NotAccepted, NotAccepted, NotAccepted, NotAccepted], { free: 2, left: 10, level: 5 }),
    'under way': open([Accepted, NotAccepted, NotAccepted, NotAccepted], { level: 5 }),
    'all states': open([Committed, Accepted, Finish, NotAccepted], { first: 1 }),
    'nothing left': open([Committed, Committed, Committed, Committed], { left: 0 }),
    'not answered yet': () => void uim.show(UIType.BossTaskPop),
    'one offer': open([NotAccepted]),
});
