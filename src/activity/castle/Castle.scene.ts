import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import type { SceneState } from '#kit/gallery/scene';
import { receive, windowScene } from '#main/gallery';
import { Long } from '#net/messages/Long';
import { clock } from '#platform/clock';
import { tellGoals } from '../testGoals';

const CASTLE = 505;
const look = {
    windId: 0,
    career: 1,
    unionName: '桃园义社',
    fashionTitle: 0,
    fashionCloth: 0,
    fashionWeapon: 0,
    fashionWing: 0,
    cloth: 102131,
    weapon: 101130,
    douLi: 0,
    dunPai: 0,
    head: 0,
    veil: 0,
    douLiFashionId: 0,
};
const holder = (rid: number, name: string, sex = 1) => ({ ...look, rid, name, sex });
const HOLDERS = [holder(1, '刘玄德'), holder(2, '关云长'), holder(3, '孙尚香', 2)] as const;

/** `held`: the player's guild has won the castle. */
function tell(held: boolean): void {
    tellGoals({});
    gd.player.roleName = '赵子龙';
    gd.player.uid = Long.createLongFromNumber(1);
    const [leaderBean, secondBean, thirdBean] = held ? HOLDERS : [null, null, null];
    receive(40004, {
        state: 0,
        leaderBean,
        secondBean,
        thirdBean,
        nextStartTime: clock.date / 1000 + 90_000,
        count: 1,
        rewardDealLineTime: clock.date + 90_000_000,
        fiveState: Number(held),
        rewardState: [{ itemId: 3011, state: 1 }],
    });
    const post = (id: number, memberName: string, position: number) => ({
        id: Long.createLongFromNumber(id),
        memberName,
        position,
        memberLevel: 12 - id,
        career: 1,
        offlineTime: Long.Zero,
    });
    gd.union.unionMemberList = [post(1, '赵子龙', 20), post(2, '关云长', 15), post(3, '孙尚香', 0)];
}

const open =
    (window: number, data: unknown = undefined, held = true, ...args: number[]): SceneState =>
    () => {
        tell(held);
        receive(234003, {
            count: 800,
            oldcount: 3200,
            shaChengJuanXianBean: ['赵子龙', '慕容雪', '司马青'].map((name, at) => ({
                uid: at + 1,
                name,
                count: 800 - 200 * at,
                time: 0,
                rank: at + 1,
            })),
        });
        uim.show(window, new UIData(data, ...args));
    };

export default windowScene('Castle', {
    donations: open(UIType.ShaChengJuanXianPop),
    castle: open(UIType.ShaChengJuanXianPop, undefined, true, 1),
    'nobody holds it': open(UIType.ShaChengJuanXianPop, undefined, false, 1),
    'between servers': () => {
        tell(true);
        const leaderBean = HOLDERS.map((one, at) => ({ ...one, position: at ? 15 : 20, sid: 1 }));
        uim.show(UIType.ActivityKFSBKPop);
        receive(146004, { state: 0, leaderBean });
    },
    spoils: open(UIType.ActivitySBKFPAlert, 1),
    'spoils between servers': place => {
        const rewardState = [{ itemId: 2, state: 1 }];
        const deadTime = Long.createLongFromNumber(clock.date + 90_000_000);
        gd.union.sbkFPInfo = { type: 0, roleId: Long.Zero, rewardState, deadTime };
        open(UIType.ActivitySBKFPAlert2)(place);
    },
    'no spoils between servers': open(UIType.ActivitySBKFPAlert2),
    rewards: open(UIType.ActivitySBKRewardShow, 0),
    'first reward': place => open(UIType.SbkRewardShowPop, cm.activitys[CASTLE])(place),
    scores: open(UIType.SbkRewardDialog),
});
