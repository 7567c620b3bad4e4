import { rec, vint } from '../codecs';

/** How far a task is that can be done several times. */
export const taskInfo = rec({
    id: vint,
    completedNum: vint,
    hasDrawCount: vint,
    status: vint,
    progress: vint,
    target: vint,
});
