/*
 * Fills in what `CountHuntPage` leaves open for a hunt whose progress is shown as a count, a
 * current cycle and the number of cycles. The base page calls `showMore` at the end of each full
 * draw, and `showLack` when a hunt can't be paid.
 */
import { quickGetItem } from '#core/costs/quickGetItem';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { readCost } from '#core/text/lists';
import { UIData } from '#core/UIData';
import { skinned } from '#kit/skins/skinned';
import { hasWindow } from '#ui/hasWindow';
import { CountHuntPage, cycleText } from './CountHuntPage';

/** A hunt with cycles of eight rewards. */
export class ActivityZhongYuanXunBao extends skinned(CountHuntPage, 'ActivityZhongYuanXunbaoSkin') {
    protected override get counted(): number {
        return gd.xunbao.zhongYuanXunBaoCount;
    }

    /** Sells what lacks, or leads to it. */
    protected override showLack(): void {
        const [cost] = readCost(this.costOf(1));
        // The activity's parameter lists the offers between '#' signs: '5#6' passes '5' and '6' to
        // the window as separate arguments.
        const offers = String(this.actMsg.param || '').split('#');
        if (hasWindow(UIType.HuntBuyPop)) uim.show(UIType.HuntBuyPop, new UIData(undefined, ...offers));
        else if (cost) quickGetItem(cost.id);
    }

    protected override showMore(cycle: number, cycles: number): void {
        this.text_count.text = `${this.counted}`;
        this.text_curLun.text = cycleText('当前轮次', cycle);
        this.text_maxLun.text = cycleText('最大轮次', cycles);
    }
}
