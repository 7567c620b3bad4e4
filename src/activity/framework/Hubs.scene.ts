/*
 * Gallery scenes that open activity windows with a prepared player and server state, one scene for
 * each combination of window, group and preselected tab.
 */
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import { windowScene } from '#main/gallery';
import { tellGoals } from '../testGoals';

const [ONLINE, LEVELS, REBELS] = [2001, 1101, 1102];
const [OPENING, WELFARE, GUIDE, GIFTS] = [1, 2, 2, 53];

/**
 * Returns a function, so goals, online time and level are set when the scene is opened, before the
 * window reads them.
 */
const open =
    (uiType: number, ...args: number[]) =>
    () => {
        tellGoals({ [LEVELS]: [8, 1], [REBELS]: [20] });
        gd.activity.onlineTimeInfo[ONLINE] = { activityId: ONLINE, onlineTime: 1000, rewardCfgIds: [20011] };
        gd.player.level = 9;
        uim.show(uiType, new UIData(undefined, ...args));
    };

export default windowScene('Hubs', {
    welfare: open(UIType.FuLiDaTingUI, WELFARE),
    guide: open(UIType.FuLiDaTingUI, WELFARE, 0, GUIDE),
    opening: open(UIType.KaiFuHuoDongActivityPop, OPENING, REBELS),
    'many activities': open(UIType.ActivityPop, GIFTS),
});
