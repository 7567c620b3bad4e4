import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import type { SceneState } from '#kit/gallery/scene';
import { receive, windowScene } from '#main/gallery';
import { Long } from '#net/messages/Long';
import { clock } from '#platform/clock';
import { list } from '#store/window/StorePop.scene';

const long = Long.createLongFromNumber;
const OWN = 77;
/** The store, and an offer that is bought once. */
const [STORE, CROWN] = [142, 14211];
const NAMES = ['典韦', '徐庶', '马云禄', '秦宜禄', '张文远', '关云长', '甘兴霸', '太史子义'];
/** 10 in the morning of some day. */
const MORNING = 1_700_000_000_000;

/** `place`: the player's own one; 0: none. */
function tell(place: number, fightCount = 1): void {
    Object.assign(gd.player, { level: 9, career: 1, sex: 1, uid: long(OWN), roleName: '赵子龙' });
    Object.assign(gd.serv, { servertime: MORNING - clock.now, curZeroTime: MORNING - 36_000_000, openDay: 3 });
    const damage = long(6430);
    receive(290002, {
        day: 1,
        dailyHurt: damage,
        weeklyHurt: long(91_300),
        maxHurt: damage,
        privilege: 0,
        fightCount,
        buyCount: 1,
        dailyMaxHurt: damage,
        extraCount: 1,
        usrExtraCount: 4,
    });
    for (const type of [1, 2])
        receive(290008, {
            type,
            division: 1,
            beanList: NAMES.map((name, at) => ({
                rank: at + 1,
                name,
                parameter: 0,
                dataValue: long(28_000 - 3100 * at),
                time: 0,
                roleId: long(at + 1 === place ? OWN : 900 + at),
            })),
        });
}

const open =
    (tab: number, place: number, fightCount?: number): SceneState =>
    () => {
        tell(place, fightCount);
        uim.show(UIType.JiXianPop, new UIData(undefined, tab));
        list(STORE, { [CROWN]: 1 });
    };

export default windowScene('JiXianPop', {
    'not ranked': open(0, 0),
    ranked: open(0, 2, 4),
    store: open(1, 0),
    rewards: () => {
        tell(2);
        uim.show(UIType.JiXianRewardPop);
    },
    result: () => void uim.show(UIType.FightJiXianResultPop, new UIData(long(6430))),
});
