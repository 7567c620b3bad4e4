import { cm } from '#core/cm';
import { row } from '#core/tables/Row';
import { UIData } from '#core/UIData';
import type { SceneState } from '#kit/gallery/scene';
import { Label } from '#kit/Label';
import { windowScene } from '#main/gallery';
import { PopCommon } from '../PopCommon';
import { TabCommon } from '../TabCommon';
import { TabHorCommon } from '../TabHorCommon';
import { UIBase } from '../UIBase';

/** Says which page it is. */
class Page extends UIBase {
    override refr(): void {
        super.refr();
        this.disposeChildren();
        this.addChild(Object.assign(new Label(`第${this.opd.data}页`), { size: 30, x: 360, y: 200 }));
    }
}

const makeTabs = (titles: readonly string[]) =>
    titles.map((title, at) => ({ title, page: Page, data: () => new UIData(at + 1), hint: () => at % 2 === 1 }));

class Inner extends TabCommon {
    protected override readonly tabs = makeTabs(['强化', '洗练', '镶嵌', '继承']);
    override radioarr = [0, { button: 1 }, 0, 0];
}
class InnerRow extends TabHorCommon {
    protected override readonly tabs = makeTabs(['上古遗迹', '幽冥地府', '无双神兵城']);
}
class InnerMany extends TabCommon {
    protected override readonly tabs = makeTabs([
        '战袍',
        '神兵',
        '坐骑',
        '仙侣',
        '宝石',
        '套装',
        '图鉴',
        '秘籍',
        '阵法',
    ]);
}

/** A number without a window, whose third tab is locked. */
const LOCKED = 1499;

class Few extends PopCommon {
    protected override readonly tabs = [
        { title: '锻造', page: Inner, hint: () => true },
        { title: '地图', page: InnerRow },
    ];
}
class Crowded extends PopCommon {
    protected override readonly tabs = [{ title: '指南', page: InnerMany }];
}
class Many extends PopCommon {
    override uiType = LOCKED;
    protected override readonly tabs = makeTabs(['装备强化', '宝石', '洗练', '器魂继承', '套装', '图鉴', '神兵']);
}

const open =
    (make: () => PopCommon): SceneState =>
    place => {
        cm.conditions[-1] = row('conditions', { id: -1, conditionType: 1, conditionParam: '999' });
        cm.open_level[LOCKED] = { 2: row('open_level', { openCondition: '-1' }) };
        const window = make();
        place.addChild(Object.assign(window, { x: 150, y: 40 })).show();
    };

export default windowScene('Tabs', {
    'tabs in tabs': open(() => new Few()),
    'tabs in a row': open(() => Object.assign(new Few(), { opd: new UIData(0, 1) })),
    'more than fit': open(() => Object.assign(new Crowded(), { opd: new UIData(0, 0, 8) })),
    'many, one locked': open(() => new Many()),
});
