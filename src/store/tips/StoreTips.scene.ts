import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import { List } from '#kit/lists/List';
import { rows } from '#kit/lists/layouts';
import { windowScene } from '#main/gallery';
import { becomeSmith } from '../../../tests/harness/smith';
import { CommonSmallRender } from '../pops/CommonSmallRender';
import { StoreFastBuyRender } from './StoreFastBuyRender';

const purse = { 1: 12_000, 2: 60, 20: 150 };
const PLACE = { horizontalCenter: 0, verticalCenter: 0 };

export default windowScene('StoreTips', {
    'a few rows': () => {
        becomeSmith(purse);
        uim.show(UIType.storeBuyTipView, new UIData(null, [101, 131, 106, 109]));
    },
    'no potion left': () => {
        becomeSmith({ 499: 800 });
        gd.store.offerMore(2001);
    },
    'quick cells': place => {
        const list = Object.assign(new List(), PLACE, { itemRenderer: StoreFastBuyRender, layout: rows({ gap: 6 }) });
        list.items = [{ ...cm.store[101], autoUse: 1, showText: '立即前往挖宝' }, cm.store[132], cm.store[107]];
        place.addChild(list);
    },
    names: place => {
        const list = Object.assign(new List(), PLACE, { itemRenderer: CommonSmallRender, layout: rows({ gap: 4 }) });
        list.items = ['命格', '魂器', '天罡地煞星君之印'].map(name => ({ name }));
        list.selectedIndex = 1;
        place.addChild(list);
    },
});
