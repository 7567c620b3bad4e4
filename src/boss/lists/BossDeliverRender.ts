/*
 * Draws one way from `destinationsOf`: its name, its description and the living and total bosses
 * on its map. All three labels share one colour, which tells whether the way's condition is met. A
 * tap passes the item to `goTo`, which also leaves the window.
 */
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Logic } from '#core/Logic';
import { getCol } from '#core/text/getCol';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { type Destination, goTo } from './destinations';
import { AWAY, HERE } from './respawn';

/** A way to the chosen boss, and how many bosses live at its end. A tap takes it. */
export class BossDeliverRender extends skinned(ItemRendererBase<Destination>, 'BossDeliverRenderSkin') {
    protected override toInitUIInfo(): void {
        this.onTap(() => this.data && goTo(this.data));
    }

    protected override toInitDataBase(): void {
        const { data } = this;
        const way = cm.deliver[data?.deliverId ?? 0];
        if (!data || !way) return;
        // Until counts for this map are known, the label reads 0/0.
        const { count, sumCount } = gd.xuanShang.mapMonsterNum[data.mapId] ?? { count: 0, sumCount: 0 };
        const color = getCol(Logic.checkCondition(way.condition) ? HERE : AWAY);
        this.txt_name.text = way.showName;
        this.txt_desc.text = way.showText;
        this.txt_name.label.color = this.txt_desc.label.color = color;
        Object.assign(this.txt_num, { text: `${count}/${sumCount}`, color });
    }
}
