/*
 * Plays the card, prayer, pearl and weekend pages by taps in one game from the test harness and
 * compares what they show with the state in gd. The tests share that game and its bag, so what one
 * of them spends or opens is still there for the next. Talismans and tickets are handed out before
 * the first test, and the last one tops up the tickets halfway.
 */
import { expect, it } from 'vitest';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import type { Control } from '#kit/Control';
import { playGame } from '../../../tests/harness/game';
import type { ShenbingDialog } from '../hunts/generals/ShenbingDialog';
import type { XunBaoData } from '../hunts/XunBaoData';
import { pagesOf } from '../testPage';
import type { XingYunFanPaiItem1 } from './cards/XingYunFanPaiItem1';
import type { XingYunFanpaiView } from './cards/XingYunFanpaiView';
import type { PearlPage } from './pearls/PearlPage';
import type { ActivityNewYearPray } from './prayer/ActivityNewYearPray';
import type { ActivityNewYearPrayRender } from './prayer/ActivityNewYearPrayRender';
import type { ActivityWeekenMaster1 } from './weekend/ActivityWeekenMaster1';

const [CARDS, PRAYER] = [100_022, 100_023];
const [PEARLS, WEEKEND, TOMB] = [54_011, 54_013, 160_017];
const [TALISMANS, TICKET] = [2, 28];

const game = await playGame();
const open = pagesOf(game);
const { tapOn: tap } = game;
const face = (page: XingYunFanpaiView, at: number) => (page.list_item.getCell(at) as XingYunFanPaiItem1).img_bg.source;
const words = ({ list_render }: ActivityNewYearPray) =>
    list_render.cells.map(cell => (cell as ActivityNewYearPrayRender).img_pray.source);

game.role.bag.give(TALISMANS, 1000, false);
game.role.bag.give(TICKET, 50, true);
game.server.bagChanged(game.role, 0);
game.play(500);

it('shows what a card hides, also when the window closed while it turned', () => {
    const page = open<XingYunFanpaiView>(CARDS);
    // The window is hidden while the card still turns, so the page opened afterwards has to draw
    // the face from gd.activity.fanpaiInfo and not from a finished animation.
    tap((page.list_item.getCell(6) as XingYunFanPaiItem1).grp_card, 100);
    uim.hide(UIType.ActivityPop);
    game.play(1500);
    const again = open<XingYunFanpaiView>(CARDS);
    // Card 5 was not touched and proves that just the tapped one opened; the length 1 proves that
    // a single flip was stored.
    expect([face(again, 5), face(again, 6), gd.activity.fanpaiInfo[CARDS]?.length]).toEqual([
        ...['card_back', 'bg_xyfp_3', 1],
    ]);
});

it('ends on the words that the server drew, and pays for them', () => {
    const page = open<ActivityNewYearPray>(PRAYER);
    // The wait has to outlast the 1500 ms of rolling, since the request goes out after it.
    tap(page.btn_lottery, 3000);
    // A function, because the refresh below replaces the words; without any info it gives an empty
    // list, which the length of 5 rules out.
    const drawn = (): string[] => gd.activity.newYearShakeInfo?.word.map(word => `pray_word_sm_${word}`) ?? [];
    expect([drawn().length, words(page)]).toEqual([5, drawn()]);
    tap((page.list_render.getCell(1) as ActivityNewYearPrayRender).btn_refresh, 3000);
    expect(words(page)).toEqual(drawn());
    tap(page.btn_get);
    expect([page.btn_get.visible, page.btn_lottery.visible]).toEqual([false, true]);
});

it('leads into the tomb, where hunts fill pearls and the meters of the weekend', () => {
    tap(open<PearlPage>(PEARLS).btn_go);
    game.play(5000);
    // The button is looked up at each call, as the control belongs to the map the player is on at
    // that moment.
    const dig = (button = 'img_dig1'): void =>
        tap(uim.getUI(UIType.DigButtonCtrl)?.getChildByName(button) as Control, 3000);
    expect(gd.map.curMapId).toBe(TOMB);
    dig();
    expect(gd.activity.isLongZhuReward(PEARLS, 1)).toBe(1);
    const page = open<ActivityWeekenMaster1>(WEEKEND);
    tap(page.btn_go);
    game.play(5000);
    expect(gd.xunbao.xunbaoWaAct?.id).toBe(WEEKEND);
    const onMap = gd.xunbao as XunBaoData;
    // Taken before digging, as the hunt removes a treasure and the player must end on one of the
    // original places.
    const spots = onMap.FortreasureItems.map(({ pos }) => pos);
    const treasures = (): number => Object.keys(onMap.xunbaoItemEntity).length;
    expect([spots.length, treasures()]).toEqual([12, 12]);
    dig();
    expect([gd.xunbao.shenjiaData[1]?.personCount, treasures()]).toEqual([1, 11]);
    expect(spots).toContain(`${game.own.gridX}#${game.own.gridY}`);

    game.role.bag.give(TICKET, 110, true);
    game.server.bagChanged(game.role, 0);
    // Stops at the first prize dialog, and after ten rounds at the latest, so a missing prize
    // fails below instead of looping on.
    for (let tens = 0; tens < 10 && !uim.getUI(UIType.ShenbingDialog); tens++) dig('img_dig2');
    const prize = uim.getUI(UIType.ShenbingDialog) as ShenbingDialog;
    expect(prize.item.data).toMatchObject({ itemId: Number(String(gd.xunbao.xunbaoWaAct?.param).split('#')[0]) });
    tap(prize.btn_close, 2000);
    expect([uim.getUI(UIType.ShenbingDialog), treasures()]).toEqual([undefined, 12]); // they lie there anew
    // Counted after the big prize, so the difference of 1 belongs to the single dig that follows.
    const left = game.role.bag.total(TICKET);
    dig();
    expect(game.role.bag.total(TICKET)).toBe(left - 1);
    tap(open<PearlPage>(PEARLS).btn_go);
    expect(treasures()).toBe(0);
});
