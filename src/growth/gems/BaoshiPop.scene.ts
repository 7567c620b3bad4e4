/*
 * Builds the gallery states of the gem window, one or more for the tabs 0 to 3. Each state is a
 * function that equips a player, feeds in server messages and opens the window at its tab. The
 * helpers differ in order: gems sends its message after opening, the others before it.
 */
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import type { SceneState } from '#kit/gallery/scene';
import { receive, windowScene } from '#main/gallery';
import { becomeSmith } from '../../../tests/harness/smith';

type Counts = Readonly<Record<number, number>>;

const [GOLD, WAKING, IRON, DUST] = [499, 1222, 1213, 1212];
const RICH: Counts = { [GOLD]: 9000, [WAKING]: 12, [IRON]: 9, [DUST]: 40, 1401: 4, 1402: 1, 1411: 2, 1431: 1 };
const [BOOK, NEXT_BOOK] = [159, 160];
const BOOKS: Counts = { [BOOK]: 90006, [NEXT_BOOK]: 90011, 163: 90026 };
const RINGS: Counts = { 41: 110041, 42: 110042, 324: 110324 };
const WEAPONS: Counts = { 330: 113301, 331: 113311, 354: 113541 };
const TREASURES: Counts = { 319: 113191, 320: 113201, 322: 113221 };

const open =
    (tab: number, held: Counts, worn: Counts): SceneState =>
    () => {
        // Bag and worn pieces are in place before the window opens, so its first drawing finds
        // them.
        becomeSmith(held, worn);
        uim.show(UIType.BaoshiPop, new UIData(undefined, 0, tab));
    };

/** Hole -> gem of the first book. */
const gems =
    (held: Counts, worn: Counts, set: Counts): SceneState =>
    place => {
        open(0, held, worn)(place);
        // All six holes are open, and those that the set does not name get gem 0: { 0: 1401 }
        // leaves holes 1 to 5 empty.
        const lingShiList = [0, 1, 2, 3, 4, 5].map(index => ({ index, state: 1, lingShiId: set[index] ?? 0 }));
        // Both books share one list of holes, so they show the same gems.
        const baoShiList = [BOOK, NEXT_BOOK].map(mijiIndex => ({ mijiIndex, lingShiList }));
        receive(217003, { hunShiList: [], baoShiList, wenYuList: [] });
    };

const refining =
    (held: Counts, worn: Counts, ...levels: number[]): SceneState =>
    place => {
        // Levels go to types from 319 upwards in their order: 7 and 12 become type 319 at level 7
        // and type 320 at level 12.
        receive(
            13059,
            levels.map((level, at) => ({ type: 319 + at, level })),
        );
        return open(3, held, worn)(place);
    };

const remoulding =
    (worn: Counts, ...levels: number[]): SceneState =>
    place => {
        // Whole-number keys come in ascending order, however they were written, so the levels must
        // follow the positions upwards: 4, 10, 0 go to 330, 331, 354. A position without a level
        // gets 0.
        const beans = Object.keys(worn).map((pos, at) => ({
            pos: Number(pos),
            level: levels[at] ?? 0,
            extraProbability: 1500,
        }));
        receive(267001, { remouldBeanList: beans, totalLevel: 0 });
        return open(2, RICH, worn)(place);
    };

const tempering =
    (worn: Counts, ...levels: number[]): SceneState =>
    place => {
        // Pairs rings and levels in the same way: 3, 10, 0 go to 41, 42, 324.
        receive(
            13076,
            Object.keys(worn).map((subType, at) => ({
                subType: Number(subType),
                level: levels[at] ?? 0,
                rate: 0,
                result: 0,
            })),
        );
        return open(1, RICH, worn)(place);
    };

export default windowScene('BaoshiPop', {
    gems: gems(RICH, BOOKS, { 0: 1401, 1: 1414, 4: 1442 }),
    'no books': gems({}, {}, {}),
    tempering: tempering(RINGS, 3, 10, 0),
    'no rings': tempering({}),
    remoulding: remoulding(WEAPONS, 4, 10, 0),
    'no weapons': remoulding({}),
    refining: refining(RICH, TREASURES, 7, 12, 0, 20, 1),
    'refined to the end': refining({}, TREASURES, 20, 20, 20, 20, 20),
});
