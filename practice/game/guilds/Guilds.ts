import type { Answer, AnswerArgs, InId } from '#net/messages/catalogue';
import { Long } from '#net/messages/Long';
import { dayNumber } from '../activities/calendar';
import { belonging } from '../beans';
import type { Attributes } from '../data';
import { features } from '../features';
import type { Player } from '../field/Player';
import type { GameServer } from '../GameServer';
import { whyNot } from '../names';
import type { Role } from '../Role';
import { begin, STATE } from '../tasks/progress';
import { type GuildEvent, type GuildLife, type GuildRecord, leaderOf, NEWS, newGuildLife, POST } from './records';

/** Who leaves a guild joins no other one for so many seconds. */
const BARRED = 600;
const MOST_EVENTS = 30;
const [MAY_APPLY, HAS_APPLIED] = [1, 2];
const AGREED = 2;
/** How long a neighbour thinks. */
const THINKS = 4000;
const SETTING = { admission: 1, callers: 2 };

/** Whom it takes in without asking, and from which post on members may call all others. */
const settingsOf = ({ isOpen, minLevel, callers = 0 }: GuildRecord) => [
    { settingType: SETTING.admission, value: Number(isOpen), limitLevel: minLevel },
    { settingType: SETTING.callers, value: callers, limitLevel: 0 },
];

const PLACES = ['涿郡', '常山', '南阳', '江东', '西川', '陇右', '辽东', '荆襄'];
const BANDS = ['义勇', '铁骑', '豪杰', '水师', '白马', '青锋'];

/** Who belongs to which guild. */
export class Guilds {
    /** A guild and a role that it has invited, by their ids. */
    private readonly invited = new Set<string>();

    constructor(private readonly server: GameServer) {}

    get all(): GuildRecord[] {
        return this.server.saves.guilds;
    }

    /** The guilds of the neighbours are there before they are. */
    settle(): void {
        const { data, saves } = this.server;
        for (const { name, announcement, isOpen, members } of data.guilds.founded) {
            if (this.all.some(guild => guild.name === name)) continue;
            const guild = this.create(name, isOpen, 1);
            guild.announcement = announcement;
            guild.members = members.map(({ name: member, post }) => ({ uid: saves.idOf(member), post }));
        }
    }

    of({ uid }: Role): GuildRecord | undefined {
        return this.all.find(({ members }) => members.some(member => member.uid === uid));
    }

    postOf({ uid }: Role): number {
        return this.all.flatMap(({ members }) => members).find(member => member.uid === uid)?.post ?? POST.member;
    }

    /** Whether a role may call its guild together. */
    mayCall(role: Role): boolean {
        const from = [POST.member, POST.second, POST.vice][this.of(role)?.callers ?? 0] ?? POST.vice;
        return this.postOf(role) >= from;
    }

    /** Whether the player leads its guild; if not, it hears that. */
    leads(player: Player): GuildRecord | undefined {
        const guild = this.of(player.role);
        if (guild && this.postOf(player.role) >= POST.vice) return guild;
        player.session.refuse('只有会长和副会长可以操作');
        return undefined;
    }

    /** What a role has to do with guilds today. */
    life(role: Role): GuildLife {
        role.guild ??= newGuildLife();
        const day = dayNumber(this.server.date);
        if (role.guild.day !== day) {
            Object.assign(role.guild, { day, donations: {}, given: 0, packets: 0, prizes: [] });
            this.dealTasks(role);
        }
        return role.guild;
    }

    /** Before a role enters: what its guild adds to it. */
    prepare(role: Role): void {
        this.life(role).gains = this.gains(role);
    }

    enter(player: Player): void {
        player.guildName = this.of(player.role)?.name ?? '';
    }

    /** All that a client is told when its role enters. */
    welcome(player: Player): void {
        const guild = this.of(player.role);
        if (!guild) return this.tellBar(player);
        player.session.send(23005, this.info(player, guild));
        this.tellApplications(guild, player);
        this.server.relations.tellSuitors(guild, player);
        this.server.relations.tell(guild);
    }

    members(guild: GuildRecord): Player[] {
        return [...this.server.players()].filter(({ lid }) => guild.members.some(({ uid }) => uid === lid));
    }

    tell<Id extends InId>(guild: GuildRecord, id: Id, ...value: AnswerArgs<Id>): void {
        for (const { session } of this.members(guild)) session.send(id, ...value);
    }

    /** Something about the guild has changed that all its members see. */
    changed(guild: GuildRecord): void {
        for (const member of this.members(guild)) member.session.send(23005, this.info(member, guild));
    }

