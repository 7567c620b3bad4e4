import type { In } from '#core/contracts/messages';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { skinned } from '#kit/skins/skinned';
import { GroupModel } from '#net/messages/groups/GroupModel';
import { ItemRendererBase } from '#ui/ItemRendererBase';

const ACCEPT = 1;

/** Somebody who wants to join the player's team. */
export class TeamApplyRender extends skinned(ItemRendererBase<NonNullable<In<101011>[number]>>, 'TeamApplyRenderSkin') {
    protected override toInitUIInfo(): void {
        this.btn_agree.onTap(() => {
            const applicant = this.data?.basicPlayerBean;
            if (applicant) GroupModel.ins().send7(ACCEPT, applicant.rid);
        });
    }

    protected override toInitDataBase(): void {
        const { name = '', level = 0, career = 0, unionName = '' } = this.data?.basicPlayerBean ?? {};
        this.txt_name.text = name;
        this.txt_level.text = `${level}${Lang.get('级')} ${Logic.getCareerName(career)}`;
        this.txt_union.text = unionName || Lang.get('暂无行会');
    }
}
