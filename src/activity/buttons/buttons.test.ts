/*
 * Runs the real button bar in a scene and checks which buttons it shows, which call with a red
 * dot, and what happens when they are folded, run out of room or change with time. Before each
 * test the button table is cut down to two rows and the scene is built anew; afterwards it is
 * disposed of. A test changes tables or game state, makes the bar look again by a notification or
 * a direct update, and then reads the buttons from the screen. Only the button table is reset for
 * every test, so a test that replaces other tables has to put them back itself.
 */
import { afterEach, beforeEach, expect, it } from 'vitest';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { baseLayer } from '#core/MainLayer';
import { Notif } from '#core/Notif';
import { UILayer, UIType } from '#core/registries/UIType';
import { row } from '#core/tables/Row';
import type { Group } from '#kit/Group';
import { loadScene } from '#kit/gallery/scenes';
import { showScene } from '#kit/gallery/showScene';
import { Image } from '#kit/Image';
import { receive } from '#main/gallery';
import { blankAnswer } from '#net/messages/catalogue';
import { clock } from '#platform/clock';
import { openScreen } from '../../../tests/harness/screen';
import type { ActivityAdvanceCtrl } from '../../hud/widgets/ActivityAdvanceCtrl';
import { tellGoals } from '../testGoals';
import type { ActiveButton } from './ActiveButton';
import { ActiveButtonsUICtrl } from './ActiveButtonsUICtrl';
import { ActivityRemindManager } from './ActivityRemindManager';
import type { FirstChargeDialog2 } from './FirstChargeDialog2';

const [LOGINS, LEVELS] = [3001, 1101];
const [LOGIN_BUTTON, OPENING_BUTTON, UNBUILT, LEFT] = [101, 102, 950, 951];
const WITHOUT_LEFT = 41731;
const FIRST_CHARGE = 17;
/**
 * Opened once and shared by all tests; only the place that the scene is shown in belongs to a
 * single test.
 */
const screen = await openScreen();
const scene = await loadScene('ActiveButtonsUICtrl');
let place: Group;

/**
 * Kept before the first test cuts the table down, so that rows can still be copied from the full
 * one.
 */
const known = cm.activebuttons;
beforeEach(async () => {
    // Each row is spread into a new object, so a test may write to it without changing the full
    // table. With minimize at 0 neither button is folded unless a test asks for it.
    cm.activebuttons = Object.fromEntries(
        [LOGIN_BUTTON, OPENING_BUTTON].map(id => [id, row('activebuttons', { ...known[id], minimize: 0 })]),
    );
    place = await showScene(scene, 'usual');
});
afterEach(() => place.dispose());

function bar(): ActiveButtonsUICtrl {
    const view = uim.getUI(UIType.ActiveButtonsUICtrl);
    if (!(view instanceof ActiveButtonsUICtrl)) throw new Error('no bar');
    // Draws a frame at each call, so that changes made just before are on the screen when the
    // caller reads it. Fields taken from an earlier call stay the same objects but may be a frame
    // behind.
    screen.frame();
    return view;
}
/** Buttons from the small map on, those with a red dot marked. */
const shown = (group = bar().btnGro0): string[] =>
    [...(group.children as ActiveButton[])]
        .sort((a, b) => b.x - a.x)
        .map(({ btnMsg, children }) => `${btnMsg.id}${children.at(-1)?.visible ? '!' : ''}`);

it('gives the small block a place of its own', () => {
    cm.activebuttons = {
        ...cm.activebuttons,
        [LEFT]: row('activebuttons', { ...known[LOGIN_BUTTON], id: LEFT, group: 2 }),
    };
    const { btnGro0, btnGro2 } = bar();
    // The new row is only in the table so far; the update makes the bar build its button.
    bar().updateBtn();
    screen.frame(300);
    expect([btnGro2.children.length, btnGro2.y >= btnGro0.y + btnGro0.height]).toEqual([1, true]);
});

it('keeps the last place of the row free for the box when other blocks have no room for all', () => {
    // Makes pairs of id and row with consecutive ids: add(920, 5, 2) gives 920 to 924, all in
    // group 2.
    const add = (first: number, count: number, group: number) =>
        Array.from({ length: count }, (_, at) => [
            first + at,
            row('activebuttons', { ...known[LOGIN_BUTTON], id: first + at, group }),
        ]);
    cm.activebuttons = { ...cm.activebuttons, ...Object.fromEntries([...add(900, 6, 0), ...add(920, 5, 2)]) }; // 8 and 5
    bar().updateBtn();
    const { btnGro0, btnGro2, grp_rest, btn_more } = bar();
    const places = [btnGro0, btnGro2, grp_rest].map(({ children }) => children.length);
    // All 13 buttons are accounted for: 7 in the row, 3 in the small block and 3 in the box. The
    // row could hold its 8, but gives up one place because the small block has two too many and
    // the box needs a button.
    expect([places, btn_more.visible]).toEqual([[7, 3, 3], true]);
    // Leaves three in the small block, which fit. Nothing needs the box any more, so the row gets
    // its eighth button back.
    for (const id of [923, 924]) bar().removeButton(id);
    expect([btnGro0.children.length, btn_more.visible]).toEqual([8, false]);
});

