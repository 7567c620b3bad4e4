/*
 * Lists the guild's members by level and lets each be put into the league roster or taken out. A
 * tap sends the change to the server; the buttons swap when a league or guild notification redraws
 * the list, since every cell checks the roster data as it is drawn.
 */
import type { GuildMember } from '#core/contracts/messages';
import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import { skinned } from '#kit/skins/skinned';
import { LeaguebattleModel } from '#net/messages/groups/LeaguebattleModel';
import { UnionModel } from '#net/messages/groups/UnionModel';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { PopUpBase } from '#ui/PopUpBase';
import { showState } from './DianFengRoleCell';

/** A member, who can be taken into the roster and out of it. */
export class DianFengYqCell extends skinned(ItemRendererBase<{ data: GuildMember }>, 'DianFengYaoQingSkin.list_item') {
    protected override toInitUIInfo(): void {
        // Read at the tap rather than when the buttons are wired, so the id belongs to the member
        // bound at that moment.
        const ids = () => (this.data ? [this.data.data.id] : []);
        // The first list holds ids to add, the second ids to remove.
        this.btn_add.onTap(() => LeaguebattleModel.ins().send3(ids(), []));
        this.btn_remove.onTap(() => LeaguebattleModel.ins().send3([], ids()));
    }

    protected override toInitDataBase(): void {
        const member = this.data?.data;
        if (!member) return;
        this.btn_remove.visible = gd.leaguebattleData.checkInList(member.id);
        // Exactly one of the two buttons shows, depending on whether the member is in the roster.
        this.btn_add.visible = !this.btn_remove.visible;
        this.txt_post.text = gd.union.getUnionPositionLang(member.position);
        this.txt_name.text = member.memberName;
        this.txt_level.text = member.memberLevel;
        showState(this.txt_state, member);
    }
}

/** The guild's members, the highest first, for the roster of the league. */
export class DianFengYaoQingPop extends skinned(PopUpBase, 'DianFengYaoQingSkin') {
    override myCreated(): void {
        super.myCreated();
        this.list_item.itemRenderer = DianFengYqCell;
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.leaguebattleData, gd.union);
        UnionModel.ins().send10();
        this.showMembers();
    }

    override update(id: number): void {
        if (id === Notif.leagueInfoChanged || id === Notif.guildInfoChanged) this.redraw(this.showMembers);
    }

    private showMembers(): void {
        // The member list is copied first because sort works in place and would reorder the shared
        // guild data.
        this.list_item.items = [...gd.union.unionMemberList]
            .sort((a, b) => b.memberLevel - a.memberLevel)
            .map(data => ({ data }));
    }
}
