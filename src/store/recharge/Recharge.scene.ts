import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { js_gameVars } from '#core/settings';
import { UIData } from '#core/UIData';
import { Vars } from '#core/Vars';
import type { SceneState } from '#kit/gallery/scene';
import { inWindow, receive, windowScene } from '#main/gallery';
import { becomeSmith } from '../../../tests/harness/smith';
import { StoreRadio } from '../window/StorePop';
import { RechargePop2 } from './RechargePop2';

const open =
    (bought: number[]): SceneState =>
    () => {
        becomeSmith({ 2: 60 });
        Object.assign(Vars, { platform: 1 });
        js_gameVars.API_HTAPI = '';
        receive(39002, bought);
        uim.show(UIType.StorePop, new UIData(null, StoreRadio.cz));
    };

export default windowScene('Recharge', {
    'first time': open([]),
    'some bought': open([1, 3, 4]),
    rebate: () => {
        gd.recharge.rechargeBackInfo = { status: 0, pay_amount: 17, draw_count: 1, pay_receive: 0 };
        uim.show(UIType.RechargeBackMoney);
    },
    coins: place => {
        becomeSmith({});
        gd.bag.itemCount[62] = 128;
        gd.recharge.rechargeIds = [];
        return inWindow(() => new RechargePop2())(place);
    },
});
