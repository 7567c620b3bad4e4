/*
 * Runs the auction house and the player trade through real windows against a practice server. One
 * game serves all tests; before each, the windows are closed, both currencies are set back to 1000
 * and a sabre is added. The tests compare what the client shows with what the server's role or a
 * second client has received.
 */
import { beforeAll, beforeEach, expect, it } from 'vitest';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import type { Control } from '#kit/Control';
import { TradeModel } from '#net/messages/groups/TradeModel';
import { Long } from '#net/messages/Long';
import { stage } from '#platform/stage';
import { TipsManager } from '#ui/tips/TipsManager';
import { Client } from '../../../practice/game/testing/Client';
import { playGame } from '../../../tests/harness/game';
import type { Paimai } from './Paimai';
import type { PaimaiJingPaiAlert } from './PaimaiJingPaiAlert';
import type { PaimaiMyPutOnPop } from './PaimaiMyPutOnPop';
import type { PaimaiPop } from './PaimaiPop';
import type { PaimaiPutOnAlert2 } from './PaimaiPutOnAlert2';
import type { PaimaiXiajiaAlert } from './PaimaiXiajiaAlert';
import type { TradePop } from './TradePop';

const [TALISMANS, SABRE, GOLD, POTION] = [2, 101110, 1, 2002];
const [BID, OWN] = [1, 3];

const game = await playGame();
/**
 * Taps the middle of a control in stage coordinates. The wait before lets a window settle, and the
 * one after lets the answer arrive.
 */
const tap = (control: Control): void => {
    game.play(400);
    const { x, y } = control.toStage(control.width / 2, control.height / 2);
    game.screen.tap(x, y);
    game.play(400);
};

beforeAll(() => {
    game.role.role.level = 8;
});

beforeEach(() => {
    uim.hideAllUI();
    const { bag } = game.role;
    // Gives only the difference: 940 coins get 60 more, while 1600 get -600, so what an earlier
    // test won or spent doesn't matter.
    for (const id of [TALISMANS, GOLD]) bag.give(id, 1000 - (game.role.role.coins[id] ?? 0), false);
    bag.add({ itemId: SABRE, count: 1, bound: false });
    // The bag was changed on the server side only; this passes it on to the client.
    game.server.bagChanged(game.role, 1);
    game.play(300);
});

/**
 * Looks the piece up anew at each call, since its lid differs from one sabre to the next.
 */
const sabre = () => Object.values(gd.bag.bagDic).find(({ itemId, business }) => itemId === SABRE && business === 1);

it('bids on what neighbours sell, puts on a piece of its own, and takes it back', () => {
    uim.show(UIType.PaimaiPop, new UIData(null, 0, 0));
    game.play(300);
    const [first] = gd.paimai.products;
    uim.show(UIType.PaimaiJingPaiAlert, new UIData(first, BID));
    tap((uim.getUI(UIType.PaimaiJingPaiAlert) as PaimaiJingPaiAlert).btn_ok);
    // Searched by id, as the list may have been replaced since; ids are Long objects and need
    // equals.
    const after = gd.paimai.products.find(one => first && one.productId.equals(first.productId));
    expect(after?.bidderList).toHaveLength(1);
    // The bid is paid at once: from 1000 coins exactly the current price is gone.
    expect(gd.bag.getCount(TALISMANS)).toBe(1000 - (after?.curBiddingPrice ?? 0));

    uim.show(UIType.PaimaiPop, new UIData(null, 0, OWN));
    // Counted beforehand, because more than one sabre may be in the bag.
    const held = gd.bag.getCount(SABRE);
    uim.show(UIType.PaimaiPutOnAlert2, new UIData(GridFactory.getEquipGrid(sabre(), 0)));
    tap((uim.getUI(UIType.PaimaiPutOnAlert2) as PaimaiPutOnAlert2).btn_ok);
    // Putting the piece up moves it out of the bag and into the player's own list.
    expect([Object.values(gd.paimai.myPutonListData).length, gd.bag.getCount(SABRE)]).toEqual([1, held - 1]);

    const house = (uim.getUI(UIType.PaimaiPop) as PaimaiPop).page as Paimai;
    const page = house.group_page.children[0] as PaimaiMyPutOnPop;
    const place = page.list_own.getCell(0) ?? expect.fail('It is not on the list');
    tap(place);
    tap((uim.getUI(UIType.PaimaiXiajiaAlert) as PaimaiXiajiaAlert).btn_ok);
    // The alert has closed, and the first place holds 1 instead of the piece.
    expect([uim.getUI(UIType.PaimaiXiajiaAlert), page.list_own.items.getItemAt(0)]).toEqual([undefined, 1]);
    // The piece comes back by mail and not straight into the bag.
    expect(game.role.role.mails?.[0]).toMatchObject({ items: `${SABRE}#1` });
});

