import { beforeEach, expect, it, onTestFinished } from 'vitest';
import { Capability } from '#core/Capability';
import type { BagItem } from '#core/contracts/messages';
import { gd } from '#core/gd';
import type { BagEquipGridData } from '#core/grids/BagEquipGridData';
import type { GridData } from '#core/grids/GridData';
import { late, uim } from '#core/late';
import { Notif } from '#core/Notif';
import { hasUsableItem } from '#core/redDots/rules';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import type { Group } from '#kit/Group';
import { loadScene } from '#kit/gallery/scenes';
import { showScene } from '#kit/gallery/showScene';
import { decodeRequest, isRequest } from '#net/messages/catalogue';
import { Long } from '#net/messages/Long';
import { wire } from '#net/messages/wire';
import { classes } from '#ui/classes';
import { DragManager } from '#ui/drag/DragManager';
import type { RealBagEquipRender } from '#ui/slots/RealBagEquipRender';
import { Mark } from '#ui/slots/upgradeMark';
import { AudioManager } from '#ui/sound/AudioManager';
import { TipsManager } from '#ui/tips/TipsManager';
import { openScreen } from '../../../tests/harness/screen';
import { receiveBag, sampleItems } from '../testItems';
import type { BagPop } from './BagPop';

const screen = await openScreen();
const scene = await loadScene('BagPop');
const [POTION, BOX, SABRE] = [2001, 3001, 101110];
const MORE_THAN_DOUBLE_TAP = 501;
const PAGE = 48;
let place: Group | null = null;
let bag: BagPop;
const sent: unknown[][] = [];
const asked: unknown[] = [];
const errors: string[] = [];

const thing = (lid: number, itemId: number, gridIndex: number, more: Partial<BagItem> = {}): BagItem[] =>
    sampleItems(1, () => ({ lid: Long.from(lid), itemId, gridIndex, count: 1, ...more }));
const shown = (): GridData[] => [...bag.itemContainer.items.source] as GridData[];
const tapCell = (index: number): void => {
    screen.frame();
    const { x, y } = bag.itemContainer.getCell(index)?.toStage(30, 30) ?? { x: 0, y: 0 };
    screen.tap(x, y);
};

beforeEach(async () => {
    place?.dispose();
    place = await showScene(scene, 'empty');
    Capability.mobileUI = true;
    AudioManager.Instance.isSoundMute = true;
    Object.assign(gd.player, { level: 50, career: 1, sex: 1 });
    bag = uim.getUI(UIType.BagPop) as BagPop;
    wire.send = (id, bytes) => {
        if (!isRequest(id)) return;
        const fields = decodeRequest(id, bytes) as unknown[];
        sent.push([id, ...fields.map(field => (field instanceof Long ? field.toNumber() : field))]);
    };
    late.AlertDialog.showAlertById = id => void asked.push(id) as never;
    late.AlertDialog.showAlert = text => void asked.push(text) as never;
    Object.assign(late.ncm, { err: (text: string) => errors.push(text) });
    screen.settle();
    for (const list of [sent, asked, errors]) list.length = 0;
});

it('draws thirty changes of one frame once', () => {
    let fillings = 0;
    bag.itemContainer.items.onChange(() => fillings++);
    for (let i = 0; i < 30; i++) gd.bag.sendNotif(Notif.bagChanged, true);
    screen.frame();
    expect(fillings).toBe(1);
});

it('marks what gives its button a dot: boxes that wait to be opened, no potions', () => {
    receiveBag([...thing(1, POTION, 0), ...thing(2, BOX, 1)]);
    screen.frame();
    const isMarked = (cell: object): boolean => Reflect.get(cell, 'isBlinking') === true;
    expect([hasUsableItem(), ...bag.itemContainer.cells.slice(0, 3).map(isMarked)]).toEqual([true, false, true, false]);
});

it('marks what makes the player stronger anew when he rises, and when he wears something better', () => {
    const [GLAIVE, FLAME_BLADE] = [101120, 101130];
    const marks: unknown[] = [];
    const look = (): void => {
        screen.frame();
        const cell = bag.itemContainer.getCell(0) as RealBagEquipRender;
        marks.push(cell.powerChange.visible && cell.powerChange.source);
    };
    Object.assign(gd.player, { level: 1, equipInfo: {} });
    receiveBag(thing(1, GLAIVE, 0));
    look();
    gd.player.level = 50;
    gd.player.sendNotif(Notif.levelChanged);
    look();
    Object.assign(gd.player, { equipInfo: { 1: { itemId: FLAME_BLADE } } });
    gd.player.sendNotif(Notif.equipChanged, []);
    look();
    Object.assign(gd.player, { equipInfo: {} });
    expect(marks).toEqual([Mark.notYet, Mark.better, false]);
});

