import { expect, it } from 'vitest';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import type { List } from '#kit/lists/List';
import { BagModel } from '#net/messages/groups/BagModel';
import { Long } from '#net/messages/Long';
import { playGame } from '../../tests/harness/game';
import type { CountPop } from './counts/CountPop';
import type { RecyclePop } from './recycling/RecyclePop';
import type { StoragePop } from './warehouse/StoragePop';
import type { BagPop } from './window/BagPop';

const [POTION, SABRE, GLAIVE] = [2001, 101110, 101120];
/** Another career's. */
const STAFF = 101210;
/** A privilege. */
const RECYCLES_BY_ITSELF = 2;
const game = await playGame();

function tapTwice(cells: List, index: number): void {
    const { x, y } = cells.getCell(index)?.toStage(30, 30) ?? { x: 0, y: 0 };
    game.screen.tap(x, y);
    game.play(100);
    game.screen.tap(x, y);
    game.play(500);
}

it('carries things into the warehouse and back', () => {
    const HORSES = 24;
    uim.show(UIType.StoragePop);
    game.play(500);
    const [bag, storage] = [uim.getUI(UIType.BagPop) as BagPop, uim.getUI(UIType.StoragePop) as StoragePop];
    const places = (): unknown[] => [
        gd.bag.getCount(HORSES),
        gd.bag.storageList.map(({ itemId, count }) => [itemId, count]),
    ];
    expect(places()).toEqual([10, []]);
    tapTwice(bag.itemContainer, 3);
    expect(places()).toEqual([0, [[HORSES, 10]]]);
    tapTwice(storage.itemContainer, 0);
    expect(places()).toEqual([10, []]);
});

it('lays part of a stack down', () => {
    const potions = (): number[] => gd.bag.itemList.flatMap(({ itemId, count }) => (itemId === POTION ? [count] : []));
    const stack = gd.bag.itemList.find(({ itemId }) => itemId === POTION);
    if (stack) gd.bag.sendReqGiveUpItem(POTION, stack.lid, stack.count);
    const dialog = uim.getUI(UIType.BagCountAlert) as CountPop;
    dialog.txt_num.write('4');
    game.play(300);
    const { x, y } = dialog.btn_sure.toStage(80, 20);
    game.screen.tap(x, y);
    game.play(500);
    expect(potions()).toEqual([6]);
});

it('recycles an old weapon of the own career, and tells what it brings', () => {
    const { server, role } = game;
    for (const itemId of [GLAIVE, SABRE]) role.bag.give(itemId, 1, true);
    const { lid = 0 } = role.bag.things.find(({ itemId }) => itemId === GLAIVE) ?? {};
    role.role.level = 50;
    server.wardrobe.wear(role, lid, 1);
    game.until(() => gd.player.equipInfo[1] !== undefined && gd.bag.getCount(SABRE) === 1);
    const recycling = uim.show(UIType.RecyclePop) as RecyclePop;
    game.play(300);
    const tick = recycling.itemList.getCell(0)?.toStage(20, 20) ?? { x: 0, y: 0 };
    game.screen.tap(tick.x, tick.y);
    game.play(500);
    const { x, y } = recycling.btn_oneKey.toStage(70, 20);
    game.screen.tap(x, y);
    game.play(500);
    expect([gd.bag.getCount(SABRE), uim.getUI(UIType.RecoveryRewardDialog) !== undefined]).toEqual([0, true]);
});

it('recycles loot by itself when the bag is nearly full, but keeps what the player fetches', () => {
    const { server, role } = game;
    const staffs = (): number => gd.bag.getCount(STAFF);
    role.role.bagCells -= role.bag.free - 4;
    role.session.send(10002, role.bag.all());
    role.session.send(10064, { type: RECYCLES_BY_ITSELF, isOpen: 1, endTime: 0, params: [] });
    role.session.send(10037, { equipLevelIds: [-1, STAFF] });
    role.warehouse.add({ itemId: STAFF, count: 1, bound: true });
    const fetched = Long.createLongFromNumber(role.warehouse.things[0]?.lid ?? 0);
    BagModel.ins().send25(fetched, 1);
    game.play(1000);
    const [monster] = server.data.maps.flatMap(({ monsters }) => monsters);
    const spot = { x: role.x, y: role.y, breed: monster?.breed };
    server.world.drops.drop(server.world.fieldOf(role), spot, { itemId: STAFF, count: 1, ownerId: role.lid });
    game.until(() => staffs() === 2);
    game.until(() => staffs() === 1);
    expect(gd.bag.getLidArrFromItemId(STAFF)).toEqual([fetched]);
});