it('trades with somebody else; closing the window ends it for both', () => {
    const other = new Client(game.server).enter('tester9');
    const { map, x, y } = game.role.role;
    // Puts the second player on the same spot of the same map before the invitation.
    game.server.world.moveTo(other.player, map, x, y);
    other.player.role.coins[GOLD] = 700;
    // Invites the other player, lets him accept and returns the window that opens. The pauses
    // carry each message across before the next step.
    const begin = (): TradePop => {
        TradeModel.ins().send1(Long.createLongFromNumber(other.player.lid));
        game.play(300);
        other.send(104003, Long.createLongFromNumber(game.role.lid), true);
        game.play(300);
        return uim.getUI(UIType.TradePop) as TradePop;
    };
    begin();
    uim.hide(UIType.TradePop);
    game.play(300);
    // The other client hears of the end though only this side closed its window.
    expect(other.last(104007).state).toBe(5);

    const window = begin();
    const beside = (): number => window.x - (uim.getUI(UIType.BagPop)?.x ?? 0);
    // Takes the distance between trade window and bag before the stage grows by 300, to compare it
    // afterwards.
    const [{ width, height }, apart] = [stage, beside()];
    stage.resize(width + 300, height);
    expect(beside()).toBe(apart); // both stay in the middle
    stage.resize(width, height);

    game.until(() => gd.bag.getCount(SABRE) === 0); // the player wears a better piece by itself
    game.role.bag.add({ itemId: SABRE, count: 1, bound: false });
    game.server.bagChanged(game.role, 1);
    game.play(300);
    // Counted only after the new sabre has arrived, as the last check expects one fewer.
    const held = gd.bag.getCount(SABRE);
    gd.bag.sendReqTradeItem(sabre()?.lid ?? Long.Zero, SABRE, 1);
    other.send(10029, Long.Zero, GOLD, 600);
    // Given a fixed lid, so that the offer below can name it.
    other.player.bag.add({ itemId: POTION, count: 1, bound: false, lid: 99 });
    other.send(10029, Long.createLongFromNumber(99), POTION, 1);
    game.play(300);
    expect(window.btn_ok.enabled).toBe(false); // nobody confirms what has only just come
    // Together with the 300 ms above this outlasts the reading time of 1000 ms in TradePop.
    game.play(1000);
    tap(window.list_other.getCell(0) ?? expect.fail('Nothing is offered'));
    expect(TipsManager.Instance._curTip).not.toBeNull(); // everybody looks at what he gets
    TipsManager.Instance.closeTip();
    tap(window.btn_ok);
    // The trade goes through only now that both sides have confirmed.
    other.send(104005);
    game.play(300);
    // The player had 1000 gold and received 600, which makes 1600, and gave away one sabre.
    expect([other.last(104007).state, gd.bag.getCount(GOLD), gd.bag.getCount(SABRE)]).toEqual([4, 1600, held - 1]);
    expect(uim.getUI(UIType.TradePop)).toBeFalsy();
});
