import { cm } from '#core/cm';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { row } from '#core/tables/Row';
import { receive, windowScene } from '#main/gallery';
import { receiveBag, sampleItems } from '../testItems';

const open = (items: number, maxGridCount: number): void => {
    receiveBag(sampleItems(30));
    uim.show(UIType.StoragePop);
    receive(10022, { maxGridCount, itemList: sampleItems(items, at => ({ gridIndex: 2 * at })) });
};

export default windowScene('StoragePop', {
    'beside the bag': () => open(20, 60),
    locked: () => open(6, 12),
    'two warehouses': () => {
        cm.global[43386] = { ...row('global'), value: '0' };
        open(24, 480);
    },
});
