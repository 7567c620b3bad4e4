/*
 * Opens the real activity windows over invented table rows and checks which activities they list,
 * which page and tab they show, and when their buttons and tabs call with a dot. A test writes its
 * rows with `define`, opens a window with `open`, then moves the day or sends a notification and
 * reads the window's fields. The tables, the day and the class lookup are shared by all tests:
 * `beforeEach` resets them, and `afterEach` puts back just `cm.activitys`, `cm.store` and the
 * lookup. Whatever else a test writes outlives it unless the test removes it.
 */
import { afterEach, beforeEach, expect, it } from 'vitest';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { type Row, row } from '#core/tables/Row';
import { UIData } from '#core/UIData';
import { loadScene } from '#kit/gallery/scenes';
import { classes } from '#ui/classes';
import type { PopCommon } from '#ui/PopCommon';
import { UIBase } from '#ui/UIBase';
import { openScreen } from '../../../tests/harness/screen';
import { FuLiDaTingUI } from '../welfare/FuLiDaTingUI';
import { ActivityPop } from './ActivityPop';
import { groupDot, tabDot } from './activityDots';

const GROUP = 60;
const EMPTY = 61;
const PICTURED = 140;
const BOARD = 4;
const FOURTH_DAY = 990_004;
/** Show types of ordinary pages. */
const [PLAIN, OTHER] = [2, 9003];
const screen = await openScreen();
await loadScene('Hubs'); // sets everything up
/**
 * The lookup as it is before a test replaces it. The replacements call it first, so it must be
 * taken here and not inside them, where it would call itself.
 */
const { find } = classes;
/**
 * Keeps the loaded tables by reference. That is enough, because the tests put new objects in their
 * place and do not write into these.
 */
const tables = { activitys: cm.activitys, store: cm.store };

/**
 * Adds a row that runs from day 1 to day 9 in `GROUP`, unless `columns` says otherwise. A second
 * call with the same id replaces the row.
 */
const define = (id: number, columns: Partial<Row<'activitys'>> = {}): void => {
    const usual = { id, name: `${id}`, group: GROUP, showType: PLAIN, timeType: 1, startTime: 1, overTime: 9 };
    cm.activitys[id] = row('activitys', { ...usual, ...columns });
};
/**
 * The first argument is the group, the second an activity. `null` means that no such window is
 * left after the call, as when it finds nothing to list.
 */
const open = (...args: number[]): ActivityPop | null => {
    uim.show(UIType.ActivityPop, new UIData(undefined, ...args));
    const view = uim.getUI(UIType.ActivityPop);
    return view instanceof ActivityPop ? view : null;
};
/**
 * `ids` reads what the window lists, `tabs` the buttons it draws. The two differ for packs that
 * are sold out, which stay listed without a tab.
 */
const ids = (view: ActivityPop | null): number[] => (view?.timesArr ?? []).map(({ id }) => id);
const tabs = (view: ActivityPop | null): number[] =>
    (view?.group_menu.children ?? []).map(tab => Reflect.get(tab, 'value'));

beforeEach(() => {
    classes.find = name => find(name) ?? UIBase; // pages that are still to come
    cm.activitys = {};
    // Day 3 lies inside the usual 1 to 9, so an `overTime` of 2 has already ended, and one of 3
    // ends with the step to day 4.
    gd.serv.openDay = 3;
});
afterEach(() => {
    // The windows go first, while the rows and classes they were built from are still in place.
    uim.hideAllUI();
    classes.find = find;
    Object.assign(cm, tables);
});

it('lists what runs, by index, and leaves out what is shown inside other pages', () => {
    define(1, { index: 5 });
    define(2, { index: 1, overTime: 2 });
    // Takes 4 out of the list, as both are in one group. There is no row 5, and an id without a
    // row is skipped.
    define(3, { index: 2, showGroup: '4#5' });
    define(4);
    define(6, { isNotShow: 1 });
    define(7, { showType: 39 });
    define(8, { index: 5, group: GROUP + 9 });
    // Left are 3 with index 2 and 1 with index 5, so the index decides and not the id. 2 ended on
    // day 2, 6 is marked as not shown, and 8 belongs to group 69.
    expect(ids(open(GROUP))).toEqual([3, 1]);
});

