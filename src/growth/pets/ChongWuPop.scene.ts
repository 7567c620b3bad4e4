/*
 * Sets up the states in which the companion windows are shown: goods in the bag, privilege level,
 * companion and opened tab. The data comes first and the window last, so that the window opens on
 * finished data.
 */
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import type { SceneState } from '#kit/gallery/scene';
import { receive, windowScene } from '#main/gallery';
import { becomeSmith } from '../../../tests/harness/smith';

const [PELT, GOLD, NOBODY] = [1002, 499, 99999];

const open =
    (tab: number, companion: number, pelts = 12): SceneState =>
    () => {
        becomeSmith({ [PELT]: pelts, [GOLD]: 20_000 });
        Object.assign(gd.goalVipData, { lv: 0 });
        receive(239001, companion);
        uim.show(UIType.ChongWuPop, new UIData(undefined, tab));
    };

const PET_TAB = 4;

/** In the window of everything by which a player rises. */
const looks =
    (companion: number): SceneState =>
    () => {
        // open() makes a function that takes no argument, so undefined will do; it is called for
        // its data, and the window it shows is hidden again.
        open(0, companion)(undefined as never);
        uim.hide(UIType.ChongWuPop);
        uim.show(UIType.GuanZhiPop, new UIData(undefined, PET_TAB));
    };

export default windowScene('ChongWuPop', {
    'a companion': open(0, 3004),
    'another kind': open(0, 4016),
    'none yet': open(1, NOBODY),
    rising: open(1, 2013),
    'without food': open(1, 2013, 0),
    'highest level': open(1, 4020),
    looks: looks(2013),
    'looks of nobody': looks(NOBODY),
    resonance: place => {
        void looks(2013)(place);
        uim.show(UIType.ChongWuSuitPop);
    },
});
