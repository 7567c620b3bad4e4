import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import type { SceneState } from '#kit/gallery/scene';
import { receive, windowScene } from '#main/gallery';
import { Long } from '#net/messages/Long';
import type { PopCommon } from '#ui/PopCommon';
import { becomeTamer } from '../../../tests/harness/petThings';
import type { ShouJuePanel } from './ShouJuePanel';

const [FIRST, SEAL, GOLD] = [120_001, 1392, 499];
const [TAB, STRENGTHENING] = [2, 3];
const BOOKS = [FIRST + 1, FIRST + 1, FIRST, FIRST + 2, FIRST + 3];

const open =
    (window: number, learnt: readonly number[], locked: number[] = [], tab = TAB): SceneState =>
    () => {
        becomeTamer({ [SEAL]: 5, [GOLD]: 9000 }, [], learnt.length ? BOOKS : []);
        receive(
            241009,
            learnt.map((art, at) =>
                art ? { uniqueId: Long.from(8000 + at), itemId: FIRST + art - 1, count: 1, level: 2 } : null,
            ),
        );
        receive(241006, { locked, totalCount: 4 });
        uim.show(window, new UIData(undefined, window === UIType.ChongWuPop ? tab : 0));
    };

export default windowScene('ShouJuePanel', {
    usual: open(UIType.ChongWuPop, [1, 4, 0, 3, 2, 0, 0, 1, 0], [902, 904]),
    'nothing yet': open(UIType.ChongWuPop, []),
    'an art': place => {
        void open(UIType.ChongWuPop, [1, 4], [902])(place);
        const page = (uim.getUI(UIType.ChongWuPop) as PopCommon).page as ShouJuePanel;
        page.openTip(1);
    },
    strengthening: open(UIType.ChongWuPop, [1, 4, 0, 3, 2], [], STRENGTHENING),
    'nothing to strengthen': open(UIType.ChongWuPop, [1, 2], [], STRENGTHENING),
    recycling: open(UIType.ShouJueRecyclePop, [1]),
    'all arts': open(UIType.ShouJuePreviewPop, [1]),
});
