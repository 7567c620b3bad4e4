import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import { windowScene } from '#main/gallery';

const result = (success: boolean) => (): void => {
    const [cart] = Object.values(cm.biaoche);
    uim.show(UIType.YaBiaoResult, new UIData({ success, type: 1, cfgId: cart?.id ?? 0 }));
};

export default windowScene('Escort', {
    carts: () => {
        gd.player.level = 20;
        Object.assign(gd.yabiao, { emsId: 0, emsNum: 1, emsMaxNum: 3 });
        uim.show(UIType.YaBiao);
    },
    arrived: result(true),
    lost: result(false),
});
