/*
 * Builds the gallery's states of single fund pages. A state first tells the goals shared by these
 * pages, then plays the server messages of its own, and last opens the activity window on one
 * page. The helpers in between make those messages from the few values in which the states differ.
 */
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import type { SceneState } from '#kit/gallery/scene';
import { receive, windowScene } from '#main/gallery';
import { Long } from '#net/messages/Long';
import { clock } from '#platform/clock';
import { tellGoals } from '../testGoals';

/**
 * Goes to the window with each page's id.
 */
const GROUP = 52;
const DAY = 86_400;
/**
 * Whole seconds, as the records of cards hold them; the clock itself counts milliseconds.
 */
const now = (): number => Math.floor(clock.date / 1000);

/** A page of the window of funds; `tell`: what the server has said before. */
const open =
    (id: number, tell: () => void = () => {}): SceneState =>
    () => {
        tellGoals({
            52002: [3, 1],
            52004: [3, 1],
            52005: [0],
            52006: [3, 1],
            52027: [1],
            52051: [70, 1],
            52052: [3, 1],
        });
        // Runs after the shared goals and before the window opens, so the page finds its records
        // in place.
        tell();
        uim.show(UIType.ActivityPop, new UIData(undefined, GROUP, id));
    };

/**
 * `rmb` comes before `money` here, the other way round than in the message: `pass(52021, 0, 1)`
 * sets `moneyInvestment` to 1 and leaves `rmbInvestment` at 0.
 */
const pass = (activityId: number, rmb: number, money = 0, taken: number[] = []) =>
    receive(4267, {
        activityId,
        openActivityLoginDay: 3,
        rewardList: taken,
        moneyInvestment: money,
        rmbInvestment: rmb,
    });
const tokens = (activityId: number, recharge: number) =>
    receive(249001, { activityId, zlCount: 47, recharge, reward1: [3101, 3201], reward2: [3101, 3201], reward3: [] });
/**
 * With `cfgId` 0 nothing counts as recharged. `ladder(2, 2, [1])` leaves row 2 out of the claimed
 * ones, so `currentDay` settles on row 2 itself.
 */
const ladder = (cfgId: number, roundDay: number, rewardList: number[]) =>
    receive(4187, {
        activityId: 52041,
        rewardList,
        cfgId,
        roundDay,
        rechargeCount: cfgId ? 30 : 0,
        rechargeTime: Long.Zero,
        lastTime: Long.Zero,
    });
/**
 * `cfgId` 0 makes the page fall back to the id of its offer; the empty `reward` leaves the day's
 * reward to be claimed.
 */
const card = (type: number) =>
    receive(4244, [{ type, cfgId: 0, beginTime: Math.max(1, now()), endTime: now() + 9 * DAY, reward: [] }]);

export default windowScene('FundPages', {
    'for talismans': open(52002),
    'for talismans, bought': open(52002, () => receive(4071, [52002])),
    'with progress': open(52006, () => receive(4071, [52006])),
    'a pair': open(52004, () => receive(4071, [52004])),
    'claimed in order, closed': open(52041),
    'claimed in order': open(52041, () => ladder(2, 2, [1])),
    'sword fund': open(52042, () =>
        receive(4198, [`SWORD_FUND_RECHARGE_TIME&${now()}`, 'SWORD_FUND_LOGIN&3', '1#52042&1']),
    ),
    'week card': open(200018),
    'month card, active': open(200019, () => card(2)),
    'goals that pay twice': open(52051),
    'goals that pay twice, unlocked': open(52052, () => receive(4238, { result: 1 })),
    'tokens, three tracks': open(52031, () => tokens(52031, 40)),
    'tokens, two tracks': open(52032, () => tokens(52032, 0)),
    'pass by days': open(52021, () => pass(52021, 0, 1)),
    'pass by days, for money': open(52022, () => {
        // Two records that differ in `rmbInvestment` alone, so one window shows both cases.
        pass(52022, 1);
        pass(52023, 0);
    }),
    'passes on tabs': open(52024, () => {
        pass(52024, 1);
        pass(52025, 0);
    }),
});
