/*
 * Plays the rankings in a whole game against a simulated server. All tests share one game and one
 * role, so what is spent or paid in one test is still there in the next. Pages are opened by
 * activity id, the role's counters are changed, and the texts are read afterwards.
 */
import { expect, it } from 'vitest';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import { playGame } from '../../../tests/harness/game';
import { pagesOf } from '../testPage';
import type { ActivityGradePunching } from './ActivityGradePunching';
import type { ActivityGradePunching3 } from './ActivityGradePunching3';
import type { ActivityGradeRankPop } from './ActivityGradeRankPop';
import type { MingRenTangUI } from './fame/MingRenTangUI';
import type { MingRenTangUIPop } from './fame/MingRenTangUIPop';

const [SPENDING, POWER] = [1153, 1151];
/**
 * These three go to different calls: the first to the server's counter, the second opens a page,
 * and the third is what is paid for, not a sum.
 */
const [TALISMANS, RECHARGES, SIX_YUAN] = [2, 1155, 1];

const game = await playGame();
const open = pagesOf(game);

it('ranks the player by what was spent, and lists hundreds without making a cell for each', () => {
    // This must be checked before anything is counted, since the player has a rank from then on.
    expect(open<ActivityGradePunching>(SPENDING).txt_rank.text).toBe('我的排名：未上榜');
    game.server.activities.count(game.role, 'spendToday', TALISMANS, 1500);
    const { txt_rank, txt_info } = open<ActivityGradePunching>(SPENDING);
    expect(txt_rank.text).toMatch(/^我的排名：\d+$/);
    expect(txt_info.text).toBe('已消耗：1500');
    uim.show(UIType.ActivityGradeRankPop, new UIData(open<ActivityGradePunching>(POWER).actMsg));
    game.play(500);
    const { list_item } = uim.getUI(UIType.ActivityGradeRankPop) as ActivityGradeRankPop;
    // Index 199 is the last of 200 rows. Its cell exists only once the list has scrolled there,
    // while fewer than 15 cells exist in all.
    list_item.reveal(199);
    game.play(100);
    expect([list_item.items.length, list_item.cells.length < 15, list_item.getCell(199) !== null]).toEqual([
        ...[200, true, true],
    ]);
});

it('tells after each payment how far the next place is', () => {
    const { txt_info } = open<ActivityGradePunching3>(RECHARGES);
    // The text is read anew at each call. Without a distance in it the result is NaN, which fails
    // the comparison below.
    const missing = (): number => Number(/距离上一名(\d+)/.exec(txt_info.text)?.[1]);
    const before = missing();
    game.pay(SIX_YUAN);
    expect(before - missing()).toBe(6);
});

it('shows who spends most in the hall of fame', () => {
    uim.show(UIType.MingRenTangUIPop, new UIData(undefined, 1));
    game.play(500);
    const hall = (uim.getUI(UIType.MingRenTangUIPop) as MingRenTangUIPop).page as MingRenTangUI;
    expect([hall.txt_rank.text, hall.img_vacant.visible]).toEqual([expect.stringMatching(/^我的排名：\d+$/), false]);
});
