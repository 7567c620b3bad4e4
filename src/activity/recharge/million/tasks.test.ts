import { beforeEach, expect, it } from 'vitest';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { row } from '#core/tables/Row';
import { ActivityData } from '../../model/ActivityData';
import { currentStage, reachedDays } from './tasks';

const ID = 7;
const task = (id: number) => row('activityMillion', { id, day: id, day2: id, money: 30 });

beforeEach(() => {
    gd.activity = new ActivityData();
    cm.activityMillion[ID] = {
        1: { 1: task(1), 2: task(2), 3: task(3) },
        2: { 1: task(4), 2: task(5), 3: task(6) },
    };
});

it.each([
    { told: 0, taken: [], stage: 1 },
    { told: 1, taken: [1, 2], stage: 1 },
    { told: 1, taken: [1, 2, 3], stage: 2 },
    { told: 2, taken: [1, 2, 3, 4], stage: 2 },
    { told: 2, taken: [1, 2, 3, 4, 5, 6], stage: 2 },
    { told: 1, taken: [1, 2, 3, 4, 5, 6], stage: 2 },
])('shows stage $stage when the server says $told and $taken are claimed', ({ told, taken, stage }) => {
    expect(currentStage(ID, told, taken)).toBe(stage);
});

it('counts days with exactly the sum, claimed or not', () => {
    const bean = ['30', '29', '31'].map((value, at) => ({ key: String(at + 1), value }));
    gd.activity.updateMillionMoney({ activityId: ID, type: 1, alreadyRewardList: [1, 2], bean });
    expect(reachedDays(ID)).toBe(2);
});
