import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import type { SceneState } from '#kit/gallery/scene';
import { receive, windowScene } from '#main/gallery';
import { blankAnswer } from '#net/messages/catalogue';
import { Long } from '#net/messages/Long';

const BOOK = 1;
const LEVELS: Readonly<Record<number, number>> = { 1: 7, 2: 3, 3: 10, 4: 1, 5: 5, 41: 4, 42: 10, 43: 1, 17: 2 };
const HELD = [1, 1, 1, 1, 2, 6, 6, 18, 41, 41, 41, 44];

const cards =
    (window: number, data?: unknown, levels = LEVELS, held = HELD): SceneState =>
    () => {
        receive(10002, {
            ...blankAnswer(10002),
            tuLuBean: held.map((card, at) => ({
                uniqueId: Long.from(700 + at),
                configId: 138_000 + card,
                count: 1,
            })),
        });
        receive(210004, {
            unlockedHandbookCids: [],
            requiredRewardCids: [],
            monsterCardProgress: Object.entries(levels).map(([key, value]) => ({ key: Number(key), value })),
        });
        uim.show(window, new UIData(data, window === UIType.CuiTiTuLuPop ? BOOK : 0));
    };

export default windowScene('TuLuInfo', {
    usual: cards(UIType.CuiTiTuLuPop),
    'not begun': cards(UIType.CuiTiTuLuPop, undefined, {}, []),
    suit: cards(UIType.TuLuSuitAlert, 1, { 1: 7, 2: 3, 3: 10, 4: 1, 5: 5, 6: 1 }),
    recycling: cards(UIType.TuLuRecyclePop),
    bag: cards(UIType.TuLuBagPop),
    'empty bag': cards(UIType.TuLuBagPop, 1, {}, []),
    emperors: cards(UIType.TuLuDiWang),
    emperor: cards(UIType.TuLuDiWangUpgrade, { row: { land: 5, order: 41 }, level: 4 }),
    total: cards(UIType.TuLuTotleAttr, 1),
});
