import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { row } from '#core/tables/Row';
import { UIData } from '#core/UIData';
import { List } from '#kit/lists/List';
import { windowScene } from '#main/gallery';
import { fill } from '../main/Hud.scene';
import { CaiJiProgressCtrl } from './CaiJiProgressCtrl';
import { LuoyanchanIcon } from './LuoyanchanIcon';
import { MoneyStrip } from './MoneyStrip';
import { SetSelectItem } from './SetSelectItem';

export default windowScene('Widgets', {
    gathering: place => {
        fill(place);
        const ring = place.addChild(Object.assign(new CaiJiProgressCtrl(), { x: 600, y: 300 }));
        ring.show();
        ring.showProgress({ totalTime: 8, limitTime: 5, typeStr: '挖宝中' });
        place.onDispose(() => ring.dispose());
    },
    'seizing a flag': () => void uim.show(UIType.DuoQiProgressCtrl),
    'next activity': () => {
        const activity = row('dailyActivityTime', { name: '沙城争霸', startTime: 0, overTime: 1439, link: '1#501' });
        uim.show(UIType.ActivityAdvanceCtrl, new UIData(activity));
    },
    'an offer that ends soon': place => {
        const offer = place.addChild(Object.assign(new LuoyanchanIcon(), { x: 600, y: 300 }));
        offer.showLuoyanchan(3725);
    },
    money: place => {
        fill(place);
        const strip = place.addChild(new MoneyStrip());
        strip.show();
        strip.onResize(1280);
        place.onDispose(() => strip.dispose());
    },
    settings: place => {
        gd.player.settingDic = { 1: { id: 1, state: true, state1: false, value: 0, value2: 0 } };
        const list = new List<{ id: number; str: string }>();
        list.itemRenderer = SetSelectItem;
        list.items = [
            { id: 1, str: '自动拾取装备' },
            { id: 2, str: '屏蔽其他玩家' },
        ];
        place.addChild(Object.assign(list, { x: 500, y: 250 }));
    },
    figures: place => {
        fill(place);
        uim.show(UIType.AttrInfoUI);
    },
    'figures in a star challenge': place => {
        fill(place, 160111);
        cm.global[43288] = { value: '12' };
        uim.show(UIType.AttrInfoUI);
        place.onDispose(() => {
            cm.global[43288] = { value: '0' };
        });
    },
});
