/*
 * Drives the gem window through the scene harness and compares what taps send, what errors they
 * raise and what the page shows. A tap gives back a pair: the messages sent, then the errors. Page
 * tests start from the state 'gems' and may change bag and worn things with becomeSmith in
 * between. The table at the end leaves the window out and asks gd.xinfa for the hint directly.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { Capability } from '#core/Capability';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { ITEM } from '#core/tables/item';
import { receive } from '#main/gallery';
import { watchScene } from '../../../tests/harness/scene';
import { becomeSmith } from '../../../tests/harness/smith';
import type { BaoshiPanel } from './BaoshiPanel';
import type { BaoshiPop } from './BaoshiPop';

const scene = await watchScene('BaoshiPop');
const BOOK = 159;
const [FIRE, FIRE_2, FIRE_3, BEST_WATER] = [1401, 1402, 1403, 1414];

describe('the page of gems', () => {
    let page: BaoshiPanel;
    beforeEach(async () => {
        // Shown anew before each test, and the page is fetched again, so no test works on the page
        // of the one before.
        await scene.show('gems'); // the first hole of the first book has the simplest gem, the second one the best
        page = (uim.getUI(UIType.BaoshiPop) as BaoshiPop).page as BaoshiPanel;
    });

    it('takes a gem out by two quick taps on its hole', () => {
        scene.tap(page.hole1);
        // After a wait of 950 the next tap counts as a first one again and sends nothing.
        scene.frame(950);
        expect(scene.tap(page.hole1)[0]).toEqual([]);
        scene.tap(page.hole0); // another hole: its own first tap
        expect(scene.tap(page.hole0)[0]).toEqual([[217005, BOOK, 0, 0]]);
    });

    it('sets a gem in by two quick taps, and marks it after a single one', () => {
        scene.tap(page.hole5);
        // Taps on two different holes make no pair; hole 3 is merely chosen, and the list then
        // offers its gem 1431.
        scene.tap(page.hole3);
        const cell = page.list_gem.getCell(0);
        if (!cell) throw new Error('No gem is listed');
        // Right after the first tap nothing is sent and the button still offers to inlay; the
        // second tap sends book, hole and gem.
        expect([page.btn_up.label, scene.tap(cell)[0]]).toEqual(['一键镶嵌', []]);
        expect(scene.tap(cell)[0]).toEqual([[217004, BOOK, 3, 1431, 0]]);
        scene.tap(cell);
        // A single tap takes effect only when the time for a second one is over: after 450 the
        // button has turned to raising the marked gem.
        scene.frame(450);
        expect(page.btn_up.label).toBe('升 级');
    });

    it('sets a gem in by two quick taps on a phone, too', async () => {
        // The flag has to be set before the window is shown again, and the page is fetched anew
        // from that window.
        Capability.mobileUI = true;
        await scene.show('gems');
        page = (uim.getUI(UIType.BaoshiPop) as BaoshiPop).page as BaoshiPanel;
        scene.tap(page.hole3);
        const cell = page.list_gem.getCell(0);
        const sent = [1, 2].map(() => cell && scene.tap(cell)[0]);
        // Reset before the expectation: a failing expect throws, and the flag would stay on for
        // later tests.
        Capability.mobileUI = false;
        expect(sent).toEqual([[], [[217004, BOOK, 3, 1431, 0]]]);
    });

    it('raises the gem in a hole, which counts as material itself', () => {
        // One in the bag and one in the hole are too few; two in the bag and one in the hole make
        // three, and the request goes out.
        becomeSmith({ [FIRE]: 1 }, { [BOOK]: 90006 });
        expect(scene.tap(page.btn_up)).toEqual([[], [expect.stringMatching(/不足$/)]]);
        becomeSmith({ [FIRE]: 2 }, { [BOOK]: 90006 });
        expect(scene.tap(page.btn_up)[0]).toEqual([[217006, BOOK, 0, 0, 0]]);
        // The second hole holds the best gem, so the tap yields only the message that the highest
        // tier is reached.
        scene.tap(page.hole1);
        expect(scene.tap(page.btn_up)).toEqual([[], ['当前宝石已达最高等级']]);
    });

    it('raises the gem that was picked in the bag, also after the bag has changed', () => {
        becomeSmith({ [FIRE]: 9 }, { [BOOK]: 90006 });
        // A frame passes before the cell is read, so that the list can follow the new bag.
        scene.frame();
        const cell = page.list_gem.getCell(0);
        if (cell) scene.tap(cell);
        scene.frame(450);
        becomeSmith({ [FIRE]: 10 }, { [BOOK]: 90006 });
        // For a gem in the bag, book and hole are 0 and the gem's id is sent; for a gem in a hole
        // it is the other way round.
        expect(scene.tap(page.btn_up)[0]).toEqual([[217006, 0, 0, FIRE, 0]]);
        becomeSmith({}, { [BOOK]: 90006 });
        expect(scene.tap(page.btn_up)).toEqual([[], [expect.stringMatching(/不足$/)]]);
    });

    it('opens on the first book that is worn', async () => {
        await scene.show('no books');
        becomeSmith({}, { 161: 90016, 163: 90026 });
        // The book is chosen on opening, so the window is closed and opened again after 161 and
        // 163 are put on; 161 is expected.
        uim.hide(UIType.BaoshiPop);
        page = (uim.show(UIType.BaoshiPop) as BaoshiPop).page as BaoshiPanel;
        expect(page.txt_book.text).toBe(gd.player.getEquipByPos(161)?.config?.[ITEM.name]);
    });

    it('asks to wear a book before its holes are shown', () => {
        // The tap on a book that is not worn raises the error, and the selection is still at 0
        // afterwards.
        const unworn = page.list_book.getCell(5);
        if (unworn) scene.tap(unworn);
        expect(scene.errors).toEqual([expect.stringMatching(/^解锁条件：需穿戴.+秘籍$/)]);
        expect(page.list_book.selectedIndex).toBe(0);
    });
});

it.each([
    { what: 'a better one lies in the bag', held: { [FIRE_2]: 1 }, isHinted: true },
    { what: 'only its like is there', held: { [FIRE]: 9 }, isHinted: false },
    { what: 'one for another hole is there', held: { [BEST_WATER]: 1 }, isHinted: false },
    { what: 'another book is worn there', held: { [FIRE_3]: 1 }, book: 90011, isHinted: false },
])('calls the player to a hole when $what: $isHinted', ({ held, book = 90006, isHinted }) => {
    becomeSmith(held, { [BOOK]: book });
    // Hole 0 holds the simplest fire gem, so each case differs only in the bag or in the book that
    // is worn.
    const lingShiList = [{ index: 0, state: 1, lingShiId: FIRE }];
    receive(217003, { hunShiList: [], baoShiList: [{ mijiIndex: BOOK, lingShiList }], wenYuList: [] });
    expect(gd.xinfa.checkBaoshiSubHint(BOOK)).toBe(isHinted);
});
