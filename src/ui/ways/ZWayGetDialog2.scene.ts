import { cm } from '#core/cm';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { row } from '#core/tables/Row';
import { UIData } from '#core/UIData';
import { receive, windowScene } from '#main/gallery';

function open(buyCount: number): void {
    cm.cxh = { 1: row('cxh', { cost: '2#10' }), 2: row('cxh', { cost: '2#20' }), 3: row('cxh', { cost: '2#40' }) };
    receive(220004, { count: 0, buyCount });
    uim.show(UIType.ZWayGetDialog2, new UIData(2));
}

export default windowScene('ZWayGetDialog2', { buy: () => open(0), 'sold out': () => open(3) });