it('shows what is open to the player’s level, and calls for what can be claimed', () => {
    expect(shown()).toEqual(['101!', '102!']);
    // Both buttons stay while their dots go: what is shown and what calls are separate questions.
    tellGoals({ [LOGINS]: [3, 3], [LEVELS]: [9, 4] });
    expect(shown()).toEqual(['101', '102']);
    // At level 3 the second button is no longer open; the notification makes the bar look at its
    // buttons again.
    gd.player.level = 3;
    gd.player.sendNotif(Notif.levelChanged);
    expect(shown()).toEqual(['101']);
});

it('leads nowhere where a window is missing or a group is over', () => {
    // The row itself is complete enough to be looked at, but names a window that does not exist,
    // so the button must not appear.
    cm.activebuttons[UNBUILT] = row('activebuttons', { id: UNBUILT, data: '1999' });
    gd.player.sendNotif(Notif.levelChanged);
    expect(shown()).toEqual(['101!', '102!']);
    tellGoals({}, 8);
    expect(shown()).toEqual(['102']);
});

// Each case puts a single activity in the table and tells whether a button may lead to it. The
// fund that is locked still shows, because its window lists it, while gifts without any reward
// left do not.
it.each([
    { left: 'gifts for the time online that were all claimed', columns: { showType: 10002 }, isShown: false },
    { left: 'gifts for the time online', columns: { showType: 10002 }, gifts: 1, isShown: true },
    { left: 'a fund that is not sold any more', columns: { activityType: 1002 }, isShown: false },
    { left: 'a fund that is still locked', columns: { showType: 1002, conditions: '-1' }, isShown: true },
])('goes by what the window lists: $left', ({ columns, gifts = 0, isShown }) => {
    const tables = { activitys: cm.activitys, onlineTime: cm.onlineTime };
    // Hung on the place, which is disposed of after each test, so the tables come back even when
    // an expectation fails.
    place.onDispose(() => Object.assign(cm, tables));
    const [group, id] = [3, 990_003];
    // A condition that asks for 999, for the case of the locked fund.
    cm.conditions[-1] = row('conditions', { id: -1, conditionType: 1, conditionParam: '999' });
    cm.activitys = {
        [id]: row('activitys', { id, group, timeType: 1, startTime: 1, overTime: 9, showType: 2, ...columns }),
    };
    cm.onlineTime = gifts ? { 1: row('onlineTime', { id: 1, actType: id }) } : {};
    receive(4150, { activityId: id, onlineTime: 0, rewardCfgIds: [] });
    // No other activity is left in the table, so whether any button shows at all depends on this
    // one.
    expect(shown().length > 0).toBe(isShown);
});

// The two messages differ in form: one is a bare boolean, the other an object that means gone when
// it is blank and back once it has a season.
it.each([
    { button: 9, id: 34001, gone: true, back: false },
    { button: 248, id: 281005, gone: blankAnswer(281005), back: { ...blankAnswer(281005), season: 1 } },
] as const)('leaves button $button away for as long as the server has taken it', ({ button, id, gone, back }) => {
    const tell = (data: boolean | object): boolean => {
        receive(id, data as never);
        gd.player.sendNotif(Notif.levelChanged); // every button is looked at anew
        // Compares the whole label, so the button has to be there without a red dot to be found.
        return shown().includes(`${button}`);
    };
    cm.activebuttons[button] = row('activebuttons', { id: button, data: `${UIType.StorePop}` });
    // Shown, away, shown: the last step proves that the absence is not kept once the server takes
    // it back.
    expect([tell(back), tell(gone), tell(back)]).toEqual([true, false, true]);
});

