/*
 * Draws one way to the chosen boss as a single coloured text: its name, the number of living
 * bosses on its map, and its description. The ways come from `destinationsOf`, and a tap hands the
 * same item to `goTo`.
 */
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { getCol } from '#core/text/getCol';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { type Destination, goTo } from '../lists/destinations';

const [OPEN, CLOSED] = [240, 49];

/** A map where the chosen boss lives; a tap leads there. */
export class ShoulingMapRender extends skinned(ItemRendererBase<Destination>, 'ShoulingMapRenderSkin') {
    protected override toInitUIInfo(): void {
        this.onTap(() => this.data && goTo(this.data));
    }

    protected override toInitDataBase(): void {
        const { data } = this;
        const way = cm.deliver[data?.deliverId ?? 0];
        if (!data || !way) return;
        // A map without counts yet is shown with 0.
        const living = gd.xuanShang.mapMonsterNum[data.mapId]?.count ?? 0;
        const text = `${way.showName}(${Lang.get('{0}只', living)})<br>(${way.showText})`;
        // The same condition splits open from closed ways in `destinationsOf`.
        this.txt_info.runs = Html.toEle(Html.str(text, getCol(Logic.checkCondition(way.condition) ? OPEN : CLOSED)));
    }
}
