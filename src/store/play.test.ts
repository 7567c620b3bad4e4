/*
 * Plays windows of the store and the privileges against the harness's game, in one run that the
 * cases share. The role's bag carries over, so order matters: the exchange counts on the points
 * that the treasures brought. Where a case needs things, it gives them to the role, passes the
 * change on with bagChanged, then opens a page, taps, and compares the client's state.
 */
import { expect, it } from 'vitest';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import { Vars } from '#core/Vars';
import type { PopCommon } from '#ui/PopCommon';
import type { TabCommon } from '#ui/TabCommon';
import type { UIBase } from '#ui/UIBase';
import { playGame } from '../../tests/harness/game';
import type { LumoH5Sign } from './platform/LumoH5Sign';
import type { MengZhuLing } from './privileges/MengZhuLing';
import type { MengZhuLingRender } from './privileges/MengZhuLingRender';
import type { ZanZhuDuiHuanMinPop } from './sponsors/ZanZhuDuiHuanMinPop';
import type { ZanZhuHuiShou } from './sponsors/ZanZhuHuiShou';

const game = await playGame();
const CHANNEL = 100;
Object.assign(Vars, { qudao: CHANNEL });
uim.hide(UIType.GameMemoryDialog); // what greets the player

/**
 * Lets the game run on after asking for the window, and reads the page only then.
 */
const open = (window: number, tab = 0): UIBase | null => {
    uim.show(window, new UIData(undefined, 0, tab));
    game.play(500);
    return (uim.getUI(window) as PopCommon).page;
};
const { tapOn: tap } = game;

it('unlocks another page of the bag with its token', () => {
    const [token, cells] = [3513, gd.bag.maxItemGridCount];
    game.role.bag.give(token, 1, true);
    // The gift alone changes the role on the server's side; this passes it on, so that the
    // client's bag can match.
    game.server.bagChanged(game.role, 0);
    const page = open(UIType.MengZhuLingPop) as MengZhuLing;
    const card = page.list_vip.cells.find(cell => (cell.data as { item: number }).item === token) as MengZhuLingRender;
    tap(card.btn_active);
    // The cells are compared with the number read before the token was given, so the size at the
    // start does not matter.
    expect([gd.privilege.bag, gd.bag.maxItemGridCount - cells, game.role.bag.total(token)]).toEqual([true, 48, 0]);
    uim.hide(UIType.MengZhuLingPop);
});

it('signs the day, and offers to make up for missed ones', () => {
    const page = (open(UIType.LumoWxFuliPop2, 1) as TabCommon).page as LumoH5Sign;
    expect([page.btn_sign.visible, gd.angler.h5SignHint]).toEqual([true, true]);
    tap(page.btn_sign);
    // One tap must change three things: the button to sign goes, the one for missed days comes,
    // and the signed days stand at 1.
    expect([page.btn_sign.visible, page.btn_missed.visible, gd.operData.signInfo?.dayNum]).toEqual([false, true, 1]);
    uim.hide(UIType.LumoWxFuliPop2);
});

it('hands treasures in for points', () => {
    const [treasure, points] = [3531, 45];
    game.role.bag.give(treasure, 2, true);
    game.server.bagChanged(game.role, 0);
    tap((open(UIType.ZanZhuPop) as ZanZhuHuiShou).btn_yiJianHuiShou);
    // Two treasures bring 4 points, 2 for each. They stay in the bag for the next case.
    expect([gd.bag.getCount(treasure), gd.bag.getCount(points)]).toEqual([0, 4]);
    uim.hide(UIType.ZanZhuPop);
});

it('exchanges points and what was recharged for talismans', () => {
    const [points, talismans, thirtyYuan] = [45, 2, 2];
    game.role.bag.give(points, 16, true); // with those of the treasures: 20
    game.server.bagChanged(game.role, 0);
    tap((open(UIType.ZanZhuPop) as ZanZhuHuiShou).btn_duiHuan);
    const exchange = uim.getUI(UIType.ZanZhuDuiHuanMinPop) as ZanZhuDuiHuanMinPop;
    tap(exchange.btn_duiHuan1_10);
    expect(gd.bag.getCount(points)).toBe(20); // nothing was recharged
    game.pay(thirtyYuan);
    // Counted after the payment, so that talismans it might bring are not taken for those of the
    // exchange.
    const before = gd.bag.getCount(talismans);
    tap(exchange.btn_duiHuan1_all);
    // All 20 points go and bring 200 talismans, 10 for each point.
    expect([gd.bag.getCount(points), gd.bag.getCount(talismans) - before]).toEqual([0, 200]);
    // Of the 30 yuan, 28 are left: the 20 points used up 2, one for every ten.
    expect(exchange.label_rechargeLeft.text).toBe('28元');
});
