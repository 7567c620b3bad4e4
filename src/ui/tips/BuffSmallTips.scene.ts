/*
 * Scenes that open the buff tip in its different forms: with uses left, with a countdown, without
 * end near the corner of the stage, and as a mere text.
 */
import { cm } from '#core/cm';
import { DateUtil } from '#core/DateUtil';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { row } from '#core/tables/Row';
import { UIData } from '#core/UIData';
import { windowScene } from '#main/gallery';

const SHIELD = 1007;
const COURAGE = 2001;

function open(info: object, pox = 600, poy = 300): void {
    // These rows replace whatever the table holds under the two ids, so the texts don't depend on
    // loaded data.
    cm.buff[SHIELD] = row('buff', { buffName: '护体神盾', txt: '抵挡来自敌人的致命一击。' });
    cm.buff[COURAGE] = row('buff', { buffName: '士气高涨', txt: '攻击提升10%，生命恢复速度提升20%。' });
    uim.show(UIType.BuffSmallTips, new UIData({ info, pox, poy }));
}

export default windowScene('BuffSmallTips', {
    uses: () => open({ buffId: SHIELD, param: 3 }),
    // 3725 seconds from now, so the countdown starts near 01:02:05.
    time: () => open({ buffId: COURAGE, endTime: Math.floor(DateUtil.serverNow() / 1000) + 3725 }),
    'without end, at the edge': () => open({ buffId: COURAGE, endTime: -1 }, 1270, 715),
    'only a text': () => open({ param: '行会图腾：攻击提升5%' }),
});
