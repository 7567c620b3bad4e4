/*
 * Sets up named states of the spirit root window for the gallery and for tests that replay them.
 * Most entries come from roots, which returns a function that fills the bag, feeds two server
 * messages to the models and then opens the window, so the data is there before the first drawing.
 * The others wrap such a function or mount a view by themselves.
 */
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import type { SceneState } from '#kit/gallery/scene';
import { inWindow, receive, windowScene } from '#main/gallery';
import { lendRows } from '../../../tests/harness/rows';
import { becomeSmith } from '../../../tests/harness/smith';
import type { LingGenShengHuaPanel } from './LingGenShengHuaPanel';
import { LinggenLifeShow } from './LinggenLifeShow';
import type { LinggenLifeUpPop } from './LinggenLifeUpPop';
import { showRootSuits } from './rootSuits';

const FIRST = 1561;
const ALL = Array.from({ length: 12 }, (_, at) => FIRST + at);
/**
 * The counts run 1, 2, 3, 4 and start again, so 1561 is held once and 1567 three times; the tests
 * reckon with these sums.
 */
const RICH = Object.fromEntries(ALL.map((id, at) => [id, 1 + (at % 4)]));

/** What is unlocked, claimed and held; levels of the positions. */
const roots =
    (unlocked: number[], claimed: number[], held: object, tab = 0, page = 1, level = 0): SceneState =>
    () => {
        becomeSmith({ ...held });
        gd.linggenshenghua.landSelects = tab ? [0] : [];
        receive(233011, { LingGenTianMingCidList: unlocked, goalsCidList: claimed });
        const levels = gd.linggenshenghua.SHENGXIAO_POS.map(type => ({
            type,
            level: level && Math.max(0, level - (type % 3)),
            exp: 15,
        }));
        receive(236002, { level: levels, useCount: 0 });
        uim.show(UIType.LinggenLifeUpPop, new UIData(undefined, tab, page));
    };

export default windowScene('LinggenLifeUpPop', {
    usual: roots(ALL.slice(0, 3), [], { [FIRST + 3]: 1, [FIRST + 4]: 2 }),
    'a title to claim': roots(ALL.slice(0, 6), [], {}),
    'second continent': roots(ALL, [1, 2], {}, 0, 2),
    'the whole zodiac on one continent': place => {
        // Twelve rows exceed the eight that showChart puts in a ring, so this state shows the
        // grid. The rows must be lent before the window opens.
        lendRows(place, { linggentianming: { 1: ALL.map(id => ({ id, itemid: id, area: 1 })) } });
        void roots(ALL.slice(0, 3), [], {})(place);
    },
    sublimation: roots(ALL.slice(0, 6), [1], RICH, 1, 1, 5),
    'as far as one continent allows': roots(ALL.slice(0, 6), [1], {}, 1, 1, 11),
    suits: place => {
        void roots(ALL.slice(0, 6), [1], RICH, 1, 1, 5)(place);
        const { page } = uim.getUI(UIType.LinggenLifeUpPop) as LinggenLifeUpPop;
        if (page) showRootSuits(page as LingGenShengHuaPanel);
    },
    'only to look at': place => {
        receive(233011, { LingGenTianMingCidList: ALL.slice(0, 4), goalsCidList: [] });
        return inWindow(() => new LinggenLifeShow())(place);
    },
});
