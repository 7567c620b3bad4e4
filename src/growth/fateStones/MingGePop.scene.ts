/*
 * Prepares the named states in which the gallery and the tests open the windows for fate stones. A
 * state first fills the shared models, by messages handed to receive or by direct assignment, and
 * opens its window last, so that the window finds its data when it draws. The hunt has a builder
 * of its own; chart fills the slots, and holding wraps chart to add a bag just before the window
 * opens.
 */
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import type { SceneState } from '#kit/gallery/scene';
import { receive, windowScene } from '#main/gallery';
import { blank } from '#net/messages/codecs';
import { type EquipItemBean, equipItemBean } from '#net/messages/records/EquipItemBean';
import { MONSTER } from '../../../content/tables/monsters';
import { piece } from '../../../tests/harness/petThings';
import { becomeSmith } from '../../../tests/harness/smith';
import { meetBosses } from '../../boss/challenge/testBosses';

const [GOLD, CRYSTAL] = [499, 1224];
const STRENGTHENING = 1;
const WOLF_KING = MONSTER.wolfKing;
/**
 * 1611 stands here twice, so the found stones include a duplicate.
 */
const FOUND = [1611, 1621, 1642, 1651, 1673, 1611, 1684, 1632];
/** Slot -> stone and its level. */
const WORN: Readonly<Record<number, readonly [stone: number, level: number]>> = {
    1: [1613, 4],
    2: [1622, 2],
    3: [1645, 0],
    4: [1651, 10],
    5: [1674, 1],
};

interface Hunt {
    found?: readonly number[];
    tiers?: number[];
    gold?: number;
    progress?: number;
}

/**
 * Progress counts hundredths of a percent: 2550 shows as 25.5%, while the 12,000 of the full bar
 * lies above 10,000 and shows as 100%.
 */
const hunting =
    ({ found = FOUND, tiers = [1, 2, 4], gold = 1500, progress = 2550 }: Hunt = {}): SceneState =>
    () => {
        becomeSmith({ [GOLD]: gold });
        // The flag lives on the shared model, so a hunt started in an earlier state would go on in
        // this one if it stayed set.
        gd.mingge.MingGeTick = false;
        receive(280002, { rewardList: found.map(key => ({ key, value: 1 })), eventList: tiers, progress });
        uim.show(UIType.MingGePop);
    };

const chart =
    (worn: typeof WORN, open: () => unknown, level = 10): SceneState =>
    () => {
        becomeSmith({ [GOLD]: 1500, [CRYSTAL]: 16 });
        gd.player.level = level;
        gd.mingge.sendLoginReq();
        // Object.entries turns the slots into strings, hence Number(index). The first entry of
        // WORN becomes index 1 with item 1613 at level 4; an empty chart sends an empty list.
        receive(
            280011,
            Object.entries(worn).map(([index, [itemId, birthChartLevel]]) => ({
                index: Number(index),
                equipList: [{ ...(blank(equipItemBean) as EquipItemBean), itemId, birthChartLevel }],
            })),
        );
        open();
    };
const asPage = (): void => {
    uim.show(UIType.MingGePop, new UIData(undefined, STRENGTHENING));
};

const MELTING = 2;
const CHALLENGE = 3;
const CHART = 2;
const IN_BAG = [1611, 1611, 1621, 1632, 1642, 1651, 1653, 1664, 1675, 1681, 1682];

/** The same with stones in the bag. */
const holding = (open: () => unknown, stones = IN_BAG): SceneState =>
    chart(WORN, () => {
        // Unique ids are 800 plus the place in the list, which keeps the two stones 1611 apart as
        // 800 and 801.
        gd.bag.MingGeEquipList = stones.map((configId, at) => piece(800 + at, configId));
        open();
    });

export default windowScene('MingGePop', {
    hunting: hunting(),
    'full bar': hunting({ found: [...FOUND, ...FOUND, ...FOUND].slice(0, 20), progress: 12_000, tiers: [1, 5] }),
    poor: hunting({ found: [], tiers: [1], gold: 70, progress: 0 }),
    strengthening: chart(WORN, asPage),
    'no stones': chart({}, asPage, 4),
    'by itself': chart(WORN, () => uim.show(UIType.MingGeQiangHuaPanel)),
    'tried alone': chart(WORN, () => uim.show(UIType.CeShiPop, new UIData(undefined, 0, STRENGTHENING))),
    melting: holding(() => uim.show(UIType.MingGePop, new UIData(undefined, MELTING))),
    'nothing to melt': holding(() => uim.show(UIType.MingGePop, new UIData(undefined, MELTING)), []),
    'chart of fate': holding(() => uim.show(UIType.SmeltPop, new UIData(undefined, CHART))),
    recycling: holding(() => {
        gd.mingge.huishouSelects = [1, 2];
        uim.show(UIType.MingGeHuiShou);
    }),
    bosses: () => {
        meetBosses(8, { [WOLF_KING]: 90 });
        uim.show(UIType.MingGePop, new UIData(undefined, CHALLENGE));
    },
    chances: chart({}, () => uim.show(UIType.LieMingYuLangPop)),
});
