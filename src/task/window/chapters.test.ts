import { expect, it } from 'vitest';
import { cm } from '#core/cm';
import { qufu } from '#core/settings';
import { row } from '#core/tables/Row';
import { readChapters } from './chapters';

const task = (id: number, taskgroupid: number, more = {}) => row('task', { id, type: 202, taskgroupid, ...more });

it.each([
    { template: '', lists: [[1, 2], [3]] },
    { template: 'spring', lists: [[8, 1], [3], [9]] },
])('lists chapters in their order, for the template "$template"', ({ template, lists }) => {
    cm.task = {
        1: task(1, 5),
        2: task(2, 5),
        3: task(3, 7),
        4: task(4, 5, { type: 1 }),
        7: task(7, 5, { qudaotaskid: 'autumn', replacetask: 1 }),
        8: task(8, 5, { qudaotaskid: 'spring', replacetask: 2 }),
        9: task(9, 10, { qudaotaskid: 'spring' }),
    };
    qufu.tasktemplate = template;
    expect(readChapters().map(chapter => chapter.map(({ id }) => id))).toEqual(lists);
});
