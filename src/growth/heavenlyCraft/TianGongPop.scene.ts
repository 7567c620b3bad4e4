/*
 * Sets up states of the heavenly craft window for the gallery. Each first makes up the bag and the
 * worn gear, then supplies the data its tab needs, and opens the window last. The tab is handed
 * over as the first argument of UIData, and without one the first tab opens.
 */
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import type { SceneState } from '#kit/gallery/scene';
import { receive, windowScene } from '#main/gallery';
import { setPiece } from '../../../content/tables/items/sets';
import { piece } from '../../../tests/harness/petThings';
import { becomeSmith } from '../../../tests/harness/smith';
import type { TianGongPop } from './TianGongPop';
import type { WuLueView } from './WuLueView';

const [GOLD, IRON] = [499, 1213];
const POSITIONS = [330, 331, 332, 333, 334, 335];
/**
 * Positions 333 and 335 are left out, so the ring also shows places without gear.
 */
const WORN = { 330: 113301, 331: 113311, 332: 113321, 334: 113341 };

const resonating =
    (levels: readonly number[], worn: Readonly<Record<number, number>> = WORN): SceneState =>
    () => {
        becomeSmith({ [GOLD]: 9000, [IRON]: 9 }, worn);
        // Levels are matched to POSITIONS by place, and missing ones become 0: an empty list puts
        // all six positions at level 0.
        receive(267001, {
            totalLevel: 0,
            remouldBeanList: POSITIONS.map((pos, at) => ({ pos, level: levels[at] ?? 0, extraProbability: 0 })),
        });
        uim.show(UIType.TianGongPop, new UIData());
    };

/**
 * Place of the tab in TianGongPop, counted from 0; RUNES below is the same.
 */
const CONVERSION = 3;
const converting = (): void => {
    becomeSmith({ [GOLD]: 9000, 1401: 4, 1411: 2, 1421: 1 }, WORN);
    uim.show(UIType.TianGongPop, new UIData(undefined, CONVERSION));
};

const RUNES = 1;
const [SPELL, ATTACK, ARMOUR, BETTER, LIFE] = [221, 139_102, 139_111, 139_112, 139_121];
const inlaying = (): void => {
    becomeSmith({ [GOLD]: 9000 }, { [SPELL]: setPiece(SPELL), 222: setPiece(222) });
    gd.bag.wenzhouList = [ARMOUR, ARMOUR, BETTER, LIFE].map((configId, at) => piece(900 + at, configId));
    // Three holes, of which only the first is filled.
    const lingShiList = [0, 1, 2].map(index => ({ index, state: 1, lingShiId: index ? 0 : ATTACK }));
    receive(217003, { hunShiList: [], baoShiList: [], wenYuList: [{ mijiIndex: SPELL, lingShiList }] });
    uim.show(UIType.TianGongPop, new UIData(undefined, RUNES));
};

export default windowScene('TianGongPop', {
    resonance: resonating([3, 1, 10, 2, 4, 1]),
    // The window must be open and its data received first, because showSuit shows nothing while
    // the data is null.
    suit: place => {
        void resonating([3, 1, 10, 2, 4, 1])(place);
        ((uim.getUI(UIType.TianGongPop) as TianGongPop).page as WuLueView).showSuit(true);
    },
    runes: inlaying,
    conversion: converting,
    'nothing worn': resonating([], {}),
});
