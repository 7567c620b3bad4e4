import { StoreConst } from '#core/contracts/StoreContract';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import type { SceneState } from '#kit/gallery/scene';
import { receive, windowScene } from '#main/gallery';
import { becomeSmith } from '../../../tests/harness/smith';
import { list } from '../window/StorePop.scene';

const opened =
    (window: number, tab = 0): SceneState =>
    () => {
        gd.serv.openDay = 1;
        becomeSmith({ 2: 300, 20: 80, 45: 60, 3531: 4, 3533: 1 });
        receive(
            4065,
            [41901, 41902, 41903, 41904].map((recycleCfgId, at) => ({
                recycleCfgId,
                times: 0,
                status: 0,
                playNames: ['关云长', '马云禄', '典韦'].slice(at),
            })),
        );
        receive(4192, {
            activityID: 455,
            rewards: [
                { cfgId: 45501, state: 2 },
                { cfgId: 45503, state: 1 },
            ],
        });
        uim.show(window, new UIData(undefined, tab));
        receive(10053, { recharge: 4, yuanBao: 60 });
    };

export default windowScene('Sponsors', {
    'hand in': opened(UIType.ZanZhuPop),
    'first drops': opened(UIType.ZanZhuPop, 1),
    store: place => {
        opened(UIType.ZanZhuPop, 2)(place);
        list(StoreConst.Store_zanzhu);
    },
    'own drops': opened(UIType.ZanZhuGeRenShouBao),
    exchanges: opened(UIType.ZanZhuDuiHuanPop),
    exchange: opened(UIType.ZanZhuDuiHuanMinPop),
});
