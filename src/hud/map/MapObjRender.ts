import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import type { Row } from '#core/tables/Row';
import { ItemRenderer } from '#kit/lists/ItemRenderer';
import { skinned } from '#kit/skins/skinned';

/** A place of the map: a tap sends the player there, to talk with whoever stands on it. */
export class MapObjRender extends skinned(ItemRenderer<Row<'minimap'>>, 'mapSkin.obj_gro') {
    override createChildren(): void {
        super.createChildren();
        this.btn_go.onTap(() => this.go());
    }

    protected override dataChanged(): void {
        const name = (this.data?.name ?? '').replace(/<br>/gi, '');
        this.txt_name.runs = Html.toEle(name).map(run => ({ ...run, color: Html.New201 }));
    }

    private go(): void {
        if (!this.data) return;
        const { x, y } = this.data;
        const { curMapId } = gd.map;
        const person = Object.entries(cm.mapnpc).find(
            ([, npc]) => npc.mapid === curMapId && npc.x === x && npc.y === y,
        );
        gd.arpgInst.headFor(Number(person?.[0] ?? 0));
        gd.map.gotoStagePoint(x, y, curMapId, true);
        uim.hide(UIType.MiniMapPop);
    }
}