it('goes by the tables that are loaded, and takes no longer with a hundred times the activities', () => {
    const sample = cm.activitys;
    const redraw = (): number => {
        // Processor time of this process, not time on the clock, over 200 updates so that the
        // figure is large enough to compare.
        const began = process.cpuUsage(); // whatever else the machine does
        for (let n = 0; n < 200; n++) bar().updateBtn();
        return process.cpuUsage(began).user;
    };
    // The first run is thrown away, since it also pays for warming up.
    redraw();
    const usual = redraw();
    // Copy n shifts every id by n times 10,000,000, so copy 0 keeps the original ids and the
    // others do not collide with them.
    const copies = Array.from({ length: 100 }, (_, n) =>
        Object.values(sample).map(one => [one.id + n * 10_000_000, { ...one, id: one.id + n * 10_000_000 }]),
    );
    cm.activitys = Object.fromEntries(copies.flat());
    const [first, later] = [redraw(), redraw()];
    // An empty table has to empty the bar and the old one has to fill it again, which would fail
    // if the bar held on to what it had worked out from an earlier table.
    cm.activitys = {};
    redraw();
    expect(shown()).toEqual([]);
    cm.activitys = sample;
    redraw();
    expect(shown()).toEqual(['101!', '102!']);
    // The better of two runs counts, as the first may have to prepare the new table. Work that
    // grew with the activities would take about 100 times as long, far above the limit of 4.
    expect(Math.min(first, later)).toBeLessThan(4 * usual);
});

it('folds what may go, calls for it, and gives it back', () => {
    // This is the row in the table itself, so setting minimize changes button 102; the copy for
    // the left block takes the setting over.
    const button = cm.activebuttons[OPENING_BUTTON] ?? row('activebuttons');
    button.minimize = 1;
    cm.activebuttons[LEFT] = row('activebuttons', { ...button, id: LEFT, group: 1 });
    gd.player.sendNotif(Notif.levelChanged);
    expect(shown(bar().btnGro1)).toEqual([`${LEFT}!`]);
    bar().changeShowOrHide(false);
    gd.player.sendNotif(Notif.levelChanged);
    // Only 101 may not be folded and stays. The left block is empty, and the folded state is also
    // told to the rest of the game.
    expect([shown(), shown(bar().btnGro1), gd.boss.actBtnState]).toEqual([['101!'], [], false]);
    // The folded buttons had red dots, so the button that brings them back has to call in their
    // place.
    expect(bar().btn_hideUp.children.some(dot => dot instanceof Image && dot.source === 'h_hint' && dot.visible)).toBe(
        true,
    );
    // Folding what is already folded must not take away the button that unfolds it.
    bar().changeShowOrHide(false); // as on the way from one instance to the next
    expect(bar().btn_hideUp.visible).toBe(true);
    bar().changeShowOrHide(true);
    expect(shown()).toEqual(['101!', '102!']);
});

it('folds the reminder of the first recharge with its button, and hides it behind the notice of a full bag', () => {
    cm.activebuttons[FIRST_CHARGE] = row('activebuttons', {
        ...cm.activebuttons[OPENING_BUTTON],
        id: FIRST_CHARGE,
        minimize: 1,
    });
    gd.player.sendNotif(Notif.levelChanged);
    // Called for the frame it draws, so that the button is in place before the reminder is asked
    // to hang below it.
    shown();
    gd.recharge.sendNotif(Notif.firstChargeTeaser);
    const isSeen = [true, false, true].map(show => {
        bar().changeShowOrHide(show);
        return bar().getChildByName('fct')?.visible;
    });
    expect(isSeen).toEqual([true, false, true]);

    const teaser = bar().getChildByName('fct') as FirstChargeDialog2;
    const isCovered = [true, false].map(isFullNoticeOpen => {
        Object.assign(gd.bag, { isFullNoticeOpen });
        // The reminder looks for the notice only when its countdown reports, so a full second has
        // to pass.
        screen.frame(1000);
        return !teaser.grp_all.visible;
    });
    expect(isCovered).toEqual([true, false]);
});

it('fills one row; its last button opens what is left, and calls for it', () => {
    const login = cm.activebuttons[LOGIN_BUTTON];
    // With the two usual buttons there are nine for a row of eight. These seven have index 1 and
    // no dot, so they fill the row, and the two that call end up in the box.
    for (let id = 901; id <= 907; id++)
        cm.activebuttons[id] = row('activebuttons', { ...login, id, index: 1, data: '566' });
    gd.player.sendNotif(Notif.levelChanged);
    const { btn_more, grp_more, grp_rest } = bar();
    // The order inside the box is not what is tested, hence the sorting.
    expect([shown(), shown(grp_rest).sort()]).toEqual([
        ['901', '902', '903', '904', '905', '906', '907'],
        ['101!', '102!'],
    ]);
    expect(btn_more.children.some(dot => dot instanceof Image && dot.source === 'h_hint' && dot.visible)).toBe(true);
    const [gains] = baseLayer.getLayerByUIType(UILayer.gains).children;
    const { x, y } = btn_more.view.getGlobalPosition();
    // The position is that of the button's corner; 30 further each way lands inside it.
    screen.tap(x + 30, y + 30);
    expect([grp_more.visible, gains?.visible]).toEqual([true, false]); // they would cover the buttons
    // A tap elsewhere closes the box and brings back what it had hidden.
    screen.tap(640, 700);
    expect([grp_more.visible, gains?.visible]).toEqual([false, true]);
    // The rows go as well as the buttons, so that a later update cannot build them again. Seven
    // are left, which fit without the box.
    delete cm.activebuttons[907];
    delete cm.activebuttons[906];
    for (const id of [906, 907]) bar().removeButton(id);
    expect([shown().length, btn_more.visible]).toEqual([7, false]);
});

