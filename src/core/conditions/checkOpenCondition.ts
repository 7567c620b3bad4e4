import { checkCondition } from './checkCondition';
import { atMoment } from './moment';
import type { Condition } from './split';

/** Whether an activity's opening condition holds at a time of the server in epoch seconds; 0: now. */
export const checkOpenCondition = (openConditions: Condition, seconds: number): boolean =>
    atMoment(seconds * 1000, () => checkCondition(openConditions));