    remember(guild: GuildRecord, announceId: number, more: Partial<GuildEvent>): void {
        guild.events.unshift({
            recordTime: this.server.seconds,
            announceId,
            operate: '',
            target: '',
            oldPosition: 0,
            newPosition: 0,
            oldLevel: 0,
            newLevel: 0,
            ...more,
        });
        guild.events.length = Math.min(guild.events.length, MOST_EVENTS);
    }

    /** The guild's level or totems have changed: so have its members' attributes. */
    strengthen(guild: GuildRecord): void {
        for (const member of this.members(guild)) {
            this.life(member.role).gains = this.gains(member.role);
            this.server.growth.shape(member);
        }
    }

    list(player: Player, onlyPresent: boolean): void {
        const guilds = this.all.filter(guild => !onlyPresent || this.server.find(leaderOf(guild)));
        player.session.send(23003, {
            type: Number(onlyPresent),
            unionInfo: guilds.map(guild => ({
                unionId: guild.id,
                unionName: guild.name,
                zhenYing: guild.camp?.type ?? 0,
                unionLevel: guild.level,
                leaderName: this.nameOf(leaderOf(guild)),
                unionNum: guild.members.length,
                augmentCount: 0,
                enterLevel: guild.minLevel,
                autoEnter: Number(guild.isOpen),
                bean: null,
                extraBean: null,
                applyState: guild.applicants.includes(player.lid) ? HAS_APPLIED : MAY_APPLY,
            })),
        });
    }

    randomName(): string {
        const pick = (words: readonly string[]): string => words[Math.floor(words.length * this.server.random())] ?? '';
        return pick(PLACES) + pick(BANDS);
    }

    found(player: Player, name: string, isOpen: boolean, minLevel: number): void {
        const { data } = this.server;
        const refusal = this.whyNotIn(player) ?? whyNot(name, () => this.all.some(guild => guild.name === name));
        if (refusal) return player.session.refuse(refusal);
        if (!this.server.chargeAll(player, data.guilds.price)) return;
        const guild = this.create(name, isOpen, minLevel);
        this.remember(guild, NEWS.founded, { operate: player.name });
        this.add(guild, player, POST.leader);
        this.visitedBy(guild);
    }

    apply(player: Player, id: number): void {
        const guild = this.all.find(one => one.id === id);
        const refusal = guild ? (this.whyNotIn(player) ?? this.whyFull(guild)) : '该行会已解散';
        if (!guild || refusal) return player.session.refuse(refusal ?? '');
        if (player.role.level < guild.minLevel) return player.session.refuse(`需要达到${guild.minLevel}级`);
        if (this.invited.delete(`${id} ${player.lid}`) || guild.isOpen) {
            this.remember(guild, NEWS.joined, { operate: player.name });
            return this.add(guild, player, POST.member);
        }
        if (guild.applicants.includes(player.lid)) return player.session.refuse('已经申请过了');
        guild.applicants.push(player.lid);
        player.session.send(23002, [{ unionId: id, applyState: HAS_APPLIED }]);
        this.tellApplications(guild);
        const leader = this.server.find(leaderOf(guild));
        if (leader && !leader.session.isPerson)
            this.soon(() => leader.session.request(23018, [Long.from(player.lid)], AGREED));
    }

    answer(player: Player, applicants: readonly number[], isWelcome: boolean): void {
        const guild = this.leads(player);
        if (!guild) return;
        for (const uid of applicants.filter(one => guild.applicants.includes(one))) {
            const refusal = isWelcome && this.whyFull(guild);
            if (refusal) return player.session.refuse(refusal);
            guild.applicants = guild.applicants.filter(one => one !== uid);
            const applicant = this.server.find(uid);
            applicant?.session.send(23002, [{ unionId: guild.id, applyState: MAY_APPLY }]);
            if (!isWelcome) continue;
            this.remember(guild, NEWS.admitted, { operate: player.name, target: this.nameOf(uid) });
            if (applicant) this.add(guild, applicant, POST.member);
            else this.enrol(guild, uid, POST.member);
        }
        this.tellApplications(guild);
        this.changed(guild);
    }

    leave(player: Player): void {
        const guild = this.of(player.role);
        if (!guild) return;
        const [why] = features().flatMap(one => one.binds?.(this.server, guild) ?? []);
        if (why) return player.session.refuse(why);
        const isLeader = this.postOf(player.role) === POST.leader;
        this.remember(guild, NEWS.left, { operate: player.name });
        this.remove(guild, player.lid);
        const [heir] = [...guild.members].sort((a, b) => b.post - a.post);
        if (isLeader && heir) heir.post = POST.leader;
        if (!heir) this.all.splice(this.all.indexOf(guild), 1);
        player.session.send(23015);
        this.changed(guild);
        this.tellFeatures(player);
    }

