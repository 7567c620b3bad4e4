import { gd } from '#core/gd';
import { Notif, TASK_NEWS } from '#core/Notif';
import { UIData } from '#core/UIData';
import { PopCommon } from '#ui/PopCommon';
import { ShenYuanCJPanel } from './ShenYuanCJPanel';
import { ShenYuanPanel } from './ShenYuanPanel';
import { ShenYuanRecordPanel } from './ShenYuanRecordPanel';

const STORE = 147;

/** The abyss, which a party enters together: its doors, achievements, store, party, and past runs. */
export class ShenYuanPop extends PopCommon {
    protected override readonly tabs = [
        { title: '深渊', page: ShenYuanPanel, hint: () => gd.shenYuanData.checkRedPoint() },
        { title: '成就', page: ShenYuanCJPanel, hint: () => gd.shenYuanData.getShenYuanAllTaskRed() },
        { title: '商店', page: 'Store', data: () => new UIData(STORE) },
        { title: '组队', page: 'TeamPop_zd' },
        { title: '记录', page: ShenYuanRecordPanel },
    ];

    override refr(): void {
        super.refr();
        this.bindSubject(gd.bag, gd.task);
    }

    override update(id: number, data?: unknown): void {
        if (id === Notif.bagChanged || TASK_NEWS.includes(id)) this.redraw(this.updaRedHint);
        else super.update(id, data);
    }
}