it('gives activities of one kind a common tab', () => {
    for (const id of [1, 2, 3]) define(id, { showType: 220 });
    // The first row of a joint show type is listed; the others go just into the array where the
    // page finds all of them.
    expect(ids(open(GROUP))).toEqual([1]);
    expect(gd.activity.charge3to4[GROUP]?.map(({ id }) => id)).toEqual([1, 2, 3]);
});

it.each([
    { asked: 'nothing', args: [], shown: 1 },
    { asked: 'an activity', args: [2], shown: 2 },
    { asked: 'one that is not there', args: [9], shown: 1 },
    { asked: 'a type, of which the last counts', args: [999, 501], shown: 3 },
])('opens on $asked', ({ args, shown }) => {
    // Without a usable id the lowest index is shown. For `[999, 501]` no row has the id 999, so
    // the type decides: 2 and 3 both have 501, and the later one wins.
    define(1, { index: 1 });
    define(2, { index: 2, activityType: 501 });
    define(3, { index: 3, activityType: 501, showType: OTHER });
    const view = open(GROUP, ...args);
    // Compares the window's own idea of what is open with the row that its page was given, since
    // the two could drift apart.
    expect([view?.actmsg?.id, view?.basePop?.opd.data]).toEqual([shown, cm.activitys[shown]]);
});

it('takes the tab of packs that are sold out', () => {
    // The param names two goods. 6 has no row in the store, so the tab depends on 7 alone.
    define(1, { activityType: 1, param: '6&7', index: 1 });
    define(2, { index: 2 });
    cm.store = { 7: row('store', { id: 7, singleLimit: '9#1' }) };
    expect(tabs(open(GROUP))).toEqual([1, 2]);
    // One purchase uses up the limit of 7, so `hasTab` finds nothing left to sell.
    gd.store.storeInfoDic[7] = { lifeBuyNum: 1 } as never;
    const view = open(GROUP);
    // Activity 1 has lost its tab but is still listed with the lowest index, so the window opens
    // on it all the same.
    expect([tabs(view), view?.actmsg?.id]).toEqual([[2], 1]);
    gd.store.storeInfoDic = {};
});

it('moves to another activity when a page asks for it, and closes with the last one', () => {
    define(1);
    define(2);
    const view = open(GROUP);
    gd.activity.sendNotif(Notif.activityWindowMove, { actid: 2, sub: 3, acttype: 0 });
    // `sub` reaches the page as its argument, hence `[3]`.
    expect([view?.actmsg?.id, view?.basePop?.opd.args]).toEqual([2, [3]]);
    // With no rows left the next request to move finds nothing to list, and the window closes
    // instead of keeping a dead page.
    cm.activitys = {};
    gd.activity.sendNotif(Notif.activityWindowMove, { actid: 0, sub: 0, acttype: 0 });
    expect(uim.getUI(UIType.ActivityPop)).toBeUndefined();
    expect(open(EMPTY)).toBeNull();
});

it.each([
    { sold: 'nothing more', activities: {}, titles: ['开服'] },
    { sold: 'a card for the month', activities: { 200019: '331' }, titles: ['开服', '月卡'] },
    { sold: 'a card without an offer', activities: { 200019: '999' }, titles: ['开服'] },
    { sold: 'the name of the server', activities: { 200379: '' }, titles: ['开服', '冠名'] },
])('has tabs beside the activities of the opening only for what there is: $sold', ({ activities, titles }) => {
    define(1, { group: 1 });
    // These rows land in `GROUP`, not in group 1, so they do not count as activities of the
    // opening and matter just to the tabs beside them.
    for (const [id, param] of Object.entries(activities)) define(Number(id), { param });
    uim.show(UIType.KaiFuHuoDongActivityPop, new UIData(undefined, 1));
    const view = uim.getUI(UIType.KaiFuHuoDongActivityPop) as PopCommon;
    expect(view.radioName.filter(Boolean)).toEqual(titles);
});

