/*
 * Feeds sample answers for the cards, the prayer and the kicks straight into gd.activity, as if
 * the server had sent them. Scenes and tests share these ids and helpers.
 */
import { gd } from '#core/gd';
import { blankAnswer } from '#net/messages/catalogue';

/** Activities of the sample world. */
export const [CARDS, PRAYER, KICKS] = [100_022, 100_023, 100_024];

export const tellCards = (canDrawCount: number, extraRechargeCount: number, ...flips: [number, number][]): void => {
    gd.activity.updateFuliWheelInfo({
        ...blankAnswer(4087),
        activityId: CARDS,
        thisIndex: -1,
        canDrawCount,
        extraRechargeCount,
    });
    // Pairs of card and prize: [3, 7] opens card 3 with prize 7.
    const FanPaiInfoBean = flips.map(([index, rewardIndex]) => ({ index, rewardIndex }));
    gd.activity.updateFanpai({ activityId: CARDS, FanPaiInfoBean });
};

/**
 * Rewards come along just when there are words; both are of item 6, so the page adds them up to
 * 30.
 */
export const tellPrayer = (word: number[], received = 0, freeCount = 0): void =>
    gd.activity.updateNewYearShakeInfo({
        received,
        word,
        freeCount,
        reward: word.length
            ? [
                  { key: 6, value: 20 },
                  { key: 6, value: 10 },
              ]
            : [],
    });

/**
 * Numbers belong to the kicks in order: three of them fill 1000240 to 1000242 and leave no kick
 * available.
 */
export const tellKicks = (numbers: number[], randomNumber = -1, rechargeMoney = 30): void =>
    gd.activity.updateDianQiuInfo({
        availableCount: 3 - numbers.length,
        obtainCount: 2,
        rechargeMoney,
        randomNumber,
        dianQiuRandomBeanList: numbers.map((number, at) => ({ cfgId: 10 * KICKS + at, randomNumber: number })),
    });
