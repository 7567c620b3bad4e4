/*
 * Holds the player's own team beside applications, invitations and nearby teams or players, each
 * filled from its own message type.
 */
import type { DataBase } from '#core/DataBase';
import type { In, Long, TeamBean } from './messages';

/** What other code asks of `gd.group`. */
export interface GroupContract extends DataBase {
    myTeam: TeamBean | null;
    /**
     * Typed from TeamBean but nullable separately from myTeam, so check it on its own.
     */
    teamMember: TeamBean['members'] | null;
    applyInfor: In<101011> | null;
    invitations: In<101016>;
    nearTeam: In<101013>;
    nearPlayer: In<101018>;
    myFriend: In<101020>;
    unionMember: In<101022>;
    fromId: Long | null;

    applyInforUpdate(record: In<101011>): void;
    /**
     * Expects the id as text, whereas fromId is a Long; convert before asking.
     */
    isTeamMenber(roleId: string): boolean;
    myTeamUpdate(record: In<101008>): void;
    setallteamMember(record: In<101026>): void;
    updateOtherPlayerGroupid(record: In<101024>): void;
    updateTeamIcon(): void;
    nearTeamUpdate(record: In<101013>): void;
    invitationsUpdate(record: In<101016>): void;
}
