import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import type { SceneState } from '#kit/gallery/scene';
import { receive, windowScene } from '#main/gallery';
import { Long } from '#net/messages/Long';
import { becomeSmith } from '../../../tests/harness/smith';
import { tellGoals } from '../testGoals';

const [POWER, RECHARGE, GROUP] = [1151, 1155, 1];
const FAMILIES = ['夏侯', '慕容', '司马', '诸葛', '上官', '欧阳', '皇甫'];
const GIVEN = ['云', '雪', '青', '明', '月'];

/** `held`: how many places are held; the player has the fifth. */
const open =
    (uiType: number, id: number, held: number): SceneState =>
    () => {
        becomeSmith({ 2: 300 });
        tellGoals({});
        gd.player.uid = Long.from(1005);
        receive(4005, {
            groupId: GROUP,
            selfData: 0,
            rankInfoBeanList: [
                {
                    activityId: id,
                    rankInfoList: Array.from({ length: held }, (_, at) => ({
                        rank: at + 1,
                        rein: 0,
                        rid: Long.from(1001 + at),
                        param: Long.from(128_000 - 600 * at),
                        roleName: `${FAMILIES[at % FAMILIES.length]}${GIVEN[at % GIVEN.length]}`,
                    })),
                    firstRoleBean: null,
                    secondRoleBean: null,
                    thirdRoleBean: null,
                },
            ],
        });
        uim.show(uiType, new UIData(cm.activitys[id]));
    };

export default windowScene('RankingWindows', {
    hundreds: open(UIType.ActivityGradeRankPop, POWER, 200),
    'nobody yet': open(UIType.ActivityGradeRankPop, POWER, 0),
    'tiers of recharges': open(UIType.ActivityGradePunching3RankPanel, RECHARGE, 12),
});
