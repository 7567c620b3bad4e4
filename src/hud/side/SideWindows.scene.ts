import { cm } from '#core/cm';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { row } from '#core/tables/Row';
import { UIData } from '#core/UIData';
import { windowScene } from '#main/gallery';

const ITEMS = [102131, 2001, 2002, 407, 104131, 105131, 106131, 107131, 108131, 2003, 2004, 2005];

export default windowScene('SideWindows', {
    'rewards of the treasure hunt': place => {
        const reward = (showId: number, itemId: number, showGroup: number) =>
            row('treasuryReward', { showId, itemId: `${itemId}#${showId}`, showGroup, chance: 20 * showGroup });
        const rows = [
            ...ITEMS.map((id, at) => reward(at + 1, id, 1)),
            ...ITEMS.slice(1, 5).map((id, at) => reward(at, id, 2)),
        ];
        cm.treasuryReward[7] = Object.fromEntries(rows.entries());
        gd.xunbao.xunbaoWaAct = row('activitys', { id: 7 });
        place.onDispose(() => {
            delete cm.treasuryReward[7];
        });
        uim.show(UIType.H5HuangLingMiJingAlert);
    },
    'a turn that ends': () => void uim.show(UIType.FireMonkeyNotice, new UIData(DateUtil.serverNow() / 1000 + 90)),
    'a function that opens soon': () =>
        void uim.show(UIType.FuncOpenCtrl, new UIData(row('funcopen', { link: 'bg_hk_1' }))),
});
