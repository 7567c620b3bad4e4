/*
 * Plays hunts in one running game, from tapping a button to what ends up in the warehouse. The
 * game is started once, and its bag, warehouse, map and current hunt carry over from test to test,
 * so their order matters. Recruiting leaves two things that the next test counts on, and the tomb
 * entered for the shared hunt is where later tests dig.
 */
import { expect, it } from 'vitest';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import type { Control } from '#kit/Control';
import type { UIBase } from '#ui/UIBase';
import { playGame } from '../../../tests/harness/game';
import type { H5RightActiveCtrl } from '../../hud/side/H5RightActiveCtrl';
import type { H5HuangLinMiJingCtrl } from '../../hud/trackers/H5HuangLinMiJingCtrl';
import { pagesOf } from '../testPage';
import type { ActivityMingjiangXunbao } from './generals/ActivityMingjiangXunbao';
import type { ActivityXunbaoRewardDialog } from './generals/ActivityXunbaoRewardDialog';
import type { ActivityJieRiXunBao } from './holiday/ActivityJieRiXunBao';
import type { MapHuntPage } from './onMap/MapHuntPage';
import type { RingHuntPage } from './rings/RingHuntPage';
import type { XunBaoPopWarehouse } from './warehouse/XunBaoPopWarehouse';
import type { XunBaoData } from './XunBaoData';

const [GENERALS, RINGS, SHARED, LUCKY, TOMB, TICKET] = [54001, 54002, 54008, 54009, 160017, 28];

const [FESTIVAL, PEARLS, WEEKEND] = [54010, 54011, 54013];

const game = await playGame();
const open = pagesOf(game);
const { tapOn: tap } = game;
/**
 * Counts the entries of the warehouse, not how many of a thing an entry holds.
 */
const stored = (): number => Object.keys(gd.xunbao.warehouses).length;

it('recruits one general a day for nothing', () => {
    game.role.bag.give(TICKET, 50, true);
    game.server.bagChanged(game.role, 0);
    const page = open<ActivityMingjiangXunbao>(GENERALS);
    expect(page.freeState).toBe(true);
    tap(page.btn_1);
    const cards = uim.getUI(UIType.ActivityXunbaoRewardDialog) as ActivityXunbaoRewardDialog;
    game.play(4000);
    // The free recruit leaves the 50 tickets alone and puts one thing into the warehouse.
    expect([page.freeState, game.role.bag.total(TICKET), stored()]).toEqual([false, 50, 1]);
    tap(cards.btn_again1);
    // The second one is paid: 50 tickets become 49, and the warehouse holds two things.
    expect([game.role.bag.total(TICKET), stored()]).toEqual([49, 2]);
    uim.hide(UIType.ActivityXunbaoRewardDialog);
});

it('keeps what was won when the window closes while the arrow still runs', () => {
    // With this off, the result would be revealed at once and the buttons would not stay locked.
    gd.xunbao.XunBaoShowEff = true;
    const page = open<RingHuntPage>(RINGS);
    tap(page.btn_ten);
    // Ten new things join the two from the test before. They are stored while the arrow still
    // runs, so closing the window can't lose them.
    expect([page.btn_ten.enabled, stored()]).toEqual([false, 12]);
    uim.hide(UIType.ActivityPop);
    // Opening the page again unlocks the buttons, whatever the run before had left.
    expect(open<RingHuntPage>(RINGS).btn_ten.enabled).toBe(true);
    uim.hide(UIType.ActivityPop);
    uim.show(UIType.XunBaoPopWarehouse);
    game.play(500);
    const before = game.role.bag.things.length;
    tap((uim.getUI(UIType.XunBaoPopWarehouse) as XunBaoPopWarehouse).btn_recovery);
    expect([stored(), game.role.bag.things.length > before]).toEqual([0, true]);
    uim.hide(UIType.XunBaoPopWarehouse);
});

it('leads into the tomb, where players dig', () => {
    tap(open<MapHuntPage>(SHARED).btn_qw);
    game.play(5000);
    expect([gd.map.curMapId, gd.xunbao.xunbaoWaAct?.id]).toEqual([TOMB, SHARED]);
    const dig = uim.getUI(UIType.DigButtonCtrl) as UIBase;
    expect(dig).toBeDefined();
    tap(dig.getChildByName('img_dig1') as Control);
    game.play(3000);
    // The warehouse was emptied by the test before, so one dig makes it one.
    expect([stored(), gd.xunbao.Xunbao8888Info?.summaryCount]).toEqual([1, 1]);
});

it('digs on for the same hunt after a look at others, until the player goes there', () => {
    // Digs once and tells which hunt the button then stands for. The button is looked up again
    // after the dig, in case another one has taken its place.
    const dugFor = (): unknown => {
        const dig = uim.getUI(UIType.DigButtonCtrl) as UIBase;
        tap(dig.getChildByName('img_dig1') as Control);
        game.play(3000);
        return (uim.getUI(UIType.DigButtonCtrl) as UIBase).opd.data;
    };
    // Three pages in a row, so the hunt of the tomb has to outlast more than one change of page.
    for (const hunt of [PEARLS, FESTIVAL, WEEKEND]) open(hunt);
    game.play(500);
    uim.hide(UIType.ActivityPop);
    game.play(500);
    expect((gd.xunbao as XunBaoData).xunbaoItemEntity).toEqual({}); // the weekend's treasures don't stay
    // The parts are worked out from left to right, so the current hunt is read after both digs.
    expect([dugFor(), dugFor(), gd.xunbao.xunbaoWaAct?.id]).toEqual([SHARED, SHARED, SHARED]);
    // This time the player goes to the festival's hunt, and digging has to follow.
    tap(open<ActivityJieRiXunBao>(FESTIVAL).btn_go);
    game.play(3000);
    expect([dugFor(), gd.xunbao.xunbaoWaAct?.id]).toEqual([FESTIVAL, FESTIVAL]);
});

it('goes on with the same hunt when the page was loaded anew, and takes its buttons away with the map', () => {
    tap(open<MapHuntPage>(LUCKY).btn_qw);
    Object.assign(gd.xunbao, { xunbaoWaAct: null }); // as it is after a new start
    // With the old button gone, the one found below must have come from checkShowUI and what it
    // sets going.
    uim.hide(UIType.DigButtonCtrl);
    const panel = uim.getUI(UIType.H5RightActiveCtrl) as H5RightActiveCtrl;
    panel.checkShowUI();
    game.play(500);
    expect([gd.xunbao.xunbaoWaAct?.id, Boolean(uim.getUI(UIType.DigButtonCtrl))]).toEqual([LUCKY, true]);
    tap((panel.ui as H5HuangLinMiJingCtrl).btn_return);
    game.play(3000);
    expect([gd.map.curMapId === TOMB, uim.getUI(UIType.DigButtonCtrl)]).toEqual([false, undefined]);
});
