/*
 * Registers a gallery scene that draws one sample cost in four ways, three through the helpers of
 * UIBase and one through CostComponent directly. Below them stands the same attribute text with
 * the markers 0, 1 and 2.
 */
import { gd } from '#core/gd';
import { Group } from '#kit/Group';
import { Image } from '#kit/Image';
import { inWindow, windowScene } from '#main/gallery';
import { AttrComponent } from '../attributes/AttrComponent';
import { UIBase } from '../UIBase';
import { CostComponent } from './CostComponent';
import { UseConsumptionOb } from './UseConsumptionOb';

const COST = '1#1200&2#50';
const ATTRIBUTES = '攻魔道：12-18<br><font color="#4ce05a">生命值</font>：35<br>防御力：60-90<br>魔法值：80';

/** Costs and attributes as upgrade pages show them. */
class Sample extends UIBase {
    override refr(): void {
        super.refr();
        // Must come before the costs, which ask the bag while they are drawn. Of item 1 there are
        // 99000 for 1200 needed, so it is met; of item 2 there are 3 for 50, so it is short.
        Object.assign(gd.bag, { getCount: (id: number) => (id === 1 ? 99_000 : 3) });
        this.addChild(Object.assign(new Image('box'), { width: 860, height: 540, x: 20, y: 10 }));
        this.addUseConsumption(new UseConsumptionOb(COST), 60, 60);
        this.addUseConsumption2(new UseConsumptionOb(COST, '升级消耗：', null, true, true), 60, 120);
        this.addUseConsumptionDic(new UseConsumptionOb(COST, '', null, false, false, false), this, 'column', 60, 180);
        const line = this.addChild(Object.assign(new Group(), { x: 60, y: 290 }));
        new CostComponent(line, { needShowAll: true }).setCost(COST);
        [0, 1, 2].forEach(marker => {
            // The three stand at x 60, 320 and 580.
            const attributes = this.addChild(Object.assign(new AttrComponent(), { x: 60 + 260 * marker, y: 350 }));
            attributes.setInfo(ATTRIBUTES, marker);
        });
    }
}

export default windowScene('Costs', { 'costs and attributes': inWindow(() => new Sample()) });
