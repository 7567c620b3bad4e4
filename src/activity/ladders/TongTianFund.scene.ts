/*
 * Previews the fund window before and after the fund is bought. Both states fill the tables with
 * one round of five goals, play in the two server messages that the window draws from, and then
 * open it.
 */
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { row } from '#core/tables/Row';
import type { SceneState } from '#kit/gallery/scene';
import { receive, windowScene } from '#main/gallery';

const open =
    (senior: boolean): SceneState =>
    () => {
        cm.tongtian[100012] = row('tongtian', { id: 100012, num: 12 });
        // Goal 20 gets the reward 2#200&2003#20. One row with a recharge id is enough, as the
        // window takes the first that is not 0.
        cm.tongtianjijin[1] = [10, 20, 30, 40, 50].map((goals, at) =>
            row('tongtianjijin', {
                id: at + 1,
                goals,
                name: `通关第${goals}层`,
                recharge: at ? 0 : 3,
                activity: 200194,
                reward: `2#${goals * 10}&2003#${goals}`,
            }),
        );
        // The window closes itself when the fund's round is above this number.
        gd.activity.maxRound = 1;
        receive(235004, { configId: 100012, yestConfigId: 0, receive: 0 });
        receive(4269, { alreadyPass: ['10#1', '20#1'], round: 1, senior, rewardList: [1] });
        uim.show(UIType.TongTianFundView);
    };

export default windowScene('TongTianFund', { 'not bought': open(false), bought: open(true) });
