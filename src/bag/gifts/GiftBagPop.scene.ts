import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { ITEM } from '#core/tables/item';
import { UIData } from '#core/UIData';
import { windowScene } from '#main/gallery';
import { receiveBag, sampleItems } from '../testItems';

const [GIFT, PAID] = [3031, 3032];

function open(itemId: number, count: number, rewards?: string): void {
    Object.assign(gd.player, { career: 1, sex: 1, level: 10 });
    receiveBag(sampleItems(1, () => ({ itemId, count })));
    const row = cm.item[itemId];
    uim.show(UIType.GiftBagPop, new UIData(row && { ...row, ...(rewards && { [ITEM.useParameter]: rewards }) }));
}

const MANY = [2001, 2002, 2003, 404, 407, 24, 1001, 1002, 1003, 1101, 3003].map(id => `${id}#${id % 7}`).join(';');

export default windowScene('GiftBagPop', {
    'one bag': () => open(GIFT, 1),
    'many bags': () => open(GIFT, 5),
    'for a price': () => open(PAID, 2),
    'eleven rewards': () => open(GIFT, 5, MANY),
});
