import { beforeEach, expect, it } from 'vitest';
import { Capability } from '#core/Capability';
import { ncm, uim } from '#core/late';
import { baseLayer } from '#core/MainLayer';
import { UILayer, UIType } from '#core/registries/UIType';
import { Group } from '#kit/Group';
import { log } from '#platform/log';
import { stage } from '#platform/stage';
import { openViews } from '../../tests/harness/views';
import { AlertDialog } from './alerts/AlertDialog';
import { AlertDlgManager } from './alerts/AlertDlgManager';
import { Notice } from './notices/Notice';
import { PopUpBase } from './PopUpBase';
import { UIBase } from './UIBase';

class View extends PopUpBase {
    override createChildren(): void {
        super.createChildren();
        Object.assign(this, { width: 300, height: 200 });
    }
}
class Part extends UIBase {}
/**
 * Built on `UIBase` rather than `PopUpBase`, so it sets its own place; the numbers equal the
 * middle that a `View` is given.
 */
class PlainWindow extends UIBase {
    override createChildren(): void {
        super.createChildren();
        Object.assign(this, { x: 490, y: 260, width: 300, height: 200 });
    }
}
class Covering extends View {
    override createBlackRect(): void {
        this.addShade();
    }
}
/**
 * Has both a shade and a part named `btn_close`; the tap test relies on that part to tell it from
 * a window that closes at a tap on itself.
 */
class Dialog extends Covering {
    override createChildren(): void {
        super.createChildren();
        this.addChild(Object.assign(new Group(), { name: 'btn_close' }));
    }
}

const windows = [
    'BagPop',
    'StoragePop',
    'RecyclePop',
    'RolePop',
    'OtherRolePop',
    'StoreBuyItemAlert',
    'BagRandomBoxDialogPop',
];
const others = ['XiuLuoPiPeiPop', 'BatchItemCompoundAlert', 'MiniMapPop', 'ChongWuPop', 'KuafuPop'];
const screen = await openViews({
    ...Object.fromEntries([...windows, ...others].map(name => [name, View])),
    H5RightActiveCtrl: Part,
    HomeUIUpCtrl: View,
    H5HomeUIUpCtrl: Part,
    ActivityQufuConfirm: Dialog,
    EquipDuanzaoPop: Dialog,
    RechargeAlert: Dialog,
    MengZhuLingPop: Dialog,
    HelpDescPop: Covering,
    ZhulingPop: PlainWindow,
    BossReviveTips: PlainWindow,
});
const [BAG, STORAGE, RECYCLING, ROLE, OTHER_ROLE, BUY, EXCHANGE] = [541, 542, 670, 501, 609, 711, 832];

beforeEach(() => {
    uim.hideAllUI();
    uim.uiPoint = {};
});

/**
 * Answers null for a view that isn't open, so tests also use it to ask whether one is.
 */
const placeOf = (uiType: number): [x: number, y: number] | null => {
    const view = uim.getUI(uiType);
    return view ? [view.x, view.y] : null;
};

it('puts a window into the middle, and beside its companion where it has one', () => {
    uim.show(BAG);
    expect(placeOf(BAG)).toEqual([490, 260]);
    uim.show(STORAGE);
    expect([placeOf(STORAGE), placeOf(BAG)]).toEqual([
        [88, 115],
        [640, 100],
    ]);
    // The bag changes sides: it stood to the right of the storage and now stands to the left of
    // the recycling.
    uim.show(RECYCLING);
    expect([placeOf(RECYCLING), placeOf(BAG)]).toEqual([
        [640, 115],
        [60, 100],
    ]);
});

it('puts the bag beside the character while both are open', () => {
    uim.show(RECYCLING);
    uim.hide(RECYCLING);
    uim.hide(BAG); // which stood elsewhere for the recycling
    uim.show(ROLE);
    uim.show(BAG);
    expect([placeOf(ROLE), placeOf(BAG)]).toEqual([
        [2, 60],
        [700, 88],
    ]);
    // With the character gone the bag must open in the middle again, so its place in the pair may
    // not be remembered.
    uim.hide(ROLE);
    uim.hide(BAG);
    uim.show(BAG);
    expect(placeOf(BAG)).toEqual([490, 260]);
});

