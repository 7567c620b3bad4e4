/*
 * Plays the auction house against bidding neighbours. The first test bids on two things, gets
 * outbid on one and collects the refund; the second waits until the goods run out and expects
 * later ones. Both use the one game started here, so they share its state and run in order.
 */
import { expect, it } from 'vitest';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import type { Button } from '#kit/Button';
import type { PopCommon } from '#ui/PopCommon';
import { playGame } from '../../../tests/harness/game';
import type { H5HomeUIDownCtrl } from '../../hud/bars/H5HomeUIDownCtrl';
import type { Paimai } from './Paimai';
import type { PaimaiBackPop } from './PaimaiBackPop';
import type { PaimaiJingPaiAlert } from './PaimaiJingPaiAlert';
import type { PaimaiMyDoingPop } from './PaimaiMyDoingPop';
import type { PaimaiWorldPop } from './PaimaiWorldPop';
import type { PaimaiWorldRender } from './PaimaiWorldRender';

const [TALISMANS, BIDS] = [2, 2];
const game = await playGame({ hasNeighbours: true });
// The level is set on the server's role and on the client alike.
game.role.role.level = gd.player.level = 8;
game.role.bag.give(TALISMANS, 1000, false);
game.server.bagChanged(game.role, 0);
uim.hide(UIType.GameMemoryDialog); // what greets the player
game.play(500);

/**
 * Opens the auction house on a tab and returns the page inside it, read through Reflect.get
 * because the types don't expose it.
 */
const open = <P>(tab: number): P => {
    uim.show(UIType.PaimaiPop, new UIData(null, 0, tab));
    game.play(500);
    return Reflect.get((uim.getUI(UIType.PaimaiPop) as PopCommon).page as Paimai, 'page');
};

it('gives the player back what he bid when somebody offers more', () => {
    const goods = open<PaimaiWorldPop>(0);
    for (const at of [0, 1]) {
        game.tapOn((goods.list_product.getCell(at) as PaimaiWorldRender).btn_bid);
        game.tapOn((uim.getUI(UIType.PaimaiJingPaiAlert) as PaimaiJingPaiAlert).btn_ok);
    }
    const { paimai } = uim.getUI(UIType.H5HomeUIDownCtrl) as H5HomeUIDownCtrl;
    // Nothing to refund yet, so the bar shows no reminder.
    expect(paimai.visible).toBe(false);
    const own = open<PaimaiMyDoingPop>(BIDS);
    const states = () => [0, 1].map(at => (own.list_product.getCell(at) as PaimaiWorldRender).txt_state.text);
    expect(states()).toEqual(['您的出价最高', '您的出价最高']);
    game.playUnseen(32_000); // a neighbour bids on every second thing
    // Sorted, so it doesn't matter which of the two was outbid; the text starting with the digit
    // comes first.
    expect(states().sort()).toEqual(['2人出价', '您的出价最高']);
    uim.hide(UIType.PaimaiPop);
    const before = gd.bag.getCount(TALISMANS);
    game.tapOn(paimai);
    const refunds = uim.getUI(UIType.PaimaiBackPop) as PaimaiBackPop;
    // Noted before the tap, as claiming may change the list.
    const [refund] = gd.paimai.costBackData;
    game.tapOn(Reflect.get(refunds.list_back.getCell(0) ?? {}, 'btn_get') as Button);
    // The balance must grow by exactly the refund, and the reminder must go.
    expect([gd.bag.getCount(TALISMANS) - before, paimai.visible]).toEqual([refund?.count, false]);
    uim.hide(UIType.PaimaiBackPop);
    game.tapOn(open<PaimaiMyDoingPop>(BIDS).btn_refunds); // where no bar reminds of it
    expect(uim.getUI(UIType.PaimaiBackPop)).toBeDefined();
});

it('lists new goods once everything on the list has ended', () => {
    open<PaimaiWorldPop>(0);
    // Kept from before the wait, to compare its end with that of the goods that follow.
    const [first] = gd.paimai.products;
    game.playUnseen(600_000);
    // After ten minutes unseen, some visible seconds give the open page time to fetch new goods.
    game.play(4000);
    expect(gd.paimai.products[0]?.endTime).toBeGreaterThan(first?.endTime ?? 0);
});
