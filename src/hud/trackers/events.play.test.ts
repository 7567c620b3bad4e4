/*
 * Enters the events of the game on the practice server and checks that the panel shows the right
 * tracker inside and none once the player is out. Further tests play through the secret realm's
 * shop, the end of the border battle and a whole escort with its mishaps. They share one game and
 * one role, so bag, place and health carry over from test to test. Time passes only through
 * `play`, `until` and the taps, so a check needs one of these after each request.
 */
import { expect, it } from 'vitest';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { baseLayer } from '#core/MainLayer';
import { UILayer, UIType } from '#core/registries/UIType';
import { js_gameVars } from '#core/settings';
import { Vars } from '#core/Vars';
import { Image } from '#kit/Image';
import { DuplicateModel } from '#net/messages/groups/DuplicateModel';
import { EscortModel } from '#net/messages/groups/EscortModel';
import { JiutianModel } from '#net/messages/groups/JiutianModel';
import { PlayModel } from '#net/messages/groups/PlayModel';
import { NetManager } from '#net/NetManager';
import { AlertDialog } from '#ui/alerts/AlertDialog';
import { AlertDlgManager } from '#ui/alerts/AlertDlgManager';
import type { BiqiOverDialog } from '#ui/results/BiqiOverDialog';
import type { ZWayGetDialog2 } from '#ui/ways/ZWayGetDialog2';
import { cellsBetween } from '#world/ai/ranges';
import { registry } from '#world/ai/registry';
import { ITEM } from '../../../content/tables/items/ids';
import { FIELD, TOWN } from '../../../content/tables/places';
import { ROAD } from '../../../practice/features/escorts/content';
import { playGame } from '../../../tests/harness/game';
import type { H5RightActiveCtrl } from '../side/H5RightActiveCtrl';
import type { H5IceTreasureCtrl } from './H5IceTreasureCtrl';

const game = await playGame();
NetManager.Instance.rememberServer();
Object.assign(js_gameVars, { username: 'tester1' });
Object.assign(gd.serv, { loginName: 'tester1' });
Vars.token = 'tok-tester1';
game.role.role.level = 10;
// The server's role and the client's player each hold a level, and both are raised by hand to
// agree.
gd.player.level = 10;

/** Flees with a return scroll. */
const HOME = 1;
/** The picture that says so. */
const CART_STRUCK = 'word_shenlonghy_06';
const panel = (): H5RightActiveCtrl => uim.getUI(UIType.H5RightActiveCtrl) as H5RightActiveCtrl;
/**
 * The name of the tracker's class, or an empty string when the panel or its tracker is missing, so
 * that one comparison covers both cases.
 */
const tracker = (): string => panel().ui?.constructor.name ?? '';
const place = (): number[] => [game.role.role.map, game.role.x, game.role.y];

it.each([
    { what: 'border battle', enter: () => DuplicateModel.ins().send2(160013), shows: 'H5BiQiCtrlFight' },
    { what: 'world boss', enter: () => DuplicateModel.ins().send2(160201), shows: 'H5YJMLCCtrl' },
    { what: 'lord of guilds', enter: () => DuplicateModel.ins().send2(160202), shows: 'H5UnionLzHurtRankCtrl' },
    { what: 'fire dragon', enter: () => DuplicateModel.ins().send2(160041), shows: 'HuoQiLinTanMiCtrl' },
    { what: 'secret realm', enter: () => DuplicateModel.ins().send2(121322), shows: 'H5IceTreasureCtrl' },
    { what: 'road to hell', enter: () => PlayModel.ins().send3(180002), shows: 'H5DiyuzhiluCtrl' },
    { what: 'invasion', enter: () => PlayModel.ins().send3(180001), shows: 'H5TianMoCtrl' },
    { what: 'forbidden land', enter: () => PlayModel.ins().send3(160203), shows: 'H5WudichengjindiCtrl' },
    { what: 'nine heavens', enter: () => JiutianModel.ins().send1(0), shows: 'H5HomeJiuTian' },
])('follows the $what, and leads back to where the player came from', ({ enter, shows }) => {
    // A known spot in the field, so that the way back can be compared cell by cell; the
    // coordinates come from the server's role.
    game.travel(FIELD, 36, 20);
    const outside = place();
    enter();
    game.play(2500);
    expect(tracker()).toBe(shows);
    // Opened only to see it go: the last check expects it to be closed after the player has left.
    uim.show(UIType.YulanCommonDialog); // what it brings
    // Answers the panel's question whether to leave with yes, without tapping through the dialog.
    panel().exCall(AlertDialog.AGREE);
    game.play(1500);
    expect([place(), tracker(), uim.getUI(UIType.YulanCommonDialog)]).toEqual([outside, '', undefined]);
});