    /** `post` -1: the member has to go. */
    promote(player: Player, uid: number, post: number): void {
        const guild = this.leads(player);
        const member = guild?.members.find(one => one.uid === uid);
        const own = this.postOf(player.role);
        if (!guild || !member) return;
        if (own <= member.post || (post >= own && own < POST.leader)) return player.session.refuse('权限不足');
        const target = this.nameOf(uid);
        if (post < 0) {
            this.remember(guild, NEWS.expelled, { operate: player.name, target });
            this.remove(guild, uid);
            const expelled = this.server.find(uid);
            expelled?.session.send(23060);
            if (expelled) this.tellFeatures(expelled);
            return this.changed(guild);
        }
        const isFull = guild.members.filter(one => one.post === post).length >= this.places(guild, post);
        if (isFull && post !== POST.leader) return player.session.refuse('该职位已满');
        const more = { operate: player.name, target, oldPosition: member.post, newPosition: post };
        this.remember(guild, NEWS.promoted, more);
        if (post === POST.leader) for (const one of guild.members) if (one.uid === player.lid) one.post = POST.member;
        member.post = post;
        this.changed(guild);
    }

    set(player: Player, type: number, value: number, minLevel: number): void {
        const guild = this.leads(player);
        if (!guild) return;
        if (type === SETTING.admission) Object.assign(guild, { isOpen: value === 1, minLevel: Math.max(1, minLevel) });
        else guild.callers = value;
        const setting = settingsOf(guild).find(({ settingType }) => settingType === type);
        if (setting) this.tell(guild, 23024, setting);
    }

    invite(player: Player, uid: number): void {
        const guild = this.of(player.role);
        const guest = this.server.find(uid);
        if (!guild) return player.session.refuse('你还没有加入行会');
        if (!guest) return player.session.refuse('对方不在线');
        if (this.of(guest.role)) return player.session.refuse('对方已经加入了行会');
        this.invited.add(`${guild.id} ${uid}`);
        guest.session.send(23057, { unionId: guild.id, unionName: guild.name, roleName: player.name });
        if (!guest.session.isPerson) this.soon(() => guest.session.request(23001, Long.from(guild.id)));
    }

    /** Neighbours think before they act. */
    soon(act: () => void): void {
        this.server.clock.after(THINKS, act);
    }

    /** To one who leads, or to all of them. */
    private tellApplications(guild: GuildRecord, only?: Player): void {
        const applications = guild.applicants.map(id => {
            const role = this.server.roleOf(id);
            return { id, memberName: role?.name ?? '', memberLevel: role?.level ?? 1 };
        });
        for (const member of only ? [only] : this.members(guild)) {
            if (this.postOf(member.role) < POST.vice) continue;
            member.session.send(23012, applications);
            member.session.send(23026, Number(applications.length > 0));
        }
    }

    private info(player: Player, guild: GuildRecord): Answer<23005> {
        const { contribution, contributedEver } = this.life(player.role);
        const holders = (post: number): number => guild.members.filter(member => member.post === post).length;
        const members = guild.members.flatMap(({ uid, post }) => {
            const role = this.server.roleOf(uid);
            const offlineTime = this.server.find(uid) ? 0 : (role?.leftAt ?? 0) * 1000;
            const { name = '', level = 1, career = 1 } = role ?? {};
            return [{ id: uid, memberName: name, memberLevel: level, position: post, career, offlineTime }];
        });
        return {
            unionInfo: {
                unionId: guild.id,
                unionName: guild.name,
                unionLevel: guild.level,
                juyiExp: guild.exp,
                announcement: guild.announcement,
                leaderName: this.nameOf(leaderOf(guild)),
                unionNum: guild.members.length,
            },
            positionInfo: {
                master: holders(POST.leader),
                master2: holders(POST.vice),
                numberTree: holders(POST.first),
                numberFour: holders(POST.second),
            },
            leftCoinDonateCount: 0,
            leftItemDonateCount: 0,
            unionEventBean: guild.events.map(event => ({ ...event, removeExp: 0 })),
            contribution,
            contributionHistory: contributedEver,
            allianceId: this.server.relations.allianceOf(guild),
            memberInfo: members.sort((a, b) => b.position - a.position || b.memberLevel - a.memberLevel),
            unionSetting: settingsOf(guild),
        };
    }

