/*
 * Registers three gallery states of the career window, which differ in career, changes left and
 * waiting time. Each one prepares the player, feeds in the record and then opens the window.
 */
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import type { SceneState } from '#kit/gallery/scene';
import { receive, windowScene } from '#main/gallery';
import { becomeSmith } from '../../../tests/harness/smith';

/** `wait`: seconds until the next change. */
const careers =
    (career: number, left: number, wait = 0, sex = 1): SceneState =>
    () => {
        becomeSmith({});
        Object.assign(gd.player, { career, sex });
        // The end time is in seconds. Without a wait it stays 0, which lies in the past and so
        // means no waiting.
        receive(8054, {
            leftConvertCount: left,
            cdEndTime: wait && Math.floor(DateUtil.serverNow() / 1000) + wait,
        });
        uim.show(UIType.GMChangeCareer);
    };

export default windowScene('GMChangeCareer', {
    warrior: careers(1, 3),
    'too early': careers(3, 2, 3700, 2),
    'none left': careers(2, 0),
});
