import type { In } from '#core/contracts/messages';
import { Lang } from '#core/Lang';
import { skinned } from '#kit/skins/skinned';
import { GamepvpModel } from '#net/messages/groups/GamepvpModel';
import { ItemRendererBase } from '#ui/ItemRendererBase';

type Team = NonNullable<In<126027>['PvpTeamBean'][number]>;
const FULL = 5;

/** Somebody else's team, which takes members. */
export class Kf5v5TeamRender extends skinned(ItemRendererBase<Team>, 'Kf5v5TeamDailogSkin.list_team') {
    protected override toInitUIInfo(): void {
        this.btn_join.onTap(() => this.data && GamepvpModel.ins().send29(this.data.teamId));
    }

    protected override toInitDataBase(): void {
        const { data } = this;
        if (!data) return;
        this.txt_index.text = data.index + 1;
        this.txt_name.text = Lang.get('{0}的队伍', data.leaderName);
        this.txt_count.text = `${data.roleCount}/${FULL}`;
    }
}
