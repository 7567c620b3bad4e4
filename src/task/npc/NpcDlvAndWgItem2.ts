import { FilterUtil } from '#core/FilterUtil';
import { Html } from '#core/Html';
import { Logic } from '#core/Logic';
import type { Row } from '#core/tables/Row';
import { NpcDialogItem } from '#ui/npc/NpcDialogItem';

/** Ms until the same teleport can be asked for again. */
const LOCK = 2000;

/** A teleport that is one line to tap. */
export class NpcDlvAndWgItem2 extends NpcDialogItem<Row<'deliver'>> {
    private unlock = (): void => {};

    protected override toInitDataBase(): void {
        const { data } = this;
        this.unlock();
        this.txt1.runs = Html.getHTML(data?.showName ?? '', Html.New126, true);
        this.setOpen(data !== null && Logic.checkCondition(data.condition));
    }

    override touchevt(): void {
        const { data } = this;
        if (!data) return;
        this.setOpen(false);
        Logic.deliverToFindNpc(data.id, true);
        this.unlock = this.later(LOCK, () => this.setOpen(true));
    }

    private setOpen(isOpen: boolean): void {
        this.touchEnabled = isOpen;
        this.filters = isOpen ? null : [FilterUtil.FILTER_GRAY];
    }
}
