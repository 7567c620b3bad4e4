import { expect, it } from 'vitest';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import type { UIBase } from '#ui/UIBase';
import { playGame } from '../../tests/harness/game';
import type { ActivityPop } from './framework/ActivityPop';
import type { ActivityTianShiTouZi } from './funds/ActivityTianShiTouZi';
import type { ActivityTianShiTouZiRender } from './funds/ActivityTianShiTouZiRender';
import type { OpeningPackCell } from './packs/gifts/OpeningPackCell';
import type { OpeningPackPage } from './packs/gifts/OpeningPackPage';

const [BARGAINS, PACKS, FUNDS, FUND, PRODUCT] = [83, 1222, 52, 52001, 300];
const TALISMANS = 2;

const game = await playGame();
const open = <P extends UIBase>(group: number, activity: number): P => {
    uim.show(UIType.ActivityPop, new UIData(undefined, group, activity));
    game.play(500);
    return (uim.getUI(UIType.ActivityPop) as ActivityPop).basePop as P;
};
const { tapOn: tap } = game;

it('sells packs, of which each makes the others cheaper', () => {
    const { bag } = game.role;
    bag.give(TALISMANS, 1000, false);
    game.server.bagChanged(game.role, 0);
    const page = open<OpeningPackPage>(BARGAINS, PACKS);
    const cellAt = (at: number) => page.list_item.getCell(at) as OpeningPackCell;
    const before = bag.total(TALISMANS);
    expect(cellAt(1).btn_buy.label).toBe('120灵符');
    tap(cellAt(0).btn_buy);
    expect([before - bag.total(TALISMANS), cellAt(0).txt_name.text, cellAt(0).btn_buy.label]).toEqual([
        50,
        '校尉礼包',
        '108灵符',
    ]);
    tap(cellAt(0).btn_buy);
    expect(before - bag.total(TALISMANS)).toBe(50 + 108);
    uim.hide(UIType.ActivityPop);
});

it('pays the first day of a fund as soon as it is bought', () => {
    const page = open<ActivityTianShiTouZi>(FUNDS, FUND);
    const first = () => page.list.getCell(0) as ActivityTianShiTouZiRender;
    expect(first().btn.label).toBe('投  资');
    game.server.payments.order(game.role, PRODUCT); // the operator's page asks for it
    const [order = ''] = Object.keys(Reflect.get(game.server.payments, 'orders'));
    game.server.payments.paid(order);
    game.play(500);
    const before = game.role.bag.total(TALISMANS);
    expect(first().btn.label).toBe('领  取');
    tap(first().btn);
    expect([first().img_ylq.visible, game.role.bag.total(TALISMANS) - before]).toEqual([true, 50]);
});
