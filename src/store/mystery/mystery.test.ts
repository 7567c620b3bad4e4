import { beforeEach, expect, it } from 'vitest';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import { Vars } from '#core/Vars';
import { receive } from '#main/gallery';
import { watchScene } from '../../../tests/harness/scene';
import type { TreasureMapStoreBuyItemAlert } from './TreasureMapStoreBuyItemAlert';
import type { TreasureMapStoreItemRender } from './TreasureMapStoreItemRender';
import type { TreasureMapStorePanel } from './TreasureMapStorePanel';
import type { TreasureMapStorePop } from './TreasureMapStorePop';

const scene = await watchScene('Mystery');
beforeEach(() => scene.show('store'));

/** For money; for talismans, of which there are 25; for ingots, and bought already. */
const [MONEY, TALISMANS, BOUGHT] = [1, 2, 4];
const cellAt = (at: number): TreasureMapStoreItemRender => {
    const page = (uim.getUI(UIType.TreasureMapStorePop) as TreasureMapStorePop).page as TreasureMapStorePanel;
    return page.list_item.getCell(at) as TreasureMapStoreItemRender;
};

it('shows what a bargain costs, and whether it is left', () => {
    const shown = (at: number): string[] => {
        const { txt_price, txt_price1, txt_limit } = cellAt(at);
        return [txt_price.text, txt_price1.text, txt_limit.text, txt_price.style];
    };
    expect([MONEY, TALISMANS, BOUGHT].map(shown)).toEqual([
        ['￥6', '￥18', '限购 : 1/1', '4007'],
        ['30', '50', '限购 : 1/1', '4012'],
        ['40', '60', '限购 : 0/1', '4013'],
    ]);
});

it('pays with money at once, and only while it is left', () => {
    Vars.payType = 2;
    expect(scene.tap(cellAt(MONEY))).toEqual([[[44009, 201]], []]);
    receive(106007, { randomCfgId: [3, 12], buyItem: [12] });
    scene.frame();
    expect(scene.tap(cellAt(MONEY))).toEqual([[], ['购买次数不足！']]);
});

it('asks before it takes money of the game', () => {
    expect(scene.tap(cellAt(TALISMANS))).toEqual([[], []]);
    const dialog = () => uim.getUI(UIType.TreasureMapStoreBuyItemAlert) as TreasureMapStoreBuyItemAlert;
    const { buyNum, totalPrice, buyBtn } = dialog();
    expect([buyNum.text, totalPrice.text, totalPrice.style]).toEqual(['1', '30', '4012']);
    expect(scene.tap(buyBtn)).toEqual([[[106005, 6]], []]);
    uim.show(
        UIType.TreasureMapStoreBuyItemAlert,
        new UIData({ storeId: 6, initNum: 1, limitNum: 1, isActivity: true }),
    );
    expect(scene.tap(dialog().buyBtn)).toEqual([[], ['灵符不足']]);
});

it('asks for new bargains when a day begins', () => {
    scene.sent.length = 0;
    gd.serv.sendNotif(Notif.serverDayChanged);
    expect(scene.sent).toEqual([[106006]]);
});
