import { beforeEach, expect, it } from 'vitest';
import { cm } from '#core/cm';
import { quickGetItem } from '#core/costs/quickGetItem';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { ITEM } from '#core/tables/item';
import { type Row, row } from '#core/tables/Row';
import { UIData } from '#core/UIData';
import type { Group } from '#kit/Group';
import { loadScene } from '#kit/gallery/scenes';
import { showScene } from '#kit/gallery/showScene';
import { receive } from '#main/gallery';
import { decodeRequest, isRequest } from '#net/messages/catalogue';
import { wire } from '#net/messages/wire';
import { openScreen } from '../../../tests/harness/screen';
import type { ZWayGetDialog } from './ZWayGetDialog';
import type { ZWayGetDialog2 } from './ZWayGetDialog2';
import type { ZWayGetOfBuyItemRender } from './ZWayGetOfBuyItemRender';
import type { ZWayGetOfWayItemRender } from './ZWayGetOfWayItemRender';

const screen = await openScreen();
const scene = await loadScene('ZWayGetDialog');
const [PELT, POTION, LARGE_POTION] = [1002, 2001, 2003];
/** Row of the store that sells small potions for 20. */
const OFFER = 1;
let place: Group | null = null;
const sent: unknown[][] = [];

beforeEach(async () => {
    place?.dispose();
    place = await showScene(scene, 'nowhere');
    uim.hideAllUI();
    sent.length = 0;
    wire.send = (id, bytes) => void (isRequest(id) && sent.push([id, ...(decodeRequest(id, bytes) as unknown[])]));
});

function open(itemId: number, level: number): ZWayGetDialog {
    gd.player.level = level;
    const view = uim.show(UIType.ZWayGetDialog, new UIData(null, itemId)) as ZWayGetDialog;
    screen.frame();
    return view;
}

const tap = (control: { toStage(x: number, y: number): { x: number; y: number } }): void => {
    const { x, y } = control.toStage(20, 20);
    screen.tap(x, y);
};

it('lists the stores that are open to the player', () => {
    cm.wayGeter[PELT] = row('wayGeter', { storeId: '1#2', condition: '1#9' });
    const offers = (): number[] => open(PELT, 5).list_buy.items.source.map(item => Reflect.get(item as object, 'id'));
    expect(offers()).toEqual([OFFER]);
    cm.wayGeter[PELT] = row('wayGeter', { storeId: '1#2' });
    expect([offers(), open(PELT, 5).grp_buyInfo.visible]).toEqual([[], false]);
});

it('turns to whatever else the player lacks, and closes when he asks for the same again', () => {
    const shown = [PELT, POTION, POTION].map(itemId => {
        quickGetItem(itemId);
        return uim.getUI(UIType.ZWayGetDialog)?.opd.args[0];
    });
    expect(shown).toEqual([PELT, POTION, undefined]);
});

it('buys as many as are typed, if the player can pay for them, and asks once for the limit', () => {
    let money = 100;
    Object.assign(gd.bag, { getCount: () => money });
    const cell = open(POTION, 5).list_buy.getCell(0) as ZWayGetOfBuyItemRender;
    gd.store.sendNotif(Notif.storePurchased, OFFER);
    screen.frame();
    cell.input_buy.write('6');
    gd.store.sendNotif(Notif.storePurchased, OFFER); // what is typed stays
    screen.frame();
    tap(cell.btn_buy);
    money = 120;
    gd.bag.sendNotif(Notif.bagChanged);
    screen.frame();
    expect((uim.getUI(UIType.ZWayGetDialog) as ZWayGetDialog).txt_own.text).toBe('已拥有：120');
    tap(cell.btn_buy);
    expect(sent).toEqual([
        [16005, OFFER],
        [16001, OFFER, 6, 0],
    ]);
});

it('offers no more than the player may still buy, and tells when that is nothing', () => {
    cm.store[OFFER] = { ...(cm.store[OFFER] as Row<'store'>), singleLimit: '1#5' };
    Object.assign(gd.bag, { getCount: () => 999 });
    const cell = open(POTION, 5).list_buy.getCell(0) as ZWayGetOfBuyItemRender;
    cell.input_buy.write('9');
    expect(cell.buyNum).toBe(5);
    receive(16006, { storeId: OFFER, maxCount: 3, dayCount: 3 });
    expect(cell.buyNum).toBe(2);
    receive(16006, { storeId: OFFER, maxCount: 5, dayCount: 5 });
    tap(cell.btn_buy);
    expect(sent).toEqual([[16005, OFFER]]);
});

it('stays on the screen whatever the tables say of an item', () => {
    const item = { ...(cm.item[POTION] as Row<'item'>), [ITEM.description]: '桃园结义'.repeat(40) };
    cm.item = { ...cm.item, [POTION]: item };
    cm.wayGeter[item[ITEM.ways]] = row('wayGeter', { storeId: '1#2#3', condition: '##', iconLink: '1#2#3#4#1#2' });
    expect(open(POTION, 1).height).toBeLessThanOrEqual(720);
});

it('takes a way only when its condition holds, and then out of all windows', () => {
    uim.show(UIType.SystemSetPop); // where the potion lacked
    const way = (level: number) => open(LARGE_POTION, level).list_way.getCell(0) as ZWayGetOfWayItemRender;
    tap(way(1).grp_m);
    expect([uim.getUI(UIType.ZWayGetDialog) !== undefined, sent.at(-1)?.[0]]).toEqual([true, 16005]);
    uim.hide(UIType.ZWayGetDialog);
    tap(way(8).grp_m);
    expect(sent.at(-1)).toEqual([72001, 1]);
    expect([UIType.ZWayGetDialog, UIType.SystemSetPop].filter(uiType => uim.getUI(uiType))).toEqual([]);
});

it('sells the flights that have a price, at the price of each', () => {
    cm.cxh = { 9: row('cxh', { cost: '2#90' }), 10: row('cxh', { cost: '2#100' }) };
    receive(220004, { count: 0, buyCount: 9 });
    const view = uim.show(UIType.ZWayGetDialog2, new UIData(2)) as ZWayGetDialog2;
    tap(view.btn_buy);
    expect([view.buyNum, sent]).toEqual([1, [[220007, 1]]]);
});
