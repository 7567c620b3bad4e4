import { gd } from '#core/gd';
import { ShouJueEquipRender } from '#ui/slots/ShouJueEquipRender';
import { Mark } from '#ui/slots/upgradeMark';

/** A fate stone in the bag; it has a mark if it is better than those in the chart. */
export class mgItemCell extends ShouJueEquipRender {
    protected override dataChanged(): void {
        super.dataChanged();
        const { data } = this;
        if (data?.config && gd.mingge.findEquipByUseType(data.config)) this.picture('powerChange', Mark.better);
    }
}
