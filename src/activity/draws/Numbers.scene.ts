import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import type { SceneState } from '#kit/gallery/scene';
import { receive, windowScene } from '#main/gallery';
import { clock } from '#platform/clock';
import { becomeSmith } from '../../../tests/harness/smith';
import { openActivity, tellGoals } from '../testGoals';

const [NUMBERS, DIGITS, STORE] = [100_025, 100_026, 72];
const WINNERS = [4711, 1234, 8080, 2022, 9001, 5050].map((num, at) => ({ num, name: at % 2 ? '' : '关云长' }));
const own = [8080, 1357, 4321, 2468, 6789, 3333, 9876];

/** The server tells the store's only row, and how many were bought by everybody. */
const tellStore = (serverDayBuyNum: number): void =>
    receive(16003, {
        state: 0,
        nextFreshTime: 0,
        storeClassId: STORE,
        storeInfo: [
            {
                storeId: 100 * STORE,
                dayBuyNum: 0,
                weekBuyNum: 0,
                lifeBuyNum: 0,
                serverDayBuyNum,
                serverLifeBuyNum: 0,
                buyState: 0,
                isDiscount: 0,
                serverMonthNum: 0,
            },
        ],
    });

/** At so many hours of the day. */
const open = (id: number, hour: number, tell: () => void): SceneState =>
    openActivity(cm.activitys[id]?.showType ?? 0, {
        row: { ...cm.activitys[id], group: 6 },
        before: () => {
            becomeSmith({ 2: 120 });
            gd.serv.curZeroTime = clock.date - hour * 3_600_000;
        },
        after: tell,
    });

const pop =
    (tab: number, selfNums: number[], isDrawn: boolean): SceneState =>
    () => {
        tellGoals({});
        receive(4207, { selfNums, bigRewardNums: isDrawn ? WINNERS : [] });
        uim.show(UIType.ActivityTianXuanZhiRenPop, new UIData(undefined, tab));
    };

export default windowScene('Numbers', {
    'on sale': open(NUMBERS, 12, () => tellStore(191)),
    'sold out': open(NUMBERS, 21, () => tellStore(200)),
    digits: open(DIGITS, 12, () => receive(4289, { luckyNumber: -1, numberList: [3, 0, 7] })),
    'digits drawn': open(DIGITS, 21, () => receive(4289, { luckyNumber: 7, numberList: [3, 0, 7] })),
    'own numbers': pop(0, own, true),
    'no numbers': pop(0, [], false),
    prizes: pop(1, own, false),
    winners: pop(1, own, true),
});
