import type { GroupContract } from '#core/contracts/GroupContract';
import type { In, Long, TeamBean } from '#core/contracts/messages';
import { DataBase } from '#core/DataBase';
import { emIns } from '#core/late';
import { Notif } from '#core/Notif';
import type { PlayerObject } from '#world/entities/objects/PlayerObject';

/** The player's team, those who want to join it, and other teams. */
export class GroupData extends DataBase implements GroupContract {
    myTeam: TeamBean | null = null;
    teamMember: TeamBean['members'] | null = null;
    applyInfor: In<101011> | null = null;
    /** The HUD asks about them one by one, the oldest first. */
    invitations: In<101016> = [];
    nearTeam: In<101013> = [];
    /** Who can be invited. */
    nearPlayer: In<101018> = [];
    myFriend: In<101020> = [];
    unionMember: In<101022> = [];
    /** Is invited as soon as there is a team. */
    fromId: Long | null = null;
    /** Where the members are. */
    private places: In<101026> = [];

    myTeamUpdate({ groupBean }: In<101008>): void {
        this.myTeam = groupBean;
        this.teamMember = groupBean?.members ?? null;
        this.tell();
    }

    setallteamMember(record: In<101026>): void {
        this.places = record;
    }

    applyInforUpdate(record: In<101011>): void {
        this.applyInfor = record.length ? record : null;
        this.sendNotif(Notif.teamApplicationsCleared);
        this.sendNotif(Notif.teamApplicationsHint, record.length > 0);
    }

    invitationsUpdate(record: In<101016>): void {
        this.invitations = record.filter(invitation => invitation !== null);
        this.sendNotif(Notif.teamInvitationsChanged, this.invitations.length);
    }

    nearTeamUpdate(record: In<101013>): void {
        this.nearTeam = record;
        this.tell();
    }

    updateOtherPlayerGroupid({ rid, groupId }: In<101024>): void {
        const player = emIns.getEntity(rid.toString())?.gameObject as PlayerObject | undefined;
        if (player) player.groupId = groupId;
    }

    /** Maps mark the members of the team. */
    updateTeamIcon(): void {
        this.places = [];
        this.tell();
    }

    isTeamMenber(roleId: string): boolean {
        return this.teamMember?.some(member => member?.rid.toString() === roleId) ?? false;
    }

    private tell(): void {
        this.sendNotif(Notif.teamPositionsArrived, this.places);
    }
}
