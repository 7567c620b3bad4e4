import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { type Row, row } from '#core/tables/Row';
import { UIData } from '#core/UIData';
import { windowScene } from '#main/gallery';
import type { StoreByItemInfo } from './StoreBuyItemAlert';

const OFFER = 9;

/** `bought`: how many today. */
function open(more: Partial<Row<'store'>>, info: Partial<StoreByItemInfo> = {}, bought = 0, money = 1000): void {
    Object.assign(gd.bag, { getCount: () => money });
    Object.assign(gd.store.storeInfoDic, { [OFFER]: { storeId: OFFER, dayBuyNum: bought } });
    cm.store[OFFER] = row('store', { id: OFFER, itemId: '2003#1', moneyType: 499, price: '180', ...more });
    uim.show(UIType.StoreBuyItemAlert, new UIData({ storeId: OFFER, initNum: 1, ...info }));
}

export default windowScene('StoreBuyItemAlert', {
    'any number': () => open({}, { initNum: 5 }),
    'three left today': () => open({ singleLimit: '1#5' }, {}, 2),
    'sold out': () => open({ singleLimit: '1#5' }, {}, 5),
    'dearer each time': () => open({ singleLimit: '5#3#100#150#200' }, {}, 1),
    'too dear': () => open({ itemId: '3003#1' }, { initNum: 10 }),
});
