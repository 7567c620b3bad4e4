/*
 * Counts down until the treasure heaven closes and hides itself when the time is up. Opening and
 * every notice lead to the same drawing method, which drops the old count, decides whether there
 * is anything to show and starts a new count.
 */
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { ITEM } from '#core/tables/item';
import { skinned } from '#kit/skins/skinned';
import { UIBase } from '#ui/UIBase';
import { clockLine } from './clockLine';
import { closing } from './closing';

const TIME = 50;

/** Tells how long the treasure heaven stays open. */
export class YuanBaoTianTangCtrl extends skinned(UIBase, 'YuanBaoTianTangDesSkin') {
    private stopCount = (): void => {};

    override refr(): void {
        super.refr();
        this.bindSubject(gd.activity);
        this.text_des.text = Lang.get('击杀Boss，掉落海量元宝，高阶装备');
        this.showHeaven();
    }

    override update(): void {
        this.redraw(this.showHeaven);
    }

    private showHeaven(): void {
        // Stopped before anything else, even before the early return; otherwise an old count would
        // go on writing to the label beside the new one.
        this.stopCount();
        const { cid, mapCreateTime } = gd.activity;
        const heaven = cm.heaven[cid]; // none once its boss has fallen
        const { cfgId, endTime } = gd.arpgInst;
        this.text_des.visible = heaven !== undefined;
        this.visible = heaven !== undefined || endTime > 0;
        if (!this.visible) return;
        this.txt_name.text = cm.item[heaven?.useItem ?? 0]?.[ITEM.plainName] ?? cm.duplicate[cfgId]?.showName ?? '';
        // With a heaven, the nearer of its own end and that of the instance counts: 500 and 300
        // give 300. Without one the argument is undefined, and the instance's end alone decides.
        this.stopCount = clockLine(this, this.text_time, closing(heaven && mapCreateTime + heaven.mapExist), {
            before: '剩余时间：',
            style: TIME,
            after: '',
            ended: () => {
                this.visible = false;
            },
        });
    }
}
