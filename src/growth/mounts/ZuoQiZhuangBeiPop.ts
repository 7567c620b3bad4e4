/*
 * A window with a single tab, the page where mount gear is made, that sets its own title whenever
 * a tab is selected.
 */
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { PopCommon } from '#ui/PopCommon';
import { ZuoQiZhuangBeiPanel } from './ZuoQiZhuangBeiPanel';

/** What mounts wear. */
export class ZuoQiZhuangBeiPop extends PopCommon {
    protected override readonly tabs = [{ title: '装备', page: ZuoQiZhuangBeiPanel }];

    override refr(): void {
        super.refr();
        this.bindSubject(gd.angler);
    }

    override onRadioSelected(tab: number): void {
        super.onRadioSelected(tab);
        this.setLabelTitle(Lang.get('坐骑装备'));
    }
}