it('sells flights through the secret realm to whoever has none left', () => {
    const { role } = game;
    DuplicateModel.ins().send2(121322);
    game.play(2500);
    // Paying exactly what he has empties the stock whatever earlier tests have left, and the
    // talismans are there to pay for the new one.
    role.bag.pay(ITEM.flyingSwallow, role.bag.total(ITEM.flyingSwallow));
    role.bag.give(ITEM.lingfu, 50, true);
    game.server.bagChanged(role, 0);
    game.play(200);
    const flights = panel().ui as H5IceTreasureCtrl;
    // With no swallow left, the tap opens the shop instead of flying. One purchase then brings ten
    // and counts as one buy.
    game.tapOn(flights.btn_random2);
    const shop = uim.getUI(UIType.ZWayGetDialog2) as ZWayGetDialog2;
    game.tapOn(shop.btn_buy);
    expect([role.bag.total(ITEM.flyingSwallow), gd.iceTreasure.changanmijingInfo?.buyCount]).toEqual([10, 1]);
    game.tapOn(shop.btn_close);
    // This tap is a flight and opens no shop. The same tap right after it brings the shop back.
    game.tapOn(flights.btn_random2);
    expect([uim.getUI(UIType.ZWayGetDialog2), gd.iceTreasure.changanmijingInfo?.count]).toEqual([undefined, 10]);
    game.tapOn(flights.btn_random2);
    expect(uim.getUI(UIType.ZWayGetDialog2)).toBeDefined();
    // Taken out by the server while the shop is still open, which must then close by itself.
    game.server.instances.leave(role);
    game.play(1500);
    expect(uim.getUI(UIType.ZWayGetDialog2)).toBeUndefined(); // nobody flies outside
});

it('ends the border battle with its ranking, and leads outside', () => {
    DuplicateModel.ins().send2(160013);
    game.play(2000);
    const run = game.server.instances.of(game.role);
    const own = run?.seats.get(game.role.lid);
    // The points are given to the player's seat directly, so that he ranks first without a fight,
    // and the run is then ended by hand.
    if (own) run?.score(own, 60);
    run?.end(1);
    game.play(1500);
    const window = uim.getUI(UIType.BiqiOverDialog) as BiqiOverDialog;
    expect([window.txt_rank.text, window.list_reward2.items.length]).toEqual(['排行：1', 2]);
    // Long enough for the result window to run out; by then it is gone and the client is in no
    // instance, which is what a `cfgId` of 0 says.
    game.play(31_000);
    expect([Boolean(uim.getUI(UIType.BiqiOverDialog)), gd.arpgInst.cfgId]).toEqual([false, 0]);
});

it('leads the player beside the cart by himself, through death, a flight home and a cut line, to the reward', () => {
    const { role, server } = game;
    const field = server.world.fields.get(ROAD);
    role.bag.give(ITEM.boundGold, 1000, true);
    EscortModel.ins().send1(1);
    game.play(2000);
    expect([gd.map.curMapId, tracker()]).toEqual([ROAD, 'H5YaBiaoCtrl']);
    // From here on nothing steers the player; he has to walk beside the cart by himself.
    gd.yabiao.autoEms();
    game.play(5000);
    expect(gd.yabiao.emsMove).toBe(1);
    const notices = baseLayer.getLayerByUIType(UILayer.offers).children;
    // Looks for the picture among the notices at each step, as it may be there only for a moment.
    game.until(() => notices.some(notice => notice instanceof Image && notice.source === CART_STRUCK));

    // Health alone does not tell the server of a death, so the fall is reported too, with the
    // player as his own slayer. The following 17 seconds leave time to rise again and to get back
    // to the road.
    role.hp = 0;
    if (field) server.world.fights.deaths.fell(field, role, role);
    game.play(17_000);
    expect([role.hp > 0, gd.map.curMapId, tracker()]).toEqual([true, ROAD, 'H5YaBiaoCtrl']);

    const isBesideCart = (): boolean => {
        // The cart can be out of view on the way back. It is then not found, which counts as not
        // beside it, and the wait goes on.
        const cart = registry.find(gd.yabiao.lid.toString());
        return cart !== undefined && cellsBetween(game.own, cart) < 3;
    };
    game.until(isBesideCart);
    // Lowered to 1 so that full health after the trip proves that he was healed on the way.
    role.hp = 1;
    gd.setting.goHome(HOME);
    game.until(() => gd.map.curMapId === TOWN);
    game.until(isBesideCart);
    expect(role.hp).toBe(role.maxHp); // the healer has seen him

    // Goes through a copy, because cutting a line may take its session out of the set meanwhile.
    for (const session of [...server.sessions]) session.cut();
    game.play(4000);
    const button = AlertDlgManager.ins.all[0]?.btn_cancel ?? expect.fail('Nobody is asked');
    // The point is given within the button and turned into stage coordinates, since a tap on the
    // screen works with those.
    game.screen.tap(button.toStage(20, 10).x, button.toStage(20, 10).y);
    game.play(3000);
    expect([gd.map.curMapId, tracker()]).toEqual([ROAD, 'H5YaBiaoCtrl']);

    EscortModel.ins().send7(1);
    game.play(1000);
    // Following is switched on again by hand after the line was cut.
    gd.yabiao.autoEms();
    // At most 120 rounds of one second, and fewer once the result appears. Should it never come,
    // the check after the loop fails instead of the test hanging.
    for (let second = 0; second < 120 && !uim.getUI(UIType.YaBiaoResult); second++) {
        game.role.hp = game.role.maxHp;
        // Clears the road each second but spares the carts, without which the escort could not
        // arrive.
        for (const monster of field?.monsters.values() ?? []) if (!monster.isCart) monster.hp = 0;
        game.play(1000);
    }
    expect(uim.getUI(UIType.YaBiaoResult)).toBeTruthy();
    EscortModel.ins().send11(0);
    game.play(1500);
    expect([gd.map.curMapId === ROAD, tracker()]).toEqual([false, '']);
});
