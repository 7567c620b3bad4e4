/*
 * Sets up the states in which the rank window and its neighbours are displayed. The makers rank,
 * spirit and mount return a function that first equips the player, then feeds in server messages,
 * and opens the window last, so that it draws from the finished state.
 */
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import type { SceneState } from '#kit/gallery/scene';
import { receive, windowScene } from '#main/gallery';
import { becomeSmith } from '../../../tests/harness/smith';

const [GOLD, TURBAN, BONE, GALL] = [499, 1005, 1006, 1004];
const RICH = { [GOLD]: 9000, [TURBAN]: 30, [BONE]: 9, [GALL]: 20 };
const TOWN = 10010;
const [FODDER, FIRST_MOUNT] = [1394, 1501];
const SPIRIT = 2;

const rank =
    (level: number, held: Readonly<Record<number, number>> = RICH): SceneState =>
    () => {
        becomeSmith(held);
        receive(286003, level);
        uim.show(UIType.GuanZhiPop);
    };

/** `map`: where the player stands. */
const spirit =
    (row: number, map = TOWN): SceneState =>
    () => {
        becomeSmith(RICH);
        // Has to be set before the window opens, since the panel compares this map's continent
        // with the one asked for.
        gd.map.curMapId = map;
        receive(202004, row);
        uim.show(UIType.GuanZhiPop, new UIData(undefined, SPIRIT));
    };

const MOUNTS = 3;
/** How many of the mounts' rows the player owns. */
const mount =
    (owned: number, fodder = 40): SceneState =>
    () => {
        becomeSmith({ [FODDER]: fodder, [GOLD]: 90_000 });
        // Ids run on from the first mount: 3 owned gives 1501, 1502 and 1503; 0 gives an empty
        // list.
        const looks = Array.from({ length: owned }, (_, at) => ({ titleId: FIRST_MOUNT + at, level: 1, timeout: 0 }));
        receive(33005, looks);
        receive(239001, 2013);
        uim.show(UIType.GuanZhiPop, new UIData(undefined, MOUNTS));
    };

export default windowScene('GuanZhiPop', {
    'no rank': rank(0, { [GOLD]: 10 }),
    rank: rank(4),
    'highest rank': rank(12),
    spirit: spirit(5),
    'spirit far away': spirit(2, 0),
    'highest spirit': spirit(10),
    mount: mount(3),
    'no mount': mount(0, 0),
    'highest mount': mount(6),
    'mounts in a chain': place => {
        void mount(3)(place);
        // The mount scene opened this window as well, so it is hidden before the other one is
        // shown.
        uim.hide(UIType.GuanZhiPop);
        uim.show(UIType.AppearanceUpPop);
    },
    resonance: place => {
        void mount(3)(place);
        uim.show(UIType.ChongWuSuitPop);
    },
});
