import { cm } from '#core/cm';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import { skinned } from '#kit/skins/skinned';
import { AutopatrolModel } from '#net/messages/groups/AutopatrolModel';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import type { PatrolSlot } from './patrolIds';

/** A slot of the route. */
export class AutoPatrolRender extends skinned(ItemRendererBase<PatrolSlot>, 'AutoPatrolRenderSkin') {
    protected override toInitUIInfo(): void {
        this.btn_add.onTap(() => this.data && uim.show(UIType.AutoPatrolDialog, new UIData(this.data)));
        this.btn_del.onTap(() => this.data?.xunhangId && AutopatrolModel.ins().send3(this.data.cfgId));
    }

    protected override toInitDataBase(): void {
        if (!this.data) return;
        const { cfgId, xunhangId } = this.data;
        const place = cm.patrolMap[xunhangId];
        this.txt_desc.text = cm.patrolMap[cfgId]?.name ?? '';
        this.btn_del.visible = xunhangId > 0;
        if (!place) this.txt_map.text = Lang.get('（未选择）');
        else if (Logic.checkCondition(place.conditions)) this.txt_map.text = `${place.page}-${place.name}`;
        else AutopatrolModel.ins().send3(cfgId); // the player may not go there any more
    }
}
