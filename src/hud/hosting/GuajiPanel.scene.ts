import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import type { SceneState } from '#kit/gallery/scene';
import { receive, windowScene } from '#main/gallery';
import { clock } from '#platform/clock';

const HOSTING = 3;
const [EARNED, SPENT] = [2780, 2781];

const reported =
    (kinds: number, errands: number, minutes = 185): SceneState =>
    () => {
        gd.player.level = 8;
        const things = [41, 499, 1151, 1152, 2002, 1001, 1002, 1003, 1004, 1005, 1006, 1007, 2003];
        const now = Math.floor(clock.date / 1000);
        receive(260002, {
            activited: errands ? 1 : 0,
            offLineTime: minutes,
            rewardList: things.slice(0, kinds).map((itemId, at) => ({ itemId, count: 12 * (at + 1) })),
            taskRewards: things.slice(0, errands).map(itemId => ({ itemId, count: 2 })),
            logs: kinds
                ? [
                      { type: 2, logTime: now, logLangId: EARNED, logParams: ['41#740&499#4440&1151#18&1152#9'] },
                      { type: 2, logTime: now - 86_400, logLangId: EARNED, logParams: ['41#1920&499#11520'] },
                      { type: 1, logTime: now, logLangId: SPENT, logParams: ['2002#12'] },
                  ]
                : [],
            rewardMultiple: 4,
        });
        uim.show(UIType.FriendPop, new UIData(undefined, HOSTING));
    };

export default windowScene('GuajiPanel', {
    'some rewards': reported(5, 0),
    'many rewards': reported(13, 3),
    'nothing earned': reported(0, 0, 0),
    'no report yet': () => {
        gd.player.level = 8;
        uim.show(UIType.FriendPop, new UIData(undefined, HOSTING));
    },
});
