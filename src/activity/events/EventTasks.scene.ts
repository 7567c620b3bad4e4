import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import { receive, windowScene } from '#main/gallery';
import { becomeSmith } from '../../../tests/harness/smith';
import { tellGoals } from '../testGoals';

const GROUP = 57;
const [BOUNTIES, SACRIFICE, HOLIDAY, TRIAL, SECOND_TRIAL, SPENDING] = [57041, 57042, 57043, 57044, 57045, 57046];

const open =
    (id: number): (() => void) =>
    () => {
        becomeSmith({ 2: 300, 1002: 30, 1003: 9, 1004: 1, 1005: 40 });
        tellGoals({ [TRIAL]: [7, 1], [SECOND_TRIAL]: [3, 0], [SPENDING]: [620, 1] });
        receive(4118, {
            activityId: BOUNTIES,
            tasks: [
                { id: 11, cfgId: 11, status: 2, process: 10, goal: 10 },
                { id: 12, cfgId: 12, status: 0, process: 6, goal: 15 },
                { id: 21, cfgId: 21, status: 1, process: 14, goal: 10 },
                { id: 31, cfgId: 31, status: 2, process: 1, goal: 1 },
            ],
        });
        receive(4214, {
            taskInfo: [
                { order: 1, count: 10 },
                { order: 2, count: 3 },
            ],
        });
        receive(4235, { isAlive: 0 });
        uim.show(UIType.ActivityPop, new UIData(undefined, GROUP, id));
    };

export default windowScene('EventTasks', {
    bounties: open(BOUNTIES),
    sacrifice: open(SACRIFICE),
    'holiday sacrifice': open(HOLIDAY),
    trials: open(TRIAL),
    spending: open(SPENDING),
});
