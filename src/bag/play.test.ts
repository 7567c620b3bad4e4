import { expect, it } from 'vitest';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import type { List } from '#kit/lists/List';
import { playGame } from '../../tests/harness/game';
import type { CountPop } from './counts/CountPop';
import type { StoragePop } from './warehouse/StoragePop';
import type { BagPop } from './window/BagPop';

const POTION = 2001;
const game = await playGame();

function tapTwice(cells: List, index: number): void {
    const { x, y } = cells.getCell(index)?.toStage(30, 30) ?? { x: 0, y: 0 };
    game.screen.tap(x, y);
    game.play(100);
    game.screen.tap(x, y);
    game.play(500);
}

it('carries things into the warehouse and back', () => {
    uim.show(UIType.StoragePop);
    game.play(500);
    const [bag, storage] = [uim.getUI(UIType.BagPop) as BagPop, uim.getUI(UIType.StoragePop) as StoragePop];
    const places = (): unknown[] => [
        gd.bag.getCount(POTION),
        gd.bag.storageList.map(({ itemId, count }) => [itemId, count]),
    ];
    expect(places()).toEqual([10, []]);
    tapTwice(bag.itemContainer, 0);
    expect(places()).toEqual([0, [[POTION, 10]]]);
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