it('keeps windows side by side when the stage changes its size', () => {
    uim.show(BAG);
    uim.show(STORAGE);
    // The stage grows by 320 and 240, and both windows move by half of that, 160 and 120: the bag
    // goes from 640, 100 to 800, 220. Shrinking the stage must bring back the first places
    // exactly.
    stage.resize(1600, 960);
    const wide = [placeOf(STORAGE), placeOf(BAG)];
    stage.resize(1280, 720);
    const narrow = [placeOf(STORAGE), placeOf(BAG)];
    expect([wide, narrow]).toEqual([
        [
            [248, 235],
            [800, 220],
        ],
        [
            [88, 115],
            [640, 100],
        ],
    ]);
});

it('lets the windows of two people take each other’s place', () => {
    // A place that no rule of placement gives, so the other window can only have it from this one,
    // which closes.
    Object.assign(uim.show(ROLE), { x: 70, y: 30 });
    uim.show(OTHER_ROLE);
    expect([placeOf(ROLE), placeOf(OTHER_ROLE)]).toEqual([null, [70, 30]]);
});

// A centred window covers x from 490 to 790, so a tap at 20 falls beside it and one at 640 on it.
it.each([
    ['beside a dialog', 336, 20, false],
    ['inside a dialog, where nothing is', 336, 640, true],
    ['on a window without a button that closes it', 749, 640, false],
])('stays open or not after a tap %s', (_, uiType, x, isOpen) => {
    uim.show(uiType);
    for (let at = 0; at < 30; at++) screen.frame(); // it grows when it opens
    screen.tap(x, 360);
    expect(placeOf(uiType) !== null).toBe(isOpen);
});

it.each([
    { what: 'a window', piled: [547, 634] },
    { what: 'one that stays where it is', piled: [UIType.ZhulingPop] },
    { what: 'the news of a boss', piled: [UIType.BossReviveTips] },
])(
    'keeps the second of two quick taps that close $what from the main screen, but not from the window behind',
    ({ piled }) => {
        const heard: unknown[] = [];
        // Fills the whole stage behind the windows, so a tap that gets past them is counted in
        // `heard`.
        const button = baseLayer.mainLayer.addChild(Object.assign(new Group(), { width: 1280, height: 720 }));
        button.onTap(() => heard.push(1));
        for (const uiType of piled) uim.show(uiType).onTap(() => uim.hide(uiType));
        const tap = (x = 600): unknown => {
            screen.tap(x, 300);
            return [piled.filter(uiType => uim.getUI(uiType)).length, heard.length];
        };
        // For two windows the expected counts are 1, 0 and 0: each tap closes the uppermost
        // window, and one more at the same spot finds none and must not reach the button.
        for (const left of [...[...piled.keys()].reverse(), 0]) expect(tap()).toEqual([left, 0]);
        expect(tap(700)).toEqual([0, 1]); // elsewhere it is meant
        // After this pause a tap on the old spot counts as a new one and reaches the button.
        screen.frame(400);
        expect(tap()).toEqual([0, 2]);
        button.dispose();
    },
);

it('buys in the middle, but beside the exchange while that is open', () => {
    uim.show(EXCHANGE);
    uim.show(BUY);
    expect(placeOf(BUY)).toEqual([850, 153]);
    // Closes the purchase too, so that it is placed afresh without the exchange.
    uim.hideAllUI();
    uim.show(BUY);
    expect(placeOf(BUY)).toEqual([490, 260]);
});

it.each([
    { open: [BAG, 547], closes: 547 },
    { open: [547, BAG], closes: BAG },
    { open: [BAG, 582], closes: null }, // while a match is sought nothing closes
    { open: [634], closes: 634 },
    { open: [BAG, 1412], closes: 1412 }, // it has a button for that
    { open: [BAG, 899], closes: 899 },
    { open: [UIType.MengZhuLingPop], closes: UIType.MengZhuLingPop },
    { open: [BAG, UIType.MengZhuLingPop], closes: UIType.MengZhuLingPop },
    { open: [RECYCLING, 216], closes: null },
])('closes $closes by the escape key when $open are open', ({ open, closes }) => {
    for (const uiType of open) uim.show(uiType);
    screen.key('keydown', 'Escape');
    screen.key('keyup', 'Escape');
    // Lists every opened view that is gone, so the comparison also fails when one key press closes
    // two.
    expect(open.filter(uiType => !uim.getUI(uiType))).toEqual(closes === null ? [] : [closes]);
});

