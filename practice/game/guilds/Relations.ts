import { Long } from '#net/messages/Long';
import type { Player } from '../field/Player';
import type { GameServer } from '../GameServer';
import { type GuildRecord, leaderOf, POST } from './records';

const ALLIANCE = 2;
const AGREED = 1;
const LASTS = 3_600_000;

/** Wars and alliances between guilds. */
export class Relations {
    constructor(private readonly server: GameServer) {}

    /** What an earlier run has left ends in this one. */
    start(): void {
        const ends = this.server.guilds.all.flatMap(({ relations }) =>
            Object.values(relations).map(({ until }) => until),
        );
        for (const until of new Set(ends)) if (until > this.server.date) this.endAt(until);
    }

    /** War begins at once; an ally has to agree. */
    propose(player: Player, id: number, type: number): void {
        const { date, guilds, seconds } = this.server;
        const guild = guilds.leads(player);
        const other = this.guildOf(id);
        if (!guild || !other || guild === other) return;
        if ((guild.relations[id]?.until ?? 0) > date) return player.session.refuse('与该行会已有盟约或战事');
        if (type !== ALLIANCE) return this.bind(guild, other, type);
        other.suitors = { ...other.suitors, [guild.id]: seconds };
        this.tellSuitors(other);
        const leader = this.server.find(leaderOf(other));
        if (leader && !leader.session.isPerson)
            guilds.soon(() => leader.session.request(23123, Long.from(guild.id), AGREED));
    }

    answer(player: Player, id: number, isWilling: boolean): void {
        const guild = this.server.guilds.leads(player);
        const other = this.guildOf(id);
        if (!guild?.suitors?.[id]) return;
        delete guild.suitors[id];
        this.tellSuitors(guild);
        if (isWilling && other) this.bind(guild, other, ALLIANCE);
    }

    /** All guilds that are allied with each other, directly or not, have the same one; a guild without allies has its own. */
    allianceOf(guild: GuildRecord | undefined): number {
        return guild ? Math.min(...this.alliesOf(guild).map(({ id }) => id)) : 0;
    }

    /** A guild and all that are allied with it, directly or not. */
    alliesOf(guild: GuildRecord | undefined): GuildRecord[] {
        const allies = new Set(guild ? [guild] : []);
        for (const one of allies)
            for (const [id, { type, until }] of Object.entries(one.relations)) {
                const other = type === ALLIANCE && until > this.server.date && this.guildOf(Number(id));
                if (other) allies.add(other);
            }
        return [...allies];
    }

    tell(guild: GuildRecord): void {
        const relations = Object.entries(guild.relations).filter(([, { until }]) => until > this.server.date);
        this.server.guilds.tell(
            guild,
            23125,
            relations.map(([id, { type, until }]) => ({ unionId: Number(id), type, time: until })),
        );
    }

    /** Who wants an alliance; to one who leads, or to all of them. */
    tellSuitors(guild: GuildRecord, only?: Player): void {
        const { guilds } = this.server;
        const suitors = Object.entries(guild.suitors ?? {}).map(([id, time]) => {
            const unionId = Number(id);
            return { unionId, unionName: this.guildOf(unionId)?.name ?? '', time };
        });
        for (const member of only ? [only] : guilds.members(guild))
            if (guilds.postOf(member.role) >= POST.vice) member.session.send(23122, suitors);
    }

    private bind(guild: GuildRecord, other: GuildRecord, type: number): void {
        const until = this.server.date + LASTS;
        guild.relations[other.id] = other.relations[guild.id] = { type, until };
        this.changed();
        this.endAt(until);
    }

    private endAt(until: number): void {
        this.server.clock.after(until - this.server.date, () => this.changed());
    }

    /** Who is allied with whom: all members hear of it, and everybody who sees one of them. */
    private changed(): void {
        const { guilds } = this.server;
        for (const side of guilds.all) {
            this.tell(side);
            guilds.changed(side);
            for (const member of guilds.members(side)) guilds.showAllies(member);
        }
    }

    private guildOf(id: number): GuildRecord | undefined {
        return this.server.guilds.all.find(one => one.id === id);
    }
}
