import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import type { SceneState } from '#kit/gallery/scene';
import { receive, windowScene } from '#main/gallery';
import { PopCommon } from '#ui/PopCommon';
import { setPiece } from '../../../content/tables/items/sets';
import { lendRows } from '../../../tests/harness/rows';
import { becomeSmith } from '../../../tests/harness/smith';
import type { HunDunXilianView } from './HunDunXilianView';
import { SOULS } from './hdItemCell';

const CASTING = 2;
/** Positions without a piece, and a condition that nobody meets. */
const [CLOSED, NEVER] = [[604, 606], 2630000];
const WORN = { 601: setPiece(601), 602: setPiece(602), 603: setPiece(603), 605: setPiece(605) };
const lines = (...ids: number[]) => ids.map(cfgId => ({ type: Math.floor(cfgId / 10), cfgId }));

const casting =
    (act: (page: HunDunXilianView) => void = () => {}): SceneState =>
    () => {
        becomeSmith({ 13921: 8, 13922: 1, 499: 900 }, WORN);
        gd.player.level = 8;
        receive(223005, [
            { index: 601, oldLingGenXiLianBean: lines(12, 33, 41), newLingGenXiLianBean: lines(15, 24, 53) },
            { index: 602, oldLingGenXiLianBean: lines(22, 31, 54), newLingGenXiLianBean: [] },
        ]);
        const window = uim.show(UIType.TianGongPop, new UIData(undefined, CASTING));
        if (window instanceof PopCommon) act(window.page as HunDunXilianView);
    };
const choose = (page: HunDunXilianView): void => {
    const [first] = gd.bag.getHundunEquipPosList(SOULS);
    if (first) page.choose(first, 0);
};

export default windowScene('SoulCasting', {
    casting: casting(),
    'better lines wait': casting(choose),
    scores: casting(page => page.showTiers(true)),
    'closed positions': place => {
        lendRows(place, { global: { 43463: { value: CLOSED.map(at => `${at}#${NEVER}`).join('&') } } });
        casting()(place);
    },
});
