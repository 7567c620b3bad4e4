/*
 * Prepares states of the forge and of the suit window. Each sets what the player holds, then the
 * levels of the ten positions through the server's message, and opens the window last, so that it
 * draws from complete data.
 */
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import type { SceneState } from '#kit/gallery/scene';
import { receive, windowScene } from '#main/gallery';
import { becomeSmith } from '../../../tests/harness/smith';

const [GOLD, ORE, CHARM, STONE, BETTER_STONE] = [499, 1001, 1011, 1013, 1016];
const RICH = { [GOLD]: 12_800, [ORE]: 60, [CHARM]: 1 };

/** `levels` of the positions; those that are left out have the last one. */
function strengthened(levels: readonly number[]): void {
    // The last level given fills the rest: 13, 8, 9, 7, 7, 8, 8 leaves positions 8 to 10 at 8, and
    // a single 20 puts all ten at 20. With no levels at all they stand at 0.
    const all = Array.from({ length: 10 }, (_, at) => levels[at] ?? levels.at(-1) ?? 0);
    receive(
        13051,
        all.map((level, at) => ({ index: at + 1, level, blessing: 0 })),
    );
}

const forge =
    (held: Readonly<Record<number, number>>, ...levels: number[]): SceneState =>
    () => {
        becomeSmith(held);
        strengthened(levels);
        uim.show(UIType.SmeltPop);
    };

const suits =
    (...levels: number[]): SceneState =>
    () => {
        becomeSmith({});
        strengthened(levels);
        uim.show(UIType.StrengthSuitAlert);
    };

export default windowScene('SmeltPop', {
    'first steps': forge({ [GOLD]: 500 }, 0),
    usual: forge(RICH, 13, 8, 9, 7, 7, 8, 8),
    'too poor': forge({ [GOLD]: 30 }, 8, 6, 7),
    'at the top': forge(RICH, 20),
    stones: forge({ ...RICH, [STONE]: 2, [BETTER_STONE]: 1 }, 2),
    'no suit': suits(4, 2, 1),
    'a suit': suits(9, 8, 7),
    'all suits': suits(20),
});
