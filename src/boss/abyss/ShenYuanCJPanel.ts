import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { TASK_NEWS } from '#core/Notif';
import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { UIBase } from '#ui/UIBase';

const CLOSED_ROW = 112;

/** Achievements in the abyss. */
export class ShenYuanCJPanel extends skinned(UIBase, 'ShenYuanCJSkin') {
    /** The row that is unfolded; -1: none. */
    selectIndex = -1;

    override myCreated(): void {
        super.myCreated();
        this.hold(this.list_items.onSelect(at => this.unfold(at)));
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.task);
        this.selectIndex = this.list_items.selectedIndex = -1;
        this.list_items.items = Object.values(cm.shenyuantask).map(steps =>
            steps.filter((step): step is Row<'shenyuantask'> => Boolean(step)).sort((a, b) => a.star - b.star),
        );
        this.grp_none.visible = this.list_items.items.length === 0;
    }

    override update(id: number): void {
        if (TASK_NEWS.includes(id)) this.redraw(() => this.list_items.items.refresh());
    }

    /** Rows unfold by being selected; the row then stands at the top as far as the list reaches. */
    private unfold(at: number): void {
        if (at === this.selectIndex) return;
        this.selectIndex = at;
        this.list_items.validate();
        this.scro.scrollTo({ y: Math.min(CLOSED_ROW * at, Math.max(0, this.list_items.height - this.scro.height)) });
    }
}
