import { content } from '../../../content/feature';
import { ITEM } from '../../../content/tables/items/ids';

/** The use of things that pay for a part of a purchase: "least price#worth". */
const PAYS = 53;
const TOKEN_STORE = 880;
const [SMALL, LARGE] = [3411, 3412];

const voucher = (least: number, worth: number, quality: 'green' | 'purple') => ({
    name: `满${least}减${worth}灵符券`,
    quality,
    icon: 404,
    typeText: '代金券',
    stack: 99,
    kind: 3,
    useType: PAYS,
    useParameter: `${least}#${worth}`,
    description: `以灵符购物满${least}时，可抵扣${worth}灵符。`,
});

/** Vouchers that take something off a price in talismans; tokens buy them. */
export default content(() => ({
    things: { [SMALL]: voucher(100, 15, 'green'), [LARGE]: voucher(300, 60, 'purple') },
    tables: {
        store: {
            187: {
                id: 187,
                sellId: TOKEN_STORE,
                index: 7,
                itemId: `${SMALL}#1`,
                showText: '满100减15',
                moneyType: ITEM.token,
                price: '1',
                singleLimit: '1#3',
            },
            188: {
                id: 188,
                sellId: TOKEN_STORE,
                index: 8,
                itemId: `${LARGE}#1`,
                showText: '满300减60',
                moneyType: ITEM.token,
                price: '4',
                singleLimit: '1#1',
            },
        },
    },
}));