it('lists anew what a new day ends and begins, and keeps the page that is open as long as it runs', () => {
    // Day 3 has 1 and 2, day 4 has 2 and 3, and day 5 has none. 2 is open across the first change
    // and must stay open although its position among the tabs moves.
    define(1, { overTime: 3, index: 1 });
    define(2, { overTime: 4, index: 2 });
    define(3, { startTime: 4, overTime: 4, index: 3 });
    const view = open(GROUP, 2);
    const begin = (day: number): void => {
        gd.serv.openDay = day;
        gd.serv.sendNotif(Notif.serverDayChanged);
        // Draws a frame, so that whatever the window puts off until then is done before the
        // checks.
        screen.frame();
    };
    begin(4);
    expect([tabs(view), view?.basePop?.opd.data]).toEqual([[2, 3], cm.activitys[2]]);
    begin(5);
    expect(uim.getUI(UIType.ActivityPop)).toBeUndefined();
});

it('begins with the first page where the tabs are pictures, and a new day leaves the open one', () => {
    // The rows start on days 2, 3 and 4, so 3 is missing at first and joins on day 4.
    for (const id of [1, 2, 3]) define(id, { group: PICTURED, index: id, startTime: id + 1 });
    const view = open(PICTURED, 2);
    expect(view?.actmsg?.id).toBe(1);
    // Leaves the first page, so that the check below can tell keeping the open page from starting
    // over with the first.
    view?.onRadioSelected(2);
    gd.serv.openDay = 4;
    gd.serv.sendNotif(Notif.serverDayChanged);
    screen.frame();
    expect([ids(view), view?.actmsg?.id]).toEqual([[1, 2, 3], 2]);
});

it.each<{ changes: string; define: () => void; shown: number[] }>([
    {
        changes: 'an activity inside the page ends',
        // The name of a method is not in scope in its own body, so the calls inside reach the
        // helper above and not the method itself.
        define() {
            // 1 ends after day 4 and 2 after day 3. They share one tab, so on day 4 the tabs look
            // the same and just the content of the page has changed.
            for (const id of [1, 2]) define(id, { showType: 220, overTime: 5 - id });
        },
        shown: [1],
    },
    {
        changes: 'packs are sold from that day on',
        // 2 is listed on both days, but its goods have a condition that first holds on day 4. The
        // list stays equal while the tabs change.
        define() {
            define(1);
            define(2, { activityType: 1, param: '7', index: 1 });
            cm.conditions[FOURTH_DAY] = row('conditions', { id: FOURTH_DAY, conditionType: 9, conditionParam: '4' });
            cm.store = { 7: row('store', { id: 7, singleLimit: '9#1', showCondition: String(FOURTH_DAY) }) };
        },
        shown: [1, 2],
    },
])('shows its pages anew when with a new day $changes', ({ define: begin, shown }) => {
    begin();
    const view = open(GROUP);
    const before = view?.basePop;
    gd.serv.openDay = 4;
    gd.serv.sendNotif(Notif.serverDayChanged);
    screen.frame();
    // A new page object is expected: the old one would still show what held on day 3.
    expect([tabs(view), view?.basePop === before]).toEqual([shown, false]);
});

it('is called like its button or its activity, whatever it has shown before', () => {
    define(1, { group: 1 });
    define(2, { name: '聚宝盆' });
    // Group 1 has the title of its button, although its row is named "1"; `GROUP` takes the name
    // of its activity. The second title must not be left over from the first.
    expect([open(1)?.txt_title.text, open(GROUP)?.txt_title.text]).toEqual(['开服活动', '聚宝盆']);
});

it('stays on its page when the chosen activity has ended meanwhile', () => {
    define(1);
    define(2, { overTime: 3, showType: OTHER });
    const view = open(GROUP);
    const choose = (id: number): void => {
        const tab = view?.radioDic[id];
        if (tab) view?.radioBtnGrp0.choose(tab);
    };
    // Shows 2 once while it runs, which proves that its tab works, and goes back to 1.
    choose(2);
    choose(1);
    // Changes the day without the notification, so the window still has the tab of 2, which ended
    // with day 3.
    gd.serv.openDay = 4;
    choose(2);
    expect([view?.basePop?.opd.data, view?.radioBtnGrp0.selectedValue]).toEqual([cm.activitys[1], 1]);
});

