/*
 * Tests strengthening through the real window: levels and bag are set, controls are tapped, and
 * the messages sent and notices shown are compared. Most cases start from open, which returns the
 * panel on the forge window's current page. Server answers are played in with receive, so the
 * panel reacts to them as it would in the game. The cases on suits call suitsAt directly and need
 * no window.
 */
import { expect, it } from 'vitest';
import { cm } from '#core/cm';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { row } from '#core/tables/Row';
import { UIData } from '#core/UIData';
import { receive } from '#main/gallery';
import { Long } from '#net/messages/Long';
import { watchScene } from '../../../tests/harness/scene';
import { becomeSmith } from '../../../tests/harness/smith';
import type { SmeltPop } from './SmeltPop';
import type { StrengthPanel } from './StrengthPanel';
import { nextPosition, suitsAt } from './strength';

const [GOLD, ORE, SPIRIT_MONEY, CHARM, STONE] = [499, 1001, 2, 1011, 1013];
/** A condition that nobody meets. */
const NEVER = '2630000';
/**
 * One scene serves all the tests that open the window, so open has to set levels and bag anew each
 * time.
 */
const scene = await watchScene('SmeltPop');

async function open(held: Readonly<Record<number, number>>, ...levels: number[]): Promise<StrengthPanel> {
    await scene.show('usual');
    // Levels and bag are in place before the window is shown, so the panel already picks its first
    // position from them.
    strengthened(levels);
    becomeSmith(held);
    uim.show(UIType.SmeltPop);
    scene.frame();
    return (uim.getUI(UIType.SmeltPop) as SmeltPop).page as StrengthPanel;
}

/**
 * Fills all ten positions from a short list, the last level standing for the rest: [4, 3, 2] puts
 * positions 3 to 10 at level 2, and an empty list puts all at 0.
 */
const strengthened = (levels: readonly number[]): void =>
    receive(
        13051,
        Array.from({ length: 10 }, (_, at) => ({
            index: at + 1,
            level: levels[at] ?? levels[levels.length - 1] ?? 0,
            blessing: 0,
        })),
    );

// Without gold the choice stays at 1, but each finished position at the front moves it on by one,
// so three at level 20 give 4. Among those that can be paid the first of the lowest wins: [1, 1,
// 0, 0, 1] gives 3 and not 4, as an equal level does not replace it. With all done it ends at 10,
// the last position.
it.each([
    { who: 'nobody can pay', gold: 0, levels: [4, 3, 2], position: 1 },
    { who: 'nobody can pay, the first three are done', gold: 0, levels: [20, 20, 20, 2], position: 4 },
    { who: 'the lowest that can be paid', gold: 999, levels: [1, 1, 0, 0, 1], position: 3 },
    { who: 'all are done', gold: 999, levels: [20], position: 10 },
])('offers the position that comes next: $who', async ({ gold, levels, position }) => {
    await open({ [GOLD]: gold }, ...levels);
    expect(nextPosition()).toBe(position);
});

/** From level 7 on: 3 ore and 320 gold, a charm makes it certain, spirit money stands for ore at 2 each. */
it.each([
    { what: 'all is there', held: { [ORE]: 3 }, sends: [false, false] },
    { what: 'the charm lacks', held: { [ORE]: 3 }, charm: true, sends: null },
    { what: 'the charm is there', held: { [ORE]: 3, [CHARM]: 1 }, charm: true, sends: [false, true] },
    { what: 'ore lacks', held: { [ORE]: 1, [SPIRIT_MONEY]: 99 }, sends: null },
    { what: 'ore is made up', held: { [ORE]: 1, [SPIRIT_MONEY]: 4 }, others: true, sends: [true, false] },
    { what: 'too little to make it up', held: { [ORE]: 1, [SPIRIT_MONEY]: 3 }, others: true, sends: null },
    { what: 'nothing stands for gold', held: { [ORE]: 3, [GOLD]: 319 }, others: true, sends: null },
])('sends an attempt only if it can be paid: $what', async ({ held, others = false, charm = false, sends }) => {
    // held is spread last, so a case can replace the 320 gold with its own 319. All positions
    // stand at 7, so position 1 is chosen whether or not it can be paid.
    const page = await open({ [GOLD]: 320, ...held }, 7);
    if (others) scene.tap(page.check1);
    if (charm) scene.tap(page.check2);
    // A tap yields two lists, the messages sent and the notices shown. An attempt that cannot be
    // paid sends nothing and gives one notice.
    expect(scene.tap(page.btn_strength)).toEqual(sends ? [[[13049, 1, ...sends]], []] : [[], ['道具不足']]);
});