// `left` tells whether the alert and then the bag are still open. An alert that covers the screen
// keeps the key from the bag even when it can't be closed itself; one that doesn't cover lets the
// key through to the bag.
it.each([
    { what: 'one with an X', showClose: true, covers: true, left: [false, true] },
    { what: 'one that must be answered', showClose: false, covers: true, left: [true, true] },
    { what: 'one that can be refused', labels: ['取消', '确定'], showClose: false, covers: true, left: [false, true] },
    { what: 'one that lets the player go on', showClose: false, covers: false, left: [true, false] },
])('takes the escape key for an alert before the window behind it: $what', ({ labels, showClose, covers, left }) => {
    uim.show(BAG);
    AlertDialog.showAlert('是否刷新？', '', labels, null, showClose, covers);
    screen.key('keydown', 'Escape');
    screen.key('keyup', 'Escape');
    expect([AlertDlgManager.ins.all.length > 0, uim.getUI(BAG) !== undefined]).toEqual(left);
    // Some cases leave their alert open, and it would take the key in the next one.
    AlertDlgManager.ins.destroy();
});

it('shows a dialog again that lies behind a window', () => {
    const dialog = uim.show(EXCHANGE);
    uim.show(BAG);
    uim.show(EXCHANGE);
    // The exchange lacks the number of a window, yet the second `show` has to raise it, and as the
    // same object, not a new one.
    expect(baseLayer.popLayer.children.at(-1)).toBe(dialog);
});

it('keeps the main screen when the battle of the camps begins', () => {
    for (const uiType of [BAG, 216]) uim.show(uiType);
    uim.hideKuaFuEnterUI();
    expect([BAG, 216].map(uiType => uim.getUI(uiType) !== undefined)).toEqual([false, true]);
});

it('chooses between two views by the device', () => {
    expect(uim.show(226)).toBeInstanceOf(View);
    // An open view would simply be shown anew, so it has to go before the device can decide again.
    uim.hide(226);
    Capability.mobileUI = true;
    expect(uim.show(226)).toBeInstanceOf(Part);
    Capability.mobileUI = false;
});

it.each([
    { kind: 'window', open: BAG },
    { kind: 'dialog without the number of a window', open: EXCHANGE },
])('lets what nobody asked for wait below a $kind that is open', ({ open }) => {
    // Children of a layer needn't be views, hence the lookup by name; an empty layer gives
    // undefined.
    const onTop = (): unknown => Reflect.get(baseLayer.popLayer.children.at(-1) ?? {}, 'uiType');
    uim.offer(OTHER_ROLE);
    expect(onTop()).toBe(OTHER_ROLE);
    uim.show(open);
    uim.offer(547);
    // It is open already, below the others, and a repeated offer must not raise it.
    uim.offer(OTHER_ROLE); // again
    expect([onTop(), uim.getUI(547) !== undefined]).toEqual([open, true]);
    uim.offer(1420); // nobody has built it, and nobody is told
    expect(baseLayer.getLayerByUIType(UILayer.errors).children.some(({ height }) => height > 0)).toBe(false);
});

it.each([
    { where: 'above the main screen', window: 547 },
    { where: 'among its parts', window: 296 },
    { where: 'without the number of a window', window: EXCHANGE },
])('shows gains beside windows at once, and others when the window over them closes: one $where', ({ window }) => {
    // Earlier cases may have left lines in the shared notice; they are cleared before `before` is
    // counted.
    const [gains] = baseLayer.getLayerByUIType(UILayer.gains).children;
    if (gains instanceof Notice) gains.clear();
    // Counts a hidden notice as 0 although it may still hold lines, which is how the test sees it
    // wait.
    const lines = (): number => (gains instanceof Notice && gains.visible ? gains.children.length : 0);
    const before = lines();
    // Moves the bag to x 700, clear of the middle, so the first gain shows at once.
    Object.assign(uim.show(BAG), { x: 700 });
    ncm.show(['获得 小还丹']);
    expect(lines()).toBe(before + 1);
    uim.show(window); // in the middle
    expect(lines()).toBe(0);
    ncm.show(['获得 大还丹']);
    uim.hide(window);
    // Both gains are there: the one that was hidden halfway and the one that came while the window
    // was open.
    expect(lines()).toBe(before + 2);
});

it('says once that a view is missing', () => {
    const before = log.lines.length;
    // The view never opens, so both calls try to show it, and still just one line may be logged.
    for (const _ of [1, 2]) uim.showOrHide(520);
    const told = log.lines.slice(before).filter(line => line.includes('StorePop'));
    expect([uim.getUI(520), told]).toEqual([undefined, ['StorePop is missing']]);
});

it('knows the special tips', () => {
    // Tries both ends of the range and their neighbours: 850 and 860 belong to it, 849 and 861
    // don't.
    expect([849, 850, '855', 860, 861].map(uiType => uim.checkIsH5SpecialTips(Number(uiType)))).toEqual([
        false,
        true,
        true,
        true,
        false,
    ]);
});
