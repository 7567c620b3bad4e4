import type { PlayerCard } from '#core/contracts/messages';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { skinned } from '#kit/skins/skinned';
import { GroupModel } from '#net/messages/groups/GroupModel';
import { ItemRendererBase } from '#ui/ItemRendererBase';

/** Somebody who can be invited into the team. */
export class TeamInviteRender extends skinned(ItemRendererBase<PlayerCard>, 'TeamApplyRenderSkin') {
    protected override toInitUIInfo(): void {
        this.btn_agree.label = Lang.get('邀请');
        this.btn_agree.onTap(() => {
            if (!this.data) return;
            GroupModel.ins().send14(this.data.rid);
            this.btn_agree.enabled = false; // one question is enough
        });
    }

    protected override toInitDataBase(): void {
        const { name = '', level = 0, career = 0, unionName = '' } = this.data ?? {};
        this.btn_agree.enabled = true;
        this.txt_name.text = name;
        this.txt_level.text = `${level}${Lang.get('级')} ${Logic.getCareerName(career)}`;
        this.txt_union.text = unionName || Lang.get('暂无行会');
    }
}
