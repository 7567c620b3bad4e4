import type { In } from '#net/messages/catalogue';
import type { BossListing } from '../data';
import type { Field } from '../field/Field';
import type { Breed, Monster } from '../field/Monster';
import type { Player } from '../field/Player';
import type { GameServer } from '../GameServer';
import { Allowances } from './Allowances';
import { BossMaps } from './BossMaps';
import { mark, notesOf } from './notes';

/** What the lists of bosses say: who lives where, and when the others are back. */
export class Bosses {
    readonly allowances: Allowances;
    readonly maps: BossMaps;

    constructor(private readonly server: GameServer) {
        this.allowances = new Allowances(server);
        this.maps = new BossMaps(server);
    }

    /** All that an open list wants to know. */
    show(player: Player): void {
        const { announced, pinned } = notesOf(this.server, player);
        player.session.send(73046, announced);
        player.session.send(108007, this.totals());
        player.session.send(108005, this.times());
        player.session.send(108009, pinned);
    }

    /** Whether players follow its deaths and returns: all bosses, and the kings of beasts, who stand on their lists. */
    isListed({ id, isBoss }: Breed): boolean {
        return isBoss || this.server.data.bossLists.some(({ monsters }) => monsters.includes(id));
    }

    /** Which bosses of a map live, and when the others have fallen. */
    showMap(player: Player, mapId: number): void {
        const field = this.server.world.fields.get(mapId);
        if (!field) return;
        const bosses = (this.server.mapData(mapId)?.monsters ?? []).filter(({ breed }) => this.isListed(breed));
        const living = (id: number): number =>
            [...field.monsters.values()].filter(({ breed, hp }) => breed.id === id && hp > 0).length;
        player.session.send(67132, {
            mapId,
            monsterList: [...new Set(bosses.map(({ breed }) => breed.id))].map(id => `${id}#${living(id)}`),
            monsterTimeList: [...field.bossFell].map(([id, date]) => `${id}#${date}`),
        });
    }

    /** How many bosses of a row live on each of its maps. */
    showRow(player: Player, id: number): void {
        const listing = this.server.data.bossLists.find(one => one.id === id);
        if (listing) player.session.send(108004, { type: id, countList: this.counts(listing) });
    }

    pin(player: Player, row: number, isOn: boolean): void {
        if (!this.server.data.bossLists.some(({ id }) => id === row)) return;
        const { pinned } = notesOf(this.server, player);
        mark(pinned, row, isOn);
        player.session.send(108009, pinned);
    }

    /** The player wants to hear when the boss of a row is back, or no longer. */
    announce(player: Player, row: number, isOn: boolean): void {
        const { announced } = notesOf(this.server, player);
        mark(announced, row, isOn);
        player.session.send(73046, announced);
    }

    fell(field: Field, { breed }: Monster, killer: string): void {
        field.bossFell.set(breed.id, this.server.date);
        this.maps.fell(field, breed.id, killer);
        for (const { session } of this.server.players()) session.send(108005, this.times());
        this.tellTotals();
    }

    returned(field: Field, { breed }: Monster): void {
        this.maps.returned(field, breed.id);
        this.tellTotals();
        const rows = this.server.data.bossLists.filter(
            ({ monsters, maps }) => monsters.includes(breed.id) && maps.includes(field.id),
        );
        for (const player of this.server.players())
            if (rows.some(({ id }) => notesOf(this.server, player).announced.includes(id)))
                player.session.send(73047, { mapId: field.id, monsterId: breed.id });
    }

    private tellTotals(): void {
        const totals = this.totals();
        for (const { session } of this.server.players()) session.send(108007, totals);
    }

    private totals(): In<108007> {
        return this.server.data.bossLists.map(listing => {
            const counts = this.counts(listing);
            const sum = (of: 'count' | 'sumCount'): number => counts.reduce((total, count) => total + count[of], 0);
            return { type: listing.id, liveCount: sum('count'), totalCount: sum('sumCount') };
        });
    }

    private counts({ monsters, maps }: BossListing) {
        return maps.map(mapId => {
            const living = [...(this.server.world.fields.get(mapId)?.monsters.values() ?? [])].filter(
                ({ breed, hp }) => hp > 0 && monsters.includes(breed.id),
            ).length;
            const homes = this.server.mapData(mapId)?.monsters ?? [];
            const sumCount = homes.filter(({ breed }) => monsters.includes(breed.id)).length;
            return { mapId, count: living, sumCount, isAlive: Number(living > 0) };
        });
    }

    /** When each boss is back that has fallen. */
    private times(): In<108005> {
        return [...this.server.world.fields].flatMap(([mapId, { bossFell }]) => {
            const bossInfo = [...bossFell].map(([monsterId, fellAt]) => {
                const home = this.server.mapData(mapId)?.monsters.find(({ breed }) => breed.id === monsterId);
                return { monsterId, reliveTime: Math.ceil((fellAt + (home?.breed.away ?? 0)) / 1000) };
            });
            return bossInfo.length ? { mapId, bossInfo } : [];
        });
    }
}
