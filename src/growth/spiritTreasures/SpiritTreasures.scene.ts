/*
 * Builds the states in which the gallery and the tests show these windows. Each state first sets
 * what the player holds and wears, then feeds in messages as if the server had sent them, and
 * opens the window last, so that its first drawing already finds the data. The helpers return a
 * state as a function, so nothing happens until it is shown.
 */
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import type { SceneState } from '#kit/gallery/scene';
import { receive, windowScene } from '#main/gallery';
import { becomeSmith } from '../../../tests/harness/smith';
import type { JingJiePop } from '../realm/JingJiePop';
import type { LingBaoPanel } from './LingBaoPanel';
import { POSITIONS } from './positions';

const [GOLD, STONE] = [499, 1581];
const RICH = { [GOLD]: 90_000, [STONE]: 60 };
const firstPiece = (position: number): number => 110_000 + position;
/**
 * Position 221 with grade 2 gives 160_000 + 2210 + 2 = 162_212, while its first piece is 110_221.
 */
const betterPiece = (position: number, grade: number): number => 160_000 + 10 * position + grade;
const [REALM, TREASURES, COMPOUND] = [4, 1, 2];

/** So many positions have a treasure; the first ones a better one. */
const worn = (count: number, better = 0): Record<number, number> =>
    Object.fromEntries(
        POSITIONS.slice(0, count).map((position, at) => [
            position,
            at < better ? betterPiece(position, 2) : firstPiece(position),
        ]),
    );

/**
 * Replaces the whole list of packs, so a pack that is not named counts as not bought.
 */
const packs = (...active: number[]): void =>
    receive(
        270002,
        active.map(rechargeId => ({ rechargeId, isActivation: true, count: 1 })),
    );

const page =
    (tab: number, wears: Record<number, number>, held: Record<number, number> = RICH): SceneState =>
    () => {
        becomeSmith(held, wears);
        packs(129);
        // The tab must be the argument at index 4, so the four before it are filled with 0: tab 2
        // gives [0, 0, 0, 0, 2].
        const args = Object.assign(new Array(REALM).fill(0), { [REALM]: tab });
        uim.show(UIType.JingJiePop, new UIData(undefined, ...args));
    };

const strength =
    (count: number, levels: (at: number) => number): SceneState =>
    () => {
        becomeSmith(RICH, { ...worn(count), 1: 101_130, 8: 108_030 });
        receive(
            269003,
            POSITIONS.map((pos, at) => ({ pos, level: levels(at) })),
        );
        uim.show(UIType.LingBaoQiangHua);
    };

/**
 * One piece for each of the first seven positions, which makes seven cells to choose from at one
 * piece a portion.
 */
const bag = Object.fromEntries(POSITIONS.slice(0, 7).map(position => [firstPiece(position), 1]));

export default windowScene('JingJiePop', {
    treasures: page(TREASURES, worn(8, 3)),
    'no treasures': page(TREASURES, {}),
    compound: page(COMPOUND, {}, { ...RICH, ...bag }),
    'choosing what goes in': place => {
        // The page must be open before the next line can fetch it and open its bag.
        void page(COMPOUND, {}, { ...RICH, ...bag })(place);
        ((uim.getUI(UIType.JingJiePop) as JingJiePop).page as LingBaoPanel).showBag();
    },
    strengthening: strength(12, at => (at ? 3 : 2)),
    'not strengthened': strength(3, () => 0),
    'as strong as can be': strength(12, () => 8),
    powers() {
        becomeSmith(RICH);
        packs(129);
        uim.show(UIType.LingBaoShenTongPop);
    },
    suits() {
        // Six better pieces, three first ones and three empty positions give suits with different
        // lowest grades.
        becomeSmith(RICH, worn(9, 6));
        uim.show(UIType.LingBaoSuitPop);
    },
});
