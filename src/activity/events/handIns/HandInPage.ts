/*
 * Draws a page of hand-in rows and leaves two things to its subclasses: the renderer of a row and
 * which of the server's data is listed. `refr` fills the fixed parts first and calls `showRows`
 * last; a subclass can pass its data from there to `list`.
 */
import { ActivityTimeUtil } from '#core/ActivityTimeUtil';
import type { Dict } from '#core/Dict';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import type { RendererClass } from '#kit/lists/ItemRenderer';
import { skinned } from '#kit/skins/skinned';
import { ActivityPage } from '../../ActivityPage';
import { followLink } from '../../goals/followLink';
import { handInsOf } from './handInsOf';

/** Equipment against rewards: what it is about, and a row for each piece or set. */
export abstract class HandInPage extends skinned(ActivityPage, 'ActivityRecycleSkin') {
    /**
     * Read once, in `myCreated`, so a value set later would not reach the list.
     */
    protected abstract readonly cell: RendererClass;

    override myCreated(): void {
        super.myCreated();
        this.bossList.itemRenderer = this.cell;
        this.addAutoEventListener(() => followLink(this.actMsg.link), this.btn_way);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.bag);
        this.txt_desc.runs = Html.toEle(ActivityTimeUtil.getActivtyDesc(this.actMsg));
        this.btn_way.visible = Boolean(this.actMsg.link);
        this.showTimeLeft(this.txt_time);
        this.showRows();
    }

    protected abstract showRows(): void;

    /** Lists what the server told of this activity's rows. */
    protected list(told: Dict<{ recycleCfgId: number }>): void {
        // `handInsOf` drops rows of other activities and rows whose condition fails, so `grp_none`
        // can show even when the server told something.
        const rows = handInsOf(this.actMsg.id, told);
        this.bossList.items = rows;
        this.grp_none.visible = rows.length === 0;
    }
}
