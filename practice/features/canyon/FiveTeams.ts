import { Long } from '#net/messages/Long';
import type { Player } from '../../game/field/Player';
import type { GameServer } from '../../game/GameServer';
import type { Matching } from '../matching/Matching';
import { CANYON } from './content';

const MOST = 5;
const long = Long.createLongFromNumber;

interface Team {
    id: number;
    /** The first one leads. */
    members: Player[];
}

/** Teams that look for opponents together. */
export class FiveTeams {
    private teams: Team[] = [];
    private nextId = 1;

    constructor(
        private readonly server: GameServer,
        private readonly matching: Matching,
    ) {}

    of(player: Player): Team | undefined {
        return this.teams.find(({ members }) => members.includes(player));
    }

    /** After a lost line the client still knows its team, which may be gone by now. */
    greet(player: Player): void {
        const team = this.teams.find(({ members }) => members.some(({ lid }) => lid === player.lid));
        if (!team) return player.session.send(126033);
        team.members = team.members.map(member => (member.lid === player.lid ? player : member));
        this.tell(team);
    }

    create(player: Player): void {
        if (this.of(player)) return;
        const team = { id: this.nextId++, members: [player] };
        this.teams.push(team);
        this.tell(team);
    }

    join(player: Player, id: number): void {
        this.forgetAbsent();
        const team = this.teams.find(one => one.id === id);
        if (!team) return player.session.refuse('队伍已解散');
        if (team.members.length >= MOST) return player.session.refuse('队伍已满');
        if (this.of(player)) return player.session.refuse('你已经有队伍了');
        team.members.push(player);
        this.tell(team);
    }

    /** The next one leads when the leader goes; without members the team is over. */
    leave(player: Player): void {
        const team = this.of(player);
        if (!team) return;
        this.matching.cancel(player); // the others would take him along
        team.members = team.members.filter(one => one !== player);
        this.teams = this.teams.filter(({ members }) => members.length > 0);
        player.session.send(126033);
        this.tell(team);
    }

    remove(leader: Player, uid: number): void {
        const team = this.of(leader);
        const member = team?.members.find(({ lid }) => lid === uid);
        if (team?.members[0] !== leader) leader.session.refuse('只有队长可以操作');
        else if (member && member !== leader) this.leave(member);
    }

    show({ session }: Player): void {
        this.forgetAbsent();
        session.send(126027, { PvpTeamBean: this.teams.map(team => ({ ...bean(team), leaderName: nameOf(team) })) });
    }

    private tell(team: Team): void {
        const teamRoleBean = team.members.map(({ lid, name, role }) => ({
            id: long(lid),
            nickName: name,
            rein: 0,
            level: role.level,
            job: role.career,
        }));
        for (const { session } of team.members) session.send(126032, { ...bean(team), teamRoleBean });
    }

    private forgetAbsent(): void {
        for (const member of this.teams.flatMap(({ members }) => members))
            if (this.server.hasLeft(member)) this.leave(member);
    }
}

const nameOf = ({ members }: Team): string => members[0]?.name ?? '';

const bean = ({ id, members }: Team) => ({
    teamId: id,
    leaderId: long(members[0]?.lid ?? 0),
    duplicateId: CANYON,
    index: 0,
    roleCount: members.length,
});
