import type { In } from '#core/contracts/messages';
import { Html } from '#core/Html';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';

/** A place of the ranking. */
export class RolePowerCell extends skinned(
    ItemRendererBase<NonNullable<In<290008>['beanList'][number]>>,
    'RolePowerCellSkin',
) {
    protected override toInitDataBase(): void {
        if (!this.data) return;
        const { rank, name, dataValue } = this.data;
        this.txt_rank.text = rank;
        this.txt_name.text = name;
        this.txt_hurt.text = Html.numToWan3(dataValue.toNumber());
    }
}