it('knows how far a piece in the bag has come, for its tip', () => {
    const grown = { chaoticPowerLevel: 3, magicWeaponAttributeRate: 11_200, magicWeaponBuffId: 7 };
    receiveBag(thing(1, SABRE, 0, grown));
    screen.frame();
    expect(shown()[0]).toMatchObject(grown);
});

it.each([
    { tab: 1, cells: 200, privilege: true, page: 1 },
    { tab: 1, cells: 200, privilege: false, alert: 196 },
    { tab: 2, cells: 2 * PAGE, privilege: false, page: 1 },
    { tab: 2, cells: 2 * PAGE, privilege: true, alert: 225 },
    { tab: 2, cells: 3 * PAGE, privilege: true, page: 2 },
    { tab: 3, cells: 3 * PAGE, privilege: false, page: 2 },
    { tab: 3, cells: 3 * PAGE - 1, privilege: false, alert: 226 },
    { tab: 4, cells: PAGE, privilege: false, alert: 81 },
])(
    'tab $tab of $cells cells, privilege $privilege: page $page, alert $alert',
    ({ tab, cells, privilege, page, alert }) => {
        gd.privilege.bag = privilege;
        receiveBag(thing(1, POTION, 0), cells);
        bag.radioChangeHandler(tab);
        expect([asked, bag.curPage, bag.currSelectRadioIndex]).toEqual(alert ? [[alert], 0, 0] : [[], page, tab]);
    },
);

it('has no tabs of pages that cannot be had', () => {
    const tabs = () => {
        uim.show(UIType.BagPop);
        return bag.radioList?.items.source.map(({ value }) => value);
    };
    const { find } = classes;
    classes.find = name => (name === 'MengZhuLingPop' ? undefined : find(name));
    onTestFinished(() => {
        classes.find = find;
    });
    gd.privilege.bag = false;
    receiveBag([], PAGE);
    expect(tabs()).toEqual([0, 4]);
    gd.privilege.bag = true;
    receiveBag([], 3 * PAGE);
    expect(tabs()).toEqual([0, 1, 2, 4]);
});

it('acts by a double tap also while a tip covers the page', () => {
    receiveBag(thing(8, POTION, 0, { count: 5 }));
    sent.length = 0;
    tapCell(0);
    screen.frame(MORE_THAN_DOUBLE_TAP);
    expect(TipsManager.Instance._curTip).not.toBeNull();
    tapCell(0);
    tapCell(0);
    expect([sent.map(([id]) => id), TipsManager.Instance._curTip]).toEqual([[10004], null]);
});

it('leaves nothing out of reach: what has no cell of its own lies in the first free one', () => {
    receiveBag([...thing(1, POTION, 1), ...thing(2, SABRE, 1), ...thing(3, POTION, 70), ...thing(4, POTION, 10001)], 4);
    screen.frame();
    const cells = shown().slice(0, 6);
    expect(cells.map(({ lid, bagSuo }) => (bagSuo ? 'locked' : lid?.toNumber()))).toEqual([
        3,
        1,
        2,
        undefined,
        'locked',
        'locked',
    ]);
});

it('wears and uses by a double tap, and tells of a thing by a single one', () => {
    const told: unknown[] = [];
    gd.bag.clickHandler = ({ itemId }) => void told.push(itemId);
    receiveBag([...thing(7, SABRE, 0), ...thing(8, POTION, 1, { count: 5 })]);
    tapCell(0);
    tapCell(0);
    tapCell(1);
    tapCell(1);
    expect(sent.map(([id]) => id)).toEqual([13017, 10004]);
    expect(sent[1]).toEqual([10004, 1, POTION, 8, 0]);
    tapCell(1);
    for (let i = 0; i < 2; i++) screen.frame(MORE_THAN_DOUBLE_TAP);
    tapCell(1);
    expect([sent.length, told]).toEqual([2, [POTION]]);
});

