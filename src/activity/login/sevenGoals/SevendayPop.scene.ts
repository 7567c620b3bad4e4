/*
 * Puts the pop-up into sample states for the gallery: goals are told first, then four task records
 * are received, and the window opens last.
 */
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { receive, windowScene } from '#main/gallery';
import { tellGoals } from '../../testGoals';

const [ACCEPTED, DONE, HANDED_IN] = [2, 3, 4];

/** The states of the first day's tasks, and of the prize for all of them. */
const open =
    (day: number, ...states: number[]) =>
    () => {
        tellGoals({}, day);
        for (const [at, place] of [0, 1, 2, 9].entries()) {
            // Place 0 gives task 54101 and place 9 gives 54191. States that were not passed count
            // as accepted, with 2 done instead of 5.
            const [taskId, state] = [10 * (5410 + place) + 1, states[at] ?? ACCEPTED];
            receive(102001, {
                taskId,
                state,
                goalDataList: [{ goalId: taskId, curCount: state === ACCEPTED ? 2 : 5 }],
            });
        }
        uim.show(UIType.SevendayPop);
    };

export default windowScene('SevendayPop', {
    'first day': open(1, ACCEPTED, DONE, HANDED_IN, ACCEPTED),
    'all done': open(1, HANDED_IN, HANDED_IN, HANDED_IN, DONE),
    'third day': open(3),
    'many prizes': open(4),
});
