import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import type { SceneState } from '#kit/gallery/scene';
import { receive, windowScene } from '#main/gallery';
import { Long } from '#net/messages/Long';
import { becomeSmith } from '../../../../tests/harness/smith';
import { tellGoals } from '../../testGoals';
import { shownPage } from '../../testPage';
import type { ActivityBossPaiHang } from './ActivityBossPaiHang';

const [BOSSES, GROUP] = [57031, 57];
const NAMES = ['夏侯云', '慕容雪', '司马青', '诸葛明', '上官月', '欧阳岚', '皇甫锋', '公孙远'];

const open =
    (panel: number): SceneState =>
    () => {
        becomeSmith({ 2: 300 });
        tellGoals({});
        receive(4084, { activityId: BOSSES, jiFen: 180, alreadyRewardList: [1] });
        receive(4005, {
            groupId: GROUP,
            selfData: 0,
            rankInfoBeanList: [
                {
                    activityId: BOSSES,
                    rankInfoList: NAMES.map((roleName, at) => ({
                        rank: at + 1,
                        roleName,
                        rein: 0,
                        rid: Long.from(at + 1),
                        param: Long.from(900 - 90 * at),
                    })),
                    firstRoleBean: null,
                    secondRoleBean: null,
                    thirdRoleBean: null,
                },
            ],
        });
        uim.show(UIType.ActivityPop, new UIData(undefined, GROUP, BOSSES));
        const page = shownPage<ActivityBossPaiHang>();
        const button = page.rg_mode.buttons[panel];
        if (button) page.rg_mode.choose(button);
    };

export default windowScene('BossRanking', { places: open(0), points: open(1) });
