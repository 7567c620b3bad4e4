import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import { receive, windowScene } from '#main/gallery';
import { becomeSmith } from '../../../tests/harness/smith';
import { TreasureMapStoreRadio } from './TreasureMapStorePop';

const TOKEN = 3022812;

function open(): void {
    becomeSmith({ 2: 25, 20: 150 });
    gd.bag.itemCount[TOKEN] = 4;
    uim.show(UIType.TreasureMapStorePop, new UIData(null, TreasureMapStoreRadio.shenmi1));
    receive(106007, { randomCfgId: [3, 12, 6, 10, 1, 7], buyItem: [1] });
}

export default windowScene('Mystery', {
    store: open,
    'how many': () => {
        open();
        uim.show(UIType.TreasureMapStoreBuyItemAlert, new UIData({ storeId: 7, initNum: 1, limitNum: 1 }));
    },
});
