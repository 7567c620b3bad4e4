/*
 * Sets up the states in which the formation window is shown in the gallery. Each state fills the
 * bag and equipment, plays in a server record with the wanted levels and suit, and opens the
 * window on one of its tabs. No server is needed, as the record goes in through receive.
 */
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import type { SceneState } from '#kit/gallery/scene';
import { receive, windowScene } from '#main/gallery';
import { becomeSmith, SET } from '../../../tests/harness/smith';
import type { ZhenFaPop } from './ZhenFaPop';
import { ZhenFaTaoZhuangTip } from './ZhenFaTaoZhuangTip';

const [JADE, GOLD] = [1301, 499];
/** Six pieces that belong to the ring. */
const PIECES = { 601: 110601, 602: 110602 };

/** Levels of ring and footprints, and the suit that is reached. */
const formation =
    (ring: number, footprints: number, suit: number, held: Readonly<Record<number, number>>, tab = 0): SceneState =>
    () => {
        becomeSmith(held, { ...SET, ...PIECES });
        const bean = { baoJi: 0, zhuFuTime: 0 };
        // The null holds the middle place, so the footprints come third, where ZhenFaData looks
        // for them. Progress is 0 at level 10, and for footprints at level 0 too.
        receive(245003, {
            circleSuitConfigId: suit,
            magicCircleBeanList: [
                { ...bean, type: 1, level: ring, progress: ring < 10 ? 20 : 0 },
                null,
                { ...bean, type: 3, level: footprints, progress: footprints && footprints < 10 ? 40 : 0 },
            ],
        });
        // Opened last, so the window finds the record already there when it is first drawn.
        uim.show(UIType.ZhenFaPop, new UIData(undefined, tab));
    };

const RICH = { [GOLD]: 9000, [JADE]: 40 };

export default windowScene('ZhenFaPop', {
    'not begun': formation(0, 0, 0, {}),
    usual: formation(5, 3, 1, RICH),
    'what suits bring': place => {
        // Runs the usual state first, because the tip needs an open window with a page to sit on.
        void formation(5, 3, 1, RICH)(place);
        const { page } = uim.getUI(UIType.ZhenFaPop) as ZhenFaPop;
        if (page) ZhenFaTaoZhuangTip.openOn(page);
    },
    'at the end': formation(10, 5, 2, RICH),
    footprints: formation(5, 3, 1, RICH, 1),
    'no footprints': formation(5, 0, 0, {}, 1),
    'last footprints': formation(5, 10, 1, RICH, 1),
});
