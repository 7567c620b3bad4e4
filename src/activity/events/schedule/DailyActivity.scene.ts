import { inWindow, windowScene } from '#main/gallery';
import { tellGoals } from '../../sceneGoals';
import { DailyActivity } from './DailyActivity';

export default windowScene('DailyActivity', {
    today: inWindow(() => {
        tellGoals({});
        return new DailyActivity();
    }),
});