it('keeps the other tabs of the welfare hall when it has no activities, until a new day brings one', () => {
    // Starts on day 4, so the hall opens without any activity.
    define(1, { group: EMPTY, startTime: 4 });
    uim.show(UIType.FuLiDaTingUI, new UIData(undefined, EMPTY, 0, BOARD));
    const hall = uim.getUI(UIType.FuLiDaTingUI);
    screen.frame();
    if (!(hall instanceof FuLiDaTingUI)) throw new Error('it has closed');
    const seen = () => [hall.radioList?.items.length, hall.currSelectRadioIndex, hall.mainGro.visible];
    expect(seen()).toEqual([4, BOARD, false]);
    gd.serv.openDay = 4;
    gd.serv.sendNotif(Notif.serverDayChanged);
    screen.frame();
    // The activity adds a fifth tab, but the chosen tab and the hidden `mainGro` stay as they
    // were.
    expect(seen()).toEqual([5, BOARD, false]);
});

it.each([
    ['packs until somebody looks', { showType: 46 }, true, false],
    ['a fund by its days, whatever its page', { showType: 1002, activityType: 1002 }, false, false],
    ['news once', { showType: 19834 }, true, true],
    ['rewards that wait', {}, true, true],
    ['nothing that never calls', { remind: 0 }, false, false],
])('dots %s', (_, columns, before, after) => {
    // `remind` comes first, so that the case that never calls can overwrite it with 0.
    define(5, { remind: 1, ...columns });
    const activity = cm.activitys[5] ?? row('activitys');
    cm.purchase[5] = { 1: row('purchase', { id: 1, time: 1 }) };
    gd.angler.activity_groups[GROUP] = { 5: 1 };
    const first = tabDot(activity, false);
    // Marks the activity as looked at. Of these cases just the packs fall silent through it.
    gd.activity.isFirstOpenLim[5] = true;
    expect([first, tabDot(activity, false)]).toEqual([before, after]);
    gd.activity.isFirstOpenLim = {};
    delete cm.purchase[5];
});

it('calls from a button only for what can be opened', () => {
    const [BUILT, COMING] = [PLAIN, 511];
    const dot = (showType: number): boolean => {
        define(5, { remind: 1, showType });
        gd.angler.activity_groups[GROUP] = { 5: 1 };
        return groupDot(GROUP);
    };
    // Takes away this one class, while every other name without a class still gets the fallback.
    classes.find = name => (name === 'ActivityKaoShang' ? undefined : (find(name) ?? UIBase));
    // Forces the hint on, so a missing dot can come just from the missing page.
    Object.assign(gd.activity, { checkKaoshanglingHint: () => true });
    expect([dot(BUILT), dot(COMING)]).toEqual([true, false]);
    classes.find = name => find(name) ?? UIBase;
    expect(dot(COMING)).toBe(true);
});

it('keeps calling for one activity when the next one has nothing', () => {
    define(5, { remind: 1, showType: 46 });
    define(6, { remind: 1, showType: 166 });
    cm.purchase[5] = { 1: row('purchase', { id: 1, time: 1 }) };
    // Both are 0, so the call has to come from the packs of 5. 6 comes after it and must not
    // overwrite that result.
    gd.angler.activity_groups[GROUP] = { 5: 0, 6: 0 };
    expect(groupDot(GROUP)).toBe(true);
    delete cm.purchase[5];
    delete cm.activitys[6];
});

it('lets the button and the tab of each day’s recharge agree', () => {
    define(5, { remind: 1, showType: 24 });
    gd.angler.activity_groups[GROUP] = { 5: 0 };
    const activity = cm.activitys[5] ?? row('activitys');
    // One day with state 1 is enough for both dots; without entries both must go out again.
    Object.assign(gd.recharge, { dayPayRewardsNew: { 1: { cfgId: 1, state: 1 } } });
    expect([tabDot(activity, false), groupDot(GROUP)]).toEqual([true, true]);
    Object.assign(gd.recharge, { dayPayRewardsNew: {} });
    expect([tabDot(activity, false), groupDot(GROUP)]).toEqual([false, false]);

    define(5, { remind: 1, showType: 20016 });
    const card = cm.activitys[5] ?? row('activitys');
    // The same agreement for another show type, whose dot depends on the status 3 of a task.
    gd.activity.millionTaskStatusArr = { 5: { 1: 3 } };
    expect([tabDot(card, false), groupDot(GROUP)]).toEqual([true, true]);
    gd.activity.millionTaskStatusArr = {};
});
