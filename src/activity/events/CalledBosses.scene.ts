import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import { receive, windowScene } from '#main/gallery';
import { becomeSmith } from '../../../tests/harness/smith';
import { tellGoals } from '../testGoals';

const GROUP = 56;
const [PAID, CALLED, LUCKY] = [56041, 56042, 56043];
const BEAR_KING = 1213;

/** `tell`: what the server has told of the bosses. */
const open =
    (id: number, tell: () => void): (() => void) =>
    () => {
        becomeSmith({ 2: 300 });
        tellGoals({});
        tell();
        uim.show(UIType.ActivityPop, new UIData(undefined, GROUP, id));
    };

const luck = (news: { myKill: number; received: number; haveCount: number; monsterId?: number }) => () =>
    receive(4259, {
        activityId: LUCKY,
        monsterId: BEAR_KING,
        nextTime: 180_000,
        reward: news.myKill ? [{ key: 2, value: 50 }] : [],
        ...news,
    });
const calls = (alreadyCount: number) => () => receive(4293, { activityId: CALLED, alreadyCount });

export default windowScene('CalledBosses', {
    'for recharges': open(PAID, () => receive(4200, { reCharge: 30, rewardDrawList: [1] })),
    'to be called': open(CALLED, calls(2)),
    'the next call': () => {
        open(CALLED, calls(2))();
        uim.show(UIType.SummonBossPanel, new UIData(undefined, CALLED));
    },
    'all called': () => {
        open(CALLED, calls(5))();
        uim.show(UIType.SummonBossPanel, new UIData(undefined, CALLED));
    },
    lucky: open(LUCKY, luck({ myKill: 0, received: 0, haveCount: 3 })),
    'lucky and felled': open(LUCKY, luck({ myKill: 1, received: 0, haveCount: 3 })),
    'nobody is lucky': open(LUCKY, luck({ myKill: 0, received: 0, haveCount: 0, monsterId: 0 })),
});
