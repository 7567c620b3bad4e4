import type { Answer } from '#net/messages/catalogue';
import { Long } from '#net/messages/Long';
import type { Player } from '../field/Player';
import type { GameServer } from '../GameServer';
import { rules } from '../rules';
import { LIST } from './Friends';

const MOST = 5;
/** Answers to an invitation. */
const AGREED = 1;
const THINKS = 2000;
const TELL_EVERY = 2000;
/** Settings of who joins without being asked: everybody, and members of the own guild. */
const [EVERYBODY, OWN_GUILD] = [1173, 1239];

interface Team {
    id: number;
    /** The first one leads. */
    members: Player[];
    applicants: Player[];
    /** Roles that have been asked to join and have not answered. */
    readonly invited: Set<number>;
}

/** Players who fight side by side. A team lasts as long as its members are in the game, and a minute longer. */
export class Teams {
    private readonly all = new Map<number, Team>();
    private nextId = 1;

    constructor(private readonly server: GameServer) {}

    /** Members see on their maps where the others are. */
    start(): void {
        this.server.clock.every(TELL_EVERY, () => {
            for (const { members } of this.all.values()) {
                const places = members.map(({ lid, name, role: { map, x, y } }) => ({
                    rid: lid,
                    name,
                    mapId: map,
                    x,
                    y,
                }));
                for (const { session } of members) session.send(101026, places);
            }
        });
    }

    of(player: Player): Team | undefined {
        return this.all.get(player.teamId);
    }

    /** Somebody comes into the game, perhaps after a lost line: his team and its leader go on as before. */
    enter(player: Player): void {
        const isSame = ({ lid }: Player): boolean => lid === player.lid;
        const team = [...this.all.values()].find(({ members }) => members.some(isSame));
        if (team) {
            team.members = team.members.map(member => (isSame(member) ? player : member));
            this.belong(player, team.id);
        }
        this.show(player);
        this.tellInvitations(player);
    }

    /** The line is lost, or the player has gone without a word. */
    lost(player: Player): void {
        if (!this.of(player)) return;
        this.server.clock.after(rules.lineWaits, () => {
            if (this.of(player)?.members.includes(player)) this.leave(player);
        });
    }

    show(player: Player): void {
        const team = this.of(player);
        player.session.send(101008, { groupBean: team ? this.bean(team) : null });
        if (team?.members[0] === player) this.tellApplicants(team);
    }

    /** The player has another level, career or guild: his team sees it. */
    changed(player: Player): void {
        const team = this.of(player);
        if (team) this.tell(team);
    }

    found(player: Player): void {
        if (this.of(player)) return player.session.refuse('你已经在队伍中');
        const team: Team = { id: this.nextId++, members: [], applicants: [], invited: new Set() };
        this.all.set(team.id, team);
        this.add(team, player);
    }

    leave(player: Player): void {
        const team = this.of(player);
        if (!team) return;
        team.members = team.members.filter(member => member !== player);
        this.belong(player, 0);
        player.session.send(101008, { groupBean: null });
        const isOver = team.members.every(({ session }) => !session.isPerson);
        for (const { session } of team.members) session.refuse(`${player.name}离开了队伍`);
        if (!isOver) return this.tell(team);
        this.all.delete(team.id);
        for (const member of team.members) this.belong(member, 0);
    }

    apply(player: Player, id: number): void {
        const team = this.all.get(id);
        if (this.of(player)) return player.session.refuse('你已经在队伍中');
        if (!team) return player.session.refuse('该队伍已解散');
        if (team.members.length >= MOST) return player.session.refuse('队伍人数已满');
        const [leader] = team.members;
        const lets = (setting: number): boolean => leader?.role.settings[setting]?.state === true;
        const isOwn = player.guildName !== '' && player.guildName === leader?.guildName;
        if (lets(EVERYBODY) || (isOwn && lets(OWN_GUILD))) return this.add(team, player);
        team.applicants = [...team.applicants.filter(({ lid }) => lid !== player.lid), player];
        this.tellApplicants(team);
    }