it('uses by a double click of the mouse, too, which carries nothing away', async () => {
    place?.dispose();
    Capability.mobileUI = false;
    place = await showScene(scene, 'empty');
    bag = uim.getUI(UIType.BagPop) as BagPop;
    screen.settle();
    receiveBag(thing(8, POTION, 1, { count: 5 }));
    sent.length = 0;
    tapCell(1);
    tapCell(1);
    expect([sent, DragManager.instance._touchStatus]).toEqual([[[10004, 1, POTION, 8, 0]], false]);
});

it('means the window beside it: the recycling, or before it the warehouse', () => {
    receiveBag(thing(7, SABRE, 0, { count: 1 }));
    uim.show(UIType.RecyclePop);
    tapCell(0);
    expect(Object.keys(gd.bag.recycleLids)).toEqual(['7']);
    uim.show(UIType.StoragePop);
    sent.length = 0;
    tapCell(0);
    tapCell(0);
    gd.bag.storageFast = true;
    tapCell(0);
    expect(sent).toEqual([
        [10024, 7, 1],
        [10024, 7, 1],
    ]);
});

it('returns to its page when the warehouse closes', () => {
    Object.assign(gd.privilege, { bag: true, cangku: true });
    uim.show(UIType.BagPop);
    bag.radioChangeHandler(1);
    bag.radioChangeHandler(4);
    expect([bag.currSelectRadioIndex, uim.getUI(UIType.StoragePop) !== undefined]).toEqual([4, true]);
    uim.hide(UIType.StoragePop);
    expect([bag.currSelectRadioIndex, bag.curPage, bag.occupation.selectedValue]).toEqual([1, 1, 1]);
});

it.each([
    { cangku: true, tab: 4, asks: [] },
    { cangku: false, tab: 0, asks: [81] },
])('opens on the warehouse, if the player may: $cangku', ({ cangku, tab, asks }) => {
    uim.hide(UIType.BagPop);
    gd.privilege.cangku = cangku;
    const opened = uim.show(UIType.BagPop, new UIData(undefined, 4)) as BagPop;
    screen.frame();
    expect([opened.currSelectRadioIndex, uim.getUI(UIType.StoragePop) !== undefined, asked]).toEqual([
        tab,
        cangku,
        asks,
    ]);
    expect(opened.itemContainer.items).toHaveLength(PAGE);
});

it('takes off what is dropped on it', () => {
    const { x, y } = bag.toStage(200, 200);
    const worn = { type: 2, id: SABRE, lid: Long.from(9), count: 1, index: 1 };
    DragManager.instance.on(bag, worn, 7, '');
    screen.press(20, 20);
    screen.move(200, 200);
    screen.release(x, y);
    expect(sent).toEqual([[13003, 1, gd.player.uid.toNumber(), 1]]);
});

it.each([6, 33])('puts what lay at hand (%i) into the cell under the pointer', from => {
    gd.privilege.bag = true;
    bag.radioChangeHandler(1);
    screen.frame();
    const { x, y } = bag.itemContainer.getCell(5)?.toStage(30, 30) ?? { x: 0, y: 0 };
    DragManager.instance.on(bag, { type: 2, id: POTION, lid: Long.from(9), count: 1, index: 10001 }, from, '');
    screen.press(20, 20);
    screen.move(200, 200);
    screen.release(x, y);
    expect(sent).toEqual([[10033, 9, PAGE + 5]]);
});

it.each([
    { keys: 3, privilege: false, used: 3 },
    { keys: 50, privilege: false, used: 4 },
    { keys: 50, privilege: true, used: 12 },
])('offers $used of $keys keys for locked cells that a page shows', ({ keys, privilege, used }) => {
    gd.privilege.bag = privilege;
    receiveBag(thing(3, 20008067, 0, { count: keys }), 44);
    tapCell(47);
    expect(asked).toEqual([`是否使用${used}把乾坤钥匙，开启${used}个背包格子？`]);
});

it.each([
    { things: 9, offers: true },
    { things: 10, offers: false },
])('offers one more thing for trade beside gold and $things others: $offers', ({ things, offers }) => {
    const gold = sampleItems(1, () => ({ itemId: 1, count: 500 }));
    const { uid } = gd.player;
    gd.bag.tradeItem = { [uid.toString()]: { uid, itemList: [...gold, ...sampleItems(things)] } };
    receiveBag(thing(7, SABRE, 0));
    screen.frame();
    bag.handlerItem(shown()[0] as BagEquipGridData, 4);
    expect([sent.length, errors]).toEqual(offers ? [1, []] : [0, ['最多放入10件物品']]);
});
