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
        for (const side of [guild, other]) this.tell(side);
        this.server.saves.changed();
    }

    private guildOf(id: number): GuildRecord | undefined {
        return this.server.guilds.all.find(one => one.id === id);
    }
}
