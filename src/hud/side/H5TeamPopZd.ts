import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { emIns, uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import { skinned } from '#kit/skins/skinned';
import { GroupModel, type PlayerCard } from '#net/messages/groups/GroupModel';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { UIBase } from '#ui/UIBase';

const TEAM_TAB = 2;

/** A member of the team; a tap selects him if he is near. */
export class H5TeamPopZdItem extends skinned(ItemRendererBase<PlayerCard>, 'H5TeamPopZdSkin.list_member') {
    protected override toInitUIInfo(): void {
        this.rect.onTap(() => {
            const id = this.data?.rid.toString() ?? '';
            if (emIns.getEntity(id)) emIns.selectEntity(id);
        });
    }

    protected override toInitDataBase(): void {
        const { data } = this;
        if (!data) return;
        this.img_head.source = `killR_wjtx${data.career}`;
        this.txt_name.text = data.name;
        this.txt_level.text = Lang.get('{0}级', data.level);
        this.img_leader.visible = gd.group.myTeam?.leaderId.equals(data.rid) ?? false;
    }
}

/** The player's team beside the tasks, with the ways into a team and out of it. */
export class H5TeamPopZd extends skinned(UIBase, 'H5TeamPopZdSkin') {
    override myCreated(): void {
        super.myCreated();
        this.list_member.itemRenderer = H5TeamPopZdItem;
        this.addAutoEventListener(() => GroupModel.ins().send4(), this.btn_create);
        this.addAutoEventListener(() => {
            const { myTeam } = gd.group;
            if (myTeam) GroupModel.ins().send6(myTeam.groupId);
        }, this.btn_leave);
        this.addAutoEventListener(
            () => uim.showOrHide(UIType.FriendPop, new UIData(undefined, TEAM_TAB)),
            this.btn_find,
        );
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.group);
        this.showTeam();
    }

    override update(): void {
        this.redraw(this.showTeam);
    }

    private showTeam(): void {
        const { myTeam, teamMember } = gd.group;
        const hasTeam = myTeam !== null && !myTeam.groupId.isZero();
        const members = hasTeam ? (teamMember ?? []).flatMap(member => member ?? []) : [];
        this.list_member.items = members;
        this.txt_none.visible = !hasTeam;
        this.btn_create.visible = !hasTeam;
        this.btn_leave.visible = hasTeam;
    }
}
