import { ActivityTimeUtil } from '#core/ActivityTimeUtil';
import { cm } from '#core/cm';
import type { Dict } from '#core/Dict';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Logic } from '#core/Logic';
import type { RendererClass } from '#kit/lists/ItemRenderer';
import { skinned } from '#kit/skins/skinned';
import { ActivityPage } from '../../ActivityPage';
import { followLink } from '../../goals/followLink';

/** Equipment against rewards: what it is about, and a row for each piece or set. */
export abstract class HandInPage extends skinned(ActivityPage, 'ActivityRecycleSkin') {
    protected abstract readonly cell: RendererClass;

    override myCreated(): void {
        super.myCreated();
        this.bossList.itemRenderer = this.cell;
        this.addAutoEventListener(() => followLink(this.actMsg.link), this.txt_link);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.bag);
        this.txt_desc.runs = Html.toEle(ActivityTimeUtil.getActivtyDesc(this.actMsg));
        this.txt_link.visible = Boolean(this.actMsg.link);
        this.showTimeLeft(this.txt_time);
        this.showRows();
    }

    protected abstract showRows(): void;

    /** Lists what the server told of this activity's rows. */
    protected list(told: Dict<{ recycleCfgId: number }>): void {
        const rows = Object.values(told).filter(({ recycleCfgId }) => {
            const row = cm.huishouQuanFu[recycleCfgId];
            return row?.activityId === this.actMsg.id && Logic.checkCondition(row.condition);
        });
        this.bossList.items = rows;
        this.grp_none.visible = rows.length === 0;
    }
}
