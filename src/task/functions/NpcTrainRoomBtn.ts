import { cm } from '#core/cm';
import { FilterUtil } from '#core/FilterUtil';
import { Logic } from '#core/Logic';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';

/** A training room: its teleport, and "label#description". */
export interface TrainRoom {
    id: string;
    infor: string;
}

/** A training room with the button that leads there. It takes taps when it is grey, too: the server refuses. */
export class NpcTrainRoomBtn extends skinned(ItemRendererBase<TrainRoom>, 'NpcDeliverAndWaygetSkin.list_deliver') {
    protected override toInitUIInfo(): void {
        this.btn_deliver.onTap(() => this.touche());
    }

    protected override toInitDataBase(): void {
        const { id = '', infor = '' } = this.data ?? {};
        const place = cm.deliver[id];
        if (!place) return;
        const [label = '', description = ''] = infor.split('#');
        this.btn_deliver.label = label;
        this.btn_deliver.filters = Logic.checkCondition(place.condition) ? null : [FilterUtil.FILTER_GRAY];
        this.txt_desc.text = description;
    }

    touche(): void {
        if (this.data) Logic.deliverToFindNpc(Number(this.data.id), true);
    }
}
