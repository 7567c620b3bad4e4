import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Notif } from '#core/Notif';
import type { Control } from '#kit/Control';
import type { List } from '#kit/lists/List';
import { skinned } from '#kit/skins/skinned';
import { GamepvpModel } from '#net/messages/groups/GamepvpModel';
import { PopUpBase } from '#ui/PopUpBase';
import { actionsOn } from '#ui/people/personActions';
import { DaKuafuType } from '../ladder/HonourBattleData';
import { Kf5v5MatchRender, type TeamMember } from './Kf5v5MatchRender';
import { Kf5v5TeamRender } from './Kf5v5TeamRender';

const FULL = 5;
const ASKS_EVERY = 10_000;
/** What can be done about somebody of the own team. */
const ACTIONS = ['查看信息', '添加好友', '私聊', '组队', '交易'] as const;

/** The own team, or the teams that one could join. `data.lookOtherTeam`: which of them. */
export class Kf5v5TeamDialog extends skinned(PopUpBase, 'Kf5v5TeamDailogSkin') {
    private looksForTeams = false;

    override myCreated(): void {
        super.myCreated();
        this.list_member.itemRenderer = Kf5v5MatchRender;
        this.list_team.itemRenderer = Kf5v5TeamRender;
        this.hold(
            (this.list_member as List<TeamMember>).onItemTap(({ member }, { cell }) => this.openMenu(member, cell)),
        );
        this.addAutoEventListener(() => {
            GamepvpModel.ins().send1(DaKuafuType.kf5v5);
            this.closeUI();
        }, this.btn_start);
        this.addAutoEventListener(() => GamepvpModel.ins().send30(), this.btn_quit);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.honourbattle);
        const data = this.opd.data as { lookOtherTeam?: boolean } | undefined;
        this.looksForTeams = data?.lookOtherTeam ?? false;
        this.updateTeamInfo();
        askForTeams();
        this.every(ASKS_EVERY, () => this.grp_others.visible && askForTeams());
    }

    override update(id: number): void {
        if (id === Notif.ownTeamArrived) this.looksForTeams = false;
        if (id === Notif.ownTeamLeft) askForTeams();
        if (id === Notif.ownTeamArrived || id === Notif.allTeamsArrived) this.redraw(this.updateTeamInfo);
    }

    private openMenu({ id: uid, nickName: name }: TeamMember['member'], cell: Control): void {
        if (uid.equals(gd.player.uid)) return;
        this.menu.open(cell, actionsOn({ uid, name }, ACTIONS, this));
    }

    private updateTeamInfo(): void {
        const { teamInfo, allTeamInfo } = gd.honourbattle;
        const own = this.looksForTeams ? null : teamInfo;
        this.txt_title.text = Lang.get(own ? '我的队伍' : '队伍信息');
        this.grp_own.visible = own !== null;
        this.grp_others.visible = own === null;
        if (own) {
            const isLeader = own.leaderId.equals(gd.player.uid);
            this.btn_start.visible = isLeader;
            this.btn_quit.visible = !isLeader;
            const members = own.teamRoleBean.filter(member => member !== null);
            this.list_member.items = members
                .map(member => ({ member, isLeader: member.id.equals(own.leaderId), teamId: own.teamId }))
                .sort((a, b) => Number(b.isLeader) - Number(a.isLeader));
            return;
        }
        const teams = (allTeamInfo?.PvpTeamBean ?? []).filter(team => team !== null);
        const open = teams.filter(({ roleCount }) => roleCount < FULL).sort((a, b) => b.roleCount - a.roleCount);
        this.list_team.items = open.map((team, index) => ({ ...team, index }));
        this.grp_none.visible = !open.length;
    }
}

const askForTeams = (): void => GamepvpModel.ins().send26(DaKuafuType.kf5v5);