it('hides the left block on some maps', () => {
    const login = cm.activebuttons[LOGIN_BUTTON];
    cm.activebuttons[LEFT] = row('activebuttons', { ...login, id: LEFT, group: 1 });
    const left = (map: number): string[] => {
        gd.map.curMapId = map;
        gd.player.sendNotif(Notif.levelChanged);
        return shown(bar().btnGro1);
    };
    // The list holds maps 5 and 7, so the left block shows on map 6 and is empty on map 7.
    cm.global[WITHOUT_LEFT] = { value: '5#7' };
    expect([left(6), left(7)]).toEqual([[`${LEFT}!`], []]);
    // This table is not reset before each test, so the entry would hide the block for later ones.
    delete cm.global[WITHOUT_LEFT];
});

it('announces the next event of the day, moves on when it is over, calls to each, and goes after the last one', () => {
    const { dailyActivityTime, dailyActivityShow } = cm;
    const { startedAt } = clock;
    place.onDispose(() => {
        Object.assign(cm, { dailyActivityTime, dailyActivityShow });
        clock.startedAt = startedAt;
    });
    // Sets the clock so that the current moment is noon, minute 720 of the day.
    clock.startedAt = new Date(2026, 5, 3, 12).getTime() - clock.now;
    const event = (id: number, startTime: number, overTime: number) =>
        row('dailyActivityTime', { id, name: `${id}`, icon: 'art_flag', startTime, overTime, serviceFinish: 99 });
    // Times are minutes of the day. Event 3 ended at 719 and is left out, event 2 begins in one
    // minute, and event 1 follows at 730, though it stands first in the table.
    cm.dailyActivityTime = { 1: event(1, 730, 740), 2: event(2, 721, 722), 3: event(3, 600, 719) };
    cm.dailyActivityShow = Object.fromEntries([1, 2, 3].map(id => [id, row('dailyActivityShow', { activityId: id })]));
    cm.activebuttons[1002] = row('activebuttons', { id: 1002, showCondition: '4', minimize: 1 });
    tellGoals({});
    const announced = (): unknown => {
        gd.serv.sendNotif(Notif.serverDayChanged);
        screen.frame();
        const button = (bar().btnGro0.children as ActiveButton[]).find(({ btnMsg }) => btnMsg.id === 1002);
        return [ActivityRemindManager.instance.curOpenaActivitydata?.id, button?.label];
    };
    const pass = (seconds: number): void => {
        // One frame for each second instead of a single long one, so that the countdowns pass
        // through every step.
        for (let s = 0; s < seconds; s++) screen.frame(1000);
    };
    expect(announced()).toEqual([2, '1分']);
    // It is now 12:01:01 and event 2 runs until 12:02.
    pass(61);
    expect(announced()).toEqual([2, '进行中']);
    const call = () => uim.getUI(UIType.ActivityAdvanceCtrl) as ActivityAdvanceCtrl | undefined;
    expect(call()?.txt_name.text).toBe('2');
    const { x = 0, y = 0 } = call()?.btn_close.toStage(10, 10) ?? {};
    // Closes the news by a tap on its button, as a player would; it must not return while the same
    // event runs.
    screen.tap(x, y);
    expect(call()).toBeUndefined();
    pass(61);
    // At 12:02:02 event 2 is over, and 12:10 is 7 minutes 58 seconds away.
    expect(announced()).toEqual([1, '7分58秒']);
    // The button of the event may be folded. The news has to come at 12:10 all the same, since it
    // does not depend on the button being seen.
    bar().changeShowOrHide(false);
    pass(8 * 60);
    expect(call()?.txt_name.text).toBe('1');
    bar().changeShowOrHide(true);
    expect(announced()).toEqual([1, '进行中']);
    pass(20 * 60);
    expect(announced()).toEqual([undefined, undefined]);
    // From 12:30:02 a day forward and 18 minutes back gives 12:12:02, in the middle of event 1.
    // Its id was forgotten when it ended, so the same event is announced again.
    clock.startedAt += 86_400_000 - 18 * 60_000; // on the next day
    cm.dailyActivityTime = { 1: event(1, 730, 740) };
    tellGoals({});
    expect([announced(), call()?.txt_name.text]).toEqual([[1, '进行中'], '1']);
});
