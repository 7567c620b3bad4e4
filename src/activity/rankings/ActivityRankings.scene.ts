import { gd } from '#core/gd';
import type { SceneState } from '#kit/gallery/scene';
import { receive, windowScene } from '#main/gallery';
import { Long } from '#net/messages/Long';
import { becomeSmith } from '../../../tests/harness/smith';
import { openActivity, SCENE_ACTIVITY } from '../testGoals';
import { Kind } from './measures';

const [RANKING, PODIUM, GROUP] = [3, 405, 6];
const NAMES = ['夏侯云', '慕容雪', '司马青', '诸葛明', '上官月'];
const look = { sex: 1, weapon: 101130, cloth: 102131, wing: 0, fashionCloth: 0, fashionWeapon: 0, douLiFashionId: 0 };

const bands = [
    { start: 1, end: 1, rankNeed: 90_000, showReward: '2#2000&3022812#20' },
    { start: 2, end: 2, rankNeed: 60_000, showReward: '2#1200&3022812#12' },
    { start: 3, end: 3, rankNeed: 40_000, showReward: '2#800&3022812#8' },
    { start: 4, end: 10, rankNeed: 10_000, showReward: '2#300&3022812#3' },
].map((band, at) => ({ ...band, id: SCENE_ACTIVITY, index: at + 1, rankNeedDesc: `需达到${band.rankNeed}` }));

/** `own`: the player's place, 0: none; `held`: how many places are held. */
const open = (showType: number, activityType: number, own: number, held = 5): SceneState =>
    openActivity(showType, {
        row: { name: '战力竞技', activityType, description: '活动结束后，奖励按排名发放。', link: '520#0' },
        rows: { activityranks: { [SCENE_ACTIVITY]: bands } },
        before: () => {
            becomeSmith({ 2: 300 });
            gd.player.uid = Long.from(1000 + own);
            gd.player.power = 52_000;
            const [first = null, second = null, third = null] = Array.from({ length: held }, () => look);
            receive(4005, {
                groupId: GROUP,
                selfData: 52_000,
                rankInfoBeanList: [
                    {
                        activityId: SCENE_ACTIVITY,
                        rankInfoList: NAMES.slice(0, held).map((roleName, at) => ({
                            rank: at + 1,
                            roleName,
                            rein: 0,
                            rid: Long.from(1001 + at),
                            param: Long.from(100_000 - 12_000 * at),
                        })),
                        firstRoleBean: first,
                        secondRoleBean: second,
                        thirdRoleBean: third,
                    },
                ],
            });
        },
    });

export default windowScene('ActivityRankings', {
    power: open(RANKING, Kind.power, 5),
    hunts: open(RANKING, Kind.hunts, 3),
    'nobody yet': open(RANKING, Kind.level, 0, 0),
    recharges: open(PODIUM, 0, 2),
    'first to recharge': open(PODIUM, 0, 0, 1),
});
