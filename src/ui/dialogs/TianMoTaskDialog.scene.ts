/*
 * Fills the task table and the player's progress so that the demon task window shows open, done
 * and taken tasks together.
 */
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { row } from '#core/tables/Row';
import { windowScene } from '#main/gallery';

const NAMES = ['击败天魔先锋', '击败天魔护法', '对天魔造成伤害', '参与天魔讨伐'];

export default windowScene('TianMoTaskDialog', {
    'one of each state': () => {
        NAMES.forEach((desc, at) => {
            // Each row has its own type and is its own next one, so it forms a line of a single
            // task.
            const id = at + 1;
            cm.tianmoTask[id] = row('tianmoTask', { id, type: id, next: id, rate: 10, award: '2003#5', desc });
        });
        // Task 1 is done with 10 of 10, task 2 open with 4; task 3 counts as taken through
        // `reward`, and task 4 has no entry, hence 0/10.
        const taskInfo = [
            { key: 1, value: 10 },
            { key: 2, value: 4 },
        ];
        gd.tianmo.tianMoTaskInfo = { taskInfo, reward: [3] };
        uim.show(UIType.TianMoTaskDialog);
    },
});
