/*
 * Plays one escort from start to finish against the practice server: the player is led to the
 * road, takes a cart, returns to it from town and then robs a merchant's. The steps build on each
 * other, since the cart taken at the start is the one that must still be his at the end. Changes
 * are made on the server's role, and the results are mostly read from the client's state and its
 * tracker.
 */
import { expect, it } from 'vitest';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Logic } from '#core/Logic';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { EscortModel } from '#net/messages/groups/EscortModel';
import { mayStrike } from '#world/ai/enemies';
import { registry } from '#world/ai/registry';
import { ITEM } from '../../../content/tables/items/ids';
import { CART } from '../../../content/tables/monsters';
import { TOWN } from '../../../content/tables/places';
import { FAR_ROAD } from '../../../practice/features/escorts/content';
import { playGame } from '../../../tests/harness/game';
import type { YaBiao } from '../../activity/escort/YaBiao';
import type { H5RightActiveCtrl } from '../side/H5RightActiveCtrl';
import type { HomeYaBiaoCtrl } from './HomeYaBiaoCtrl';

const [FAR_WAY, FAR_CART] = [173, 11];
const BESIDE_CART = 4;
const game = await playGame();
const { role, server } = game;
role.role.level = gd.player.level = 10;
// Enough health that no fight on the road can end the test early.
role.hp = role.maxHp = 1e9;
role.bag.give(ITEM.boundGold, 1000, true);
// The bag was changed directly on the server, so the client has to be told before it can count the
// gold.
server.bagChanged(role, 0);
game.play(7000); // what greets the player

const tracker = (): HomeYaBiaoCtrl => (uim.getUI(UIType.H5RightActiveCtrl) as H5RightActiveCtrl).ui as HomeYaBiaoCtrl;

it('escorts a cart between servers, and robs that of a merchant', () => {
    Logic.deliverToFindNpc(FAR_WAY);
    game.until(() => gd.map.curMapId === FAR_ROAD);
    game.play(2000);
    expect(tracker() === null).toBe(true);
    uim.show(UIType.YaBiao);
    game.play(300);
    const offered = (uim.getUI(UIType.YaBiao) as YaBiao).list_item.items.source;
    expect(offered).toEqual([cm.biaoche[FAR_CART], cm.biaoche[FAR_CART + 1]]);
    EscortModel.ins().send1(FAR_CART);
    game.play(1500);
    // Taking the cart closes the window and uses the first of the three escorts of the day.
    expect([uim.getUI(UIType.YaBiao), tracker().numLabel.text]).toEqual([undefined, '今日护送次数     1/3']);

    game.travel(TOWN, 30, 43);
    uim.show(UIType.YaBiao);
    game.play(300);
    game.tapOn((uim.getUI(UIType.YaBiao) as YaBiao).btn_yb, 1500);
    expect([gd.map.curMapId, uim.getUI(UIType.YaBiao)]).toEqual([FAR_ROAD, undefined]); // back to the cart
    game.until(() => gd.arpgInst.autoFightType === BESIDE_CART);
    gd.arpgInst.setAutoFight(); // he stays where he is, and so does the cart

    const own = gd.yabiao.lid.toString();
    // Looked up afresh at each call, because carts come into view and leave it while the game
    // runs.
    const carts = () =>
        Object.values(registry.monsters()).filter(
            ({ monsterObject }) => cm.monster[monsterObject.config.id]?.type === CART,
        );
    // His own cart is one of them, so a second one means that a merchant is passing; the wait is
    // given a larger limit for that.
    game.until(() => carts().length > 1, 60_000);
    const prey = carts().find(({ uid }) => uid !== own) ?? expect.fail('Nobody passes');
    // Both carts are in view, yet only the stranger's may be struck: a player's own cart is no
    // target.
    expect(
        carts()
            .filter(mayStrike)
            .map(({ uid }) => uid),
    ).toEqual([prey.uid]);
    const cart = server.world.fieldOf(role).monsters.get(Number(prey.uid)) ?? expect.fail('It is gone');
    const gold = role.bag.total(ITEM.boundGold);
    // One cell above the cart and with 1 health left to it, so that a single strike brings it
    // down.
    game.travel(FAR_ROAD, cart.x, cart.y - 1);
    cart.hp = 1;
    game.screen.tap(...game.at(cart.x, cart.y - 0.5));
    game.until(() => gd.yabiao.kfRobCount > 0);
    // The robbery pays 2000 gold, and the player still follows his own cart, not the one he
    // robbed.
    expect([role.bag.total(ITEM.boundGold) - gold, gd.yabiao.lid.toString()]).toEqual([2000, own]);
    game.play(1500);
    expect(tracker().numRob.text).toBe('今日掠夺次数     1/4');
});