    accept(player: Player, uid: number): void {
        const team = this.of(player);
        if (!team?.applicants.some(({ lid }) => lid === uid) || team.members[0] !== player) return;
        if (team.members.length >= MOST) return player.session.refuse('队伍人数已满');
        const applicant = this.server.find(uid);
        team.applicants = team.applicants.filter(({ lid }) => lid !== uid);
        if (applicant && !this.of(applicant)) return this.add(team, applicant);
        player.session.refuse(applicant ? '对方已经在队伍中' : '对方不在线');
        this.tellApplicants(team);
    }

    invite(player: Player, uid: number): void {
        const team = this.of(player);
        const guest = this.server.find(uid);
        if (!team || !guest) return player.session.refuse(team ? '对方不在线' : '你还没有加入队伍');
        if (this.of(guest)) return player.session.refuse('对方已经在队伍中');
        team.invited.add(uid);
        this.tellInvitations(guest);
        player.session.confirm('已发送组队邀请');
        if (!guest.session.isPerson)
            this.server.clock.after(THINKS, () => guest.session.request(101015, AGREED, Long.from(team.id)));
    }

    answer(player: Player, isWilling: boolean, id: number): void {
        const team = this.all.get(id);
        const isInvited = team?.invited.delete(player.lid);
        if (!isWilling) return;
        if (!team) return player.session.refuse('该队伍已解散');
        if (!isInvited) return player.session.refuse('邀请已失效');
        if (team.members.length >= MOST) return player.session.refuse('队伍人数已满');
        if (this.of(player)) return player.session.refuse('你已经在队伍中');
        this.add(team, player);
    }

    /** Who can be invited: of those who are in the game, players on the same map, friends or members of the guild. */
    candidates(player: Player, kind: 'near' | 'friends' | 'guild') {
        const fits = (other: Player): boolean =>
            kind === 'near'
                ? other.role.map === player.role.map
                : kind === 'friends'
                  ? (player.role.people?.[LIST.friends]?.includes(other.lid) ?? false)
                  : player.guildName !== '' && other.guildName === player.guildName;
        return [...this.server.players()].filter(other => other !== player && !this.of(other) && fits(other)).map(card);
    }

    /** Teams with somebody in view or on the same map. */
    showNear(player: Player): void {
        const near = [...this.all.values()].filter(
            ({ members }) => !members.includes(player) && members.some(({ role }) => role.map === player.role.map),
        );
        player.session.send(
            101013,
            near.map(team => this.bean(team)),
        );
    }

    private add(team: Team, player: Player): void {
        for (const { session } of team.members) session.confirm(`${player.name}加入了队伍`);
        team.members.push(player);
        team.applicants = team.applicants.filter(applicant => applicant !== player);
        this.belong(player, team.id);
        this.tell(team);
    }

    private tell(team: Team): void {
        for (const { session } of team.members) session.send(101008, { groupBean: this.bean(team) });
        this.tellApplicants(team);
    }

    private tellInvitations({ lid, session }: Player): void {
        const asking = [...this.all.values()].filter(({ invited }) => invited.has(lid));
        const invitations = asking.map(({ id, members: [leader] }) => ({
            playerName: leader?.name ?? '',
            groupId: id,
        }));
        session.send(101016, invitations);
    }

    private tellApplicants({ members: [leader], applicants }: Team): void {
        const cards = applicants.map(player => ({ basicPlayerBean: card(player) }));
        leader?.session.send(101011, cards);
    }

    /** Everybody who sees the player knows its team. */
    private belong(player: Player, id: number): void {
        const { world } = this.server;
        player.teamId = id;
        if (player.session.player === player)
            world.tell(world.fieldOf(player), player, 101024, { rid: player.lid, groupId: id });
    }

    private bean({ id, members }: Team): NonNullable<Answer<101008>['groupBean']> {
        return { groupId: id, leaderId: members[0]?.lid ?? 0, members: members.map(card) };
    }
}

const card = ({ lid, name, role: { level, career, sex }, guildName }: Player) => ({
    rid: lid,
    name,
    level,
    career,
    sex,
    unionName: guildName,
});
