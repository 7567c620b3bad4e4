/*
 * Draws the tab of one activity with its name, its red dot and a grey filter while it is closed.
 * The tab does not work out the dot; UnionAct sets it after drawing.
 */
import { FilterUtil } from '#core/FilterUtil';
import { Logic } from '#core/Logic';
import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';

/** The tab of an activity; closed ones are grey. */
export class UnionActradioButtom extends skinned(ItemRendererBase<Row<'guildConfigs'>>, 'UnionActradioButtomSkin') {
    get ShowRed(): boolean {
        return this.img_red.visible;
    }

    set ShowRed(isShown: boolean) {
        this.img_red.visible = isShown;
    }

    protected override toInitDataBase(): void {
        const { data } = this;
        if (!data) return;
        this.name = String(data.id);
        this.txt_name.text = data.typeName;
        // A cell that gets another row must not keep the dot of the last one.
        this.ShowRed = false;
        this.showOpen();
    }

    /** The guild may have risen since. */
    showOpen(): void {
        this.filters = Logic.checkCondition(this.data?.condition1) ? null : [FilterUtil.FILTER_GRAY];
    }
}