it('can do nothing more at the top', async () => {
    const page = await open({ [GOLD]: 9999, [ORE]: 99 }, 20);
    // Gold and ore are plentiful here, so it is the missing next level that stops the attempt, and
    // it does so without a notice.
    expect(scene.tap(page.btn_strength)).toEqual([[], []]);
});

it('uses the chosen stone on the chosen position', async () => {
    const page = await open({ [STONE]: 2 }, 0);
    scene.tap(page.btn_2);
    scene.tap(page.img_5);
    // A position alone is not enough: with no stone chosen, both this button and the confirming
    // one in the list ask for a stone.
    expect(scene.tap(page.btn_strength)).toEqual([[], ['请选择一个玄铁']]);
    scene.tap(page.btn_select);
    expect(scene.tap(page.btn_sure)).toEqual([[], ['请选择一个玄铁']]);
    const [stone] = page.list_item.cells;
    if (stone) scene.tap(stone);
    scene.tap(page.btn_sure);
    // The message ends with 5, the position tapped before the stone was chosen.
    expect(scene.tap(page.btn_strength)).toEqual([[[10004, 1, STONE, Long.from(1000), 5]], []]);
});

it('keeps position and stone when the bag changes, and moves on after a result', async () => {
    const held = { [STONE]: 2, [GOLD]: 9999, [ORE]: 99 };
    const page = await open(held, 0);
    const coin = (): void => {
        becomeSmith({ ...held, [GOLD]: 10_000 });
        scene.frame();
    };
    scene.tap(page.img_7);
    // The bag changes while position 7 is chosen by hand. Choosing anew at this point would give
    // position 1, since all levels are 0.
    coin();
    expect(scene.tap(page.btn_strength)[0]).toEqual([[13049, 7, false, false]]);
    receive(13050, { index: 7, level: 1, blessing: 0, success: true });
    // The result raised 7 to level 1, so the panel picks again and finds position 1, the first of
    // those still at 0.
    expect(scene.tap(page.btn_strength)[0]).toEqual([[13049, 1, false, false]]);
    scene.tap(page.btn_2);
    scene.tap(page.img_5);
    scene.tap(page.btn_select);
    const [stone] = page.list_item.cells;
    if (stone) scene.tap(stone);
    scene.tap(page.btn_sure);
    // The bag is filled again with a stone already confirmed; the use that follows must still name
    // that stone and position 5.
    coin();
    expect(scene.tap(page.btn_strength)[0]).toEqual([[10004, 1, STONE, Long.from(1001), 5]]);
});

it('opens the forge on its first tab that is open, or on the one that is asked for', async () => {
    await open({}, 0);
    const table = cm.open_level;
    const forge = table[UIType.SmeltPop];
    const tabOf = (...args: number[]): number => {
        // Hiding the window first makes the next show open it afresh with the new arguments.
        uim.hide(UIType.SmeltPop);
        return (uim.show(UIType.SmeltPop, new UIData(undefined, ...args)) as SmeltPop).currSelectRadioIndex;
    };
    const usual = tabOf();
    // Only the first tab gets the condition that nobody meets. The change is made in a copy, so
    // the original table can be put back as it was.
    cm.open_level = { ...table, [UIType.SmeltPop]: { ...forge, 0: row('open_level', { openCondition: NEVER }) } };
    expect([usual, tabOf(), tabOf(3)]).toEqual([0, 1, 3]);
    cm.open_level = table;
});

it.each([
    { level: 2, suits: [undefined, 3] },
    { level: 3, suits: [3, 6] },
    { level: 20, suits: [20, undefined] },
])('knows the suits of +$level', ({ level, suits }) => {
    // A missing suit is null, which the optional access turns into undefined: level 2 lies below
    // the first suit at 3, and level 20 has none after it.
    expect(suitsAt(level).map(suit => suit?.taozhuanglevel)).toEqual(suits);
});
