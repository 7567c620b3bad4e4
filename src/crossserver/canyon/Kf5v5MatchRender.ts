/*
 * Draws one member of the own team and offers the leader his two buttons. Which of them appears
 * depends on whether the player leads the team in gd.honourbattle and whether the row is his own;
 * the taps only send messages.
 */
import type { In } from '#core/contracts/messages';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { escapeText } from '#core/text/richText';
import { skinned } from '#kit/skins/skinned';
import { GamepvpModel } from '#net/messages/groups/GamepvpModel';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { portraitOf } from '../ladder/fighters';

export interface TeamMember {
    member: NonNullable<In<126032>['teamRoleBean'][number]>;
    isLeader: boolean;
    teamId: number;
}

/** One of the own team; the leader may send others away, or leave. */
export class Kf5v5MatchRender extends skinned(ItemRendererBase<TeamMember>, 'Kf5v5TeamDailogSkin.list_member') {
    protected override toInitUIInfo(): void {
        this.btn_exit.onTap(event => {
            event.stop(); // a tap beside it opens the menu
            if (this.data) GamepvpModel.ins().send31(this.data.member.id);
        });
        this.btn_quit.onTap(() => this.data && GamepvpModel.ins().send28(this.data.teamId));
    }

    protected override toInitDataBase(): void {
        const { data } = this;
        if (!data) return;
        const { member, isLeader } = data;
        const { id, nickName, rein, level, job } = member;
        const isSelf = id.equals(gd.player.uid);
        // Without a team this is false, and both buttons stay hidden.
        const leads = gd.honourbattle.teamInfo?.leaderId.equals(gd.player.uid) ?? false;
        const mark = isLeader ? Html.str(` (${Lang.get('队长')})`, Html.New101) : '';
        this.img_head.source = portraitOf({ job, sex: 1 });
        // Only the name is escaped: the mark carries markup of its own, whereas markup characters
        // in a name would otherwise be parsed as such.
        this.txt_name.runs = Html.toEle(escapeText(nickName) + mark);
        // A rein of 2 and level 9 give "2转9级"; with rein 0 it is just "9级".
        this.txt_level.text = `${rein ? `${rein}${Lang.get('转')}` : ''}${level}${Lang.get('级')}`;
        this.txt_power.text = Logic.getCareerName(job);
        this.btn_exit.visible = leads && !isSelf;
        this.btn_quit.visible = leads && isSelf;
    }
}
