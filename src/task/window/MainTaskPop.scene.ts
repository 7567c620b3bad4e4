import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { receive, windowScene } from '#main/gallery';

const open = (taskId: number, state: number, goalId: number, curCount: number) => () => {
    receive(102001, { taskId, state, goalDataList: [{ goalId, curCount }] });
    uim.show(UIType.MainTaskPop);
};

export default windowScene('MainTaskPop', {
    'under way': open(202001, 2, 20201, 6),
    'reward waits': () => {
        gd.angler.txdyHint = true;
        open(202005, 3, 20205, 15)();
    },
    'all done': open(202006, 4, 20206, 60),
    'no task': () => void uim.show(UIType.MainTaskPop),
});
