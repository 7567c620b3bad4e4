import { inWindow, windowScene } from '#main/gallery';
import { tellGoals } from '../../testGoals';
import { DailyActivity } from './DailyActivity';

export default windowScene('DailyActivity', {
    today: inWindow(() => {
        tellGoals({});
        return new DailyActivity();
    }),
});
