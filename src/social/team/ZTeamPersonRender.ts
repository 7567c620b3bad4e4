import type { PlayerCard } from '#core/contracts/messages';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';

/** A member of the player's team. */
export class ZTeamPersonRender extends skinned(ItemRendererBase<PlayerCard>, 'ZTeamPersonRenderSkin') {
    protected override toInitDataBase(): void {
        const { data } = this;
        if (!data) return;
        this.img_head.source = `killR_wjtx${data.career}`;
        this.txt_name.text = data.name;
        this.txt_level.text = `${data.level}${Lang.get('级')} ${Logic.getCareerName(data.career)}`;
        this.txt_union.text = data.unionName || Lang.get('暂无行会');
        this.img_leader.visible = gd.group.myTeam?.leaderId.equals(data.rid) ?? false;
    }
}
