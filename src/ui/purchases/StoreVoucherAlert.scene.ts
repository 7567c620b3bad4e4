import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { row } from '#core/tables/Row';
import { windowScene } from '#main/gallery';
import { becomeSmith } from '../../../tests/harness/smith';

const [TALISMANS, SMALL, LARGE] = [2, 3411, 3412];
const OFFER = 9;

export default windowScene('StoreVoucherAlert', {
    'two vouchers': () => {
        becomeSmith({ [TALISMANS]: 500, [SMALL]: 3, [LARGE]: 1 });
        const offer = row('store', { id: OFFER, itemId: '2003#1', moneyType: TALISMANS, price: '40' });
        cm.store[OFFER] = offer;
        gd.store.commonBuy(offer, 8);
    },
});
