import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { row } from '#core/tables/Row';
import { UIData } from '#core/UIData';
import { windowScene } from '#main/gallery';

export default windowScene('RechargeAlert', {
    vouchers: () => {
        Object.assign(gd.bag, { getCount: () => 500 });
        uim.show(UIType.RechargeAlert, new UIData({ rcfg: row('recharge', { id: 3, rmb: 300 }), type: 1 }));
    },
});
