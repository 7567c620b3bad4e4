import { Html } from '#core/Html';
import { getCol } from '#core/text/getCol';
import { BagEquipRender } from './BagEquipRender';

/** Styles of what is there, and of what lacks. */
const [ENOUGH, SHORT] = [50, 49];

/** How many are needed, in the colour of whether they are there; the window says how many the player has. */
export class mijiBagItemRender extends BagEquipRender {
    protected override dataChanged(): void {
        super.dataChanged();
        const { data } = this;
        if (!data) return;
        const color = getCol((data.hasCount ?? 0) >= data.count ? ENOUGH : SHORT);
        Object.assign(this.count, { text: Html.numToWan3(data.count), color, visible: true });
    }
}
