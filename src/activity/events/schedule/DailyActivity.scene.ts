import { gd } from '#core/gd';
import { inWindow, windowScene } from '#main/gallery';
import { tellGoals } from '../../testGoals';
import { DailyActivity } from './DailyActivity';

export default windowScene('DailyActivity', {
    today: inWindow(() => {
        tellGoals({});
        gd.player.level = 30;
        return new DailyActivity();
    }),
    newcomer: inWindow(() => {
        tellGoals({});
        gd.player.level = 1;
        return new DailyActivity();
    }),
});