    private create(name: string, isOpen: boolean, minLevel: number): GuildRecord {
        const guild: GuildRecord = {
            id: this.server.saves.newId(),
            name,
            level: 1,
            exp: 0,
            announcement: '',
            isOpen,
            minLevel,
            members: [],
            applicants: [],
            events: [],
            relations: {},
            totems: {},
            packets: [],
            ground: { week: 0, used: 0, openedAt: 0 },
        };
        this.all.push(guild);
        return guild;
    }

    /** Nobody waits for a second guild. */
    private enrol(guild: GuildRecord, uid: number, post: number): void {
        for (const other of this.all) other.applicants = other.applicants.filter(one => one !== uid);
        guild.members.push({ uid, post });
        const role = this.server.roleOf(uid);
        if (role) this.dealTasks(role);
    }

    private add(guild: GuildRecord, player: Player, post: number): void {
        this.enrol(guild, player.lid, post);
        this.changed(guild);
        this.server.tasks.show(player);
        this.strengthen(guild);
        this.server.relations.tell(guild);
        player.session.send(23013, player.lid);
        this.showBelonging(player, guild);
        this.server.packets.welcome(guild, player);
        this.tellFeatures(player);
    }

    /** Some features belong to the whole guild. */
    private tellFeatures(player: Player): void {
        for (const one of features()) one.guildChanged?.(this.server, player);
    }

    private remove(guild: GuildRecord, uid: number): void {
        guild.members = guild.members.filter(member => member.uid !== uid);
        const role = this.server.roleOf(uid);
        if (!role) return;
        Object.assign(this.life(role), { barredUntil: this.server.seconds + BARRED, gains: [] });
        const player = this.server.find(uid);
        for (const { type } of this.server.data.guilds.tasks) {
            delete role.tasks[type];
            player?.session.send(102027, type);
        }
        if (!player) return;
        this.tellBar(player);
        this.server.growth.shape(player);
        this.showBelonging(player, undefined);
    }

    /** Until when no guild takes the player in. */
    private tellBar({ role, session }: Player): void {
        const { barredUntil } = this.life(role);
        if (barredUntil > this.server.seconds) session.send(23071, barredUntil);
    }

    /** Writes the guild's name over the player's head, for all who see it. */
    private showBelonging(player: Player, guild: GuildRecord | undefined): void {
        const { world } = this.server;
        player.guildName = guild?.name ?? '';
        this.server.teams.changed(player);
        world.tell(world.fieldOf(player), player, 67120, {
            lid: player.lid,
            unionId: guild?.id ?? 0,
            unionName: player.guildName,
            position: this.postOf(player.role),
            juyiLevel: guild?.level ?? 0,
        });
        this.showAllies(player);
    }

    /** To all who see the player: which guilds its own one is allied with. */
    showAllies(player: Player): void {
        const { world } = this.server;
        const { allianceId, juyiLevel, unionName } = belonging(player);
        world.tell(world.fieldOf(player), player, 67121, { lid: player.lid, allianceId, juyiLevel, unionName });
    }

    /** Members get the same tasks every day. */
    private dealTasks(role: Role): void {
        if (!this.of(role)) return;
        for (const { type, task } of this.server.data.guilds.tasks)
            if (role.tasks[type]?.state !== STATE.done) role.tasks[type] = begin(task); // what is done can still be handed in
    }

    private gains(role: Role): Attributes {
        const guild = this.of(role);
        if (!guild) return [];
        const { levels, totem } = this.server.data.guilds;
        return [
            ...(levels[guild.level - 1]?.attributes ?? []),
            ...Object.entries(guild.totems).flatMap(
                ([type, { level }]) => totem(Number(type), level)?.attributes ?? [],
            ),
        ];
    }

    private whyNotIn({ role }: Player): string | undefined {
        if (this.of(role)) return '你已经加入了行会';
        return this.life(role).barredUntil > this.server.seconds ? '退会冷却中' : undefined;
    }

    private whyFull(guild: GuildRecord): string | undefined {
        const most = this.server.data.guilds.levels[guild.level - 1]?.members ?? 0;
        return guild.members.length >= most ? '该行会人数已满' : undefined;
    }

    private places(guild: GuildRecord, post: number): number {
        return this.server.data.guilds.levels[guild.level - 1]?.places[post] ?? Number.POSITIVE_INFINITY;
    }

    private nameOf(uid: number): string {
        return this.server.roleOf(uid)?.name ?? '';
    }

    /** A neighbour without a guild takes interest in a new one. */
    private visitedBy(guild: GuildRecord): void {
        const free = this.server.neighbours?.all.find(({ player }) => !this.of(player.role));
        if (free) this.soon(() => free.player.session.request(23001, Long.from(guild.id)));
    }
}
