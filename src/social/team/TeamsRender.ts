import type { TeamBean } from '#core/contracts/messages';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { skinned } from '#kit/skins/skinned';
import { GroupModel } from '#net/messages/groups/GroupModel';
import { ItemRendererBase } from '#ui/ItemRendererBase';

const MOST = 5;

/** Another team nearby. */
export class TeamsRender extends skinned(ItemRendererBase<TeamBean>, 'TeamsRenderSkin') {
    protected override toInitUIInfo(): void {
        this.btn_apply.onTap(() => {
            if (this.data) GroupModel.ins().send10(this.data.groupId);
        });
    }

    protected override toInitDataBase(): void {
        const members = this.data?.members.filter(member => member !== null) ?? [];
        const leader = members.find(({ rid }) => this.data?.leaderId.equals(rid));
        this.txt_name.text = leader?.name ?? '';
        this.txt_level.text = `${leader?.level ?? 0}${Lang.get('级')}`;
        this.txt_union.text = leader?.unionName || Lang.get('暂无行会');
        this.txt_count.text = `${members.length}/${MOST}`;
        this.btn_apply.visible = !gd.group.myTeam && members.length < MOST;
    }
}
