/*
 * Two preview states for the windows of the treasure heaven, both built on the first row of its
 * table. The open state sets the map's start 60 seconds back, so the countdown is already under
 * way.
 */
import { cm } from '#core/cm';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import { windowScene } from '#main/gallery';

export default windowScene('IngotHeaven', {
    ticket: () => {
        uim.show(UIType.YuanBaoTianTang1, new UIData(Object.values(cm.heaven)[0]?.useItem));
    },
    open: () => {
        const [row] = Object.values(cm.heaven);
        Object.assign(gd.activity, { cid: row?.id ?? 0, mapCreateTime: Math.floor(DateUtil.serverNow() / 1000) - 60 });
        uim.show(UIType.YuanBaoTianTangEnter);
    },
});
