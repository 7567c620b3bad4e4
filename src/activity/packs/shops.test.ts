import { describe, expect, it } from 'vitest';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { receive } from '#main/gallery';
import type { StoreBuyItemAlert } from '#ui/purchases/StoreBuyItemAlert';
import { watchScene } from '../../../tests/harness/scene';
import { shownPage } from '../testPage';
import type { GiftPackCell } from './gifts/GiftPackCell';
import type { GiftPackPage } from './gifts/GiftPackPage';
import type { ActivityGouWuChe } from './shops/ActivityGouWuChe';
import type { ActivityGouWuCheRender } from './shops/ActivityGouWuCheRender';
import type { ActivityLinYuShop } from './shops/ActivityLinYuShop';
import type { ShopCell } from './shops/ShopCell';

const scene = await watchScene('Shops');

describe('packs', () => {
    it('get cheaper with each one that is sold out, down to nothing', async () => {
        await scene.show('packs');
        const page = shownPage<GiftPackPage>();
        const labels = (): string[] =>
            [0, 1, 4].map(at => {
                const { txt_name, btn_buy } = page.list_item.getCell(at) as GiftPackCell;
                return txt_name.text + (btn_buy.visible ? btn_buy.label : '');
            });
        expect(labels()).toEqual(['补给礼包25灵符', '武学礼包70灵符', '寻宝礼包']);
        const cheap = cm.store[171];
        if (cheap) cm.store[171] = { ...cheap, discount: 30 };
        page.updateInfo();
        scene.frame();
        expect(labels()[0]).toBe('补给礼包免费领取');
        expect(scene.tap((page.list_item.getCell(0) as GiftPackCell).btn_buy)[0]).toEqual([[16001, 171, 1, 0]]);
        if (cheap) cm.store[171] = cheap;
    });
});

describe('a store of an activity', () => {
    it('asks how many, and says what is left', async () => {
        await scene.show('tokens');
        const { list } = shownPage<ActivityLinYuShop>();
        const cell = list.getCell(0) as ShopCell;
        expect(cell.txt_limit.text).toBe('每日限购:2/3');
        scene.tap(cell.txt_name);
        const dialog = uim.getUI(UIType.StoreBuyItemAlert) as StoreBuyItemAlert;
        expect(dialog.opd.data).toEqual({ storeId: 181, initNum: 1, limitNum: 3, isActivity: true });
    });
});

describe('the cart', () => {
    const cellAt = (at: number) => shownPage<ActivityGouWuChe>().list_item.getCell(at) as ActivityGouWuCheRender;

    it('adds up prices that are rounded down one by one', async () => {
        await scene.show('cart');
        const { label_discount, label_price, label_now, btn_buy } = shownPage<ActivityGouWuChe>();
        expect([label_discount.text, label_price.text, label_now.text]).toEqual([
            '当前折扣：8折',
            '原价：38',
            '现价：29',
        ]);
        expect(scene.tap(btn_buy)[0]).toEqual([[16018, 0]]);
        expect(scene.tap(cellAt(1).btn_add)[0]).toEqual([[16016, 0, 192]]);
        expect(scene.tap(cellAt(0).btn_remove)[0]).toEqual([[16017, 0, 191]]);
        receive(16015, { actId: 0, storeIds: [], buyCount: 1 });
        scene.frame();
        expect([label_now.text, btn_buy.enabled]).toEqual(['现价：', false]);
    });

    it.each([['full cart'], ['cart used up']])('takes nothing more: %s', async state => {
        await scene.show(state);
        expect(scene.tap(cellAt(2).btn_add)[0]).toEqual([]);
        expect(gd.store.isGouWuCheEnd()).toBe(state === 'cart used up');
    });
});
