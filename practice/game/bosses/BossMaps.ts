import { features } from '../features';
import type { Field } from '../field/Field';
import type { Player } from '../field/Player';
import type { GameServer } from '../GameServer';
import { mark, notesOf } from './notes';

/** Challenges on boss maps: how many there are, and after how many seconds one comes back. */
const CHALLENGES = { most: 10, restored: 600 };

/** Maps that belong to a boss, and instances in which one waits. */
export class BossMaps {
    /** Map -> who felled its boss last. */
    private readonly owners = new Map<number, string>();

    constructor(private readonly server: GameServer) {}

    show(player: Player, mapType: number): void {
        const { date, data, world } = this.server;
        const bosses = data.bossMaps.flatMap(({ map, mapType: own, monster }) => {
            const field = world.fields.get(map);
            if (own !== mapType || !field) return [];
            const living = [...field.monsters.values()].find(({ breed, hp }) => breed.id === monster && hp > 0);
            const breed = this.server.mapData(map)?.monsters.find(home => home.breed.id === monster)?.breed;
            const backAt = (field.bossFell.get(monster) ?? 0) + (breed?.away ?? 0);
            return {
                mapId: map,
                hp: living?.hp ?? 0,
                hpTotal: breed?.hp ?? 0,
                dieState: living ? 0 : 1,
                reliveTime: living ? 0 : Math.max(1, Math.ceil((backAt - date) / 1000)),
                ownerName: this.owners.get(map) ?? '',
                num: field.players.size,
                forgeryId: 0,
            };
        });
        player.session.send(73010, { mapType, ...this.challenges(player), bosses });
        this.tellSettings(player);
    }

    enter(player: Player, mapId: number): void {
        const boss = this.server.data.bossMaps.find(({ map }) => map === mapId);
        const place = this.server.mapData(mapId)?.start;
        if (player.role.map === mapId) return; // the second of two taps
        if (!boss || !place || player.hp <= 0) return player.session.refuse('无法前往该地图');
        if (player.role.level < boss.level) return player.session.refuse(`需要达到${boss.level}级`);
        const notes = notesOf(this.server, player);
        const price = notes.doubled.includes(mapId) ? 2 : 1;
        if (this.left(player) < price) return player.session.refuse('挑战次数不足');
        if (this.server.world.holds(player, mapId)) return;
        if (!notes.spent) notes.restoredAt = this.server.seconds + CHALLENGES.restored;
        notes.spent += price;
        const kinds = [...new Set(this.server.data.bossMaps.map(({ mapType }) => mapType))];
        player.session.send(
            73021,
            kinds.map(mapType => ({ mapType, ...this.challenges(player) })),
        );
        this.server.world.moveTo(player, mapId, place.x, place.y);
    }

    /** The player wants a reminder, or double rewards for two challenges, or no longer. */
    set(player: Player, which: 'reminded' | 'doubled', mapId: number, isOn: boolean): void {
        if (!this.server.data.bossMaps.some(({ map }) => map === mapId)) return;
        mark(notesOf(this.server, player)[which], mapId, isOn);
        this.tellSettings(player);
    }

    /** How many times over a boss leaves its things. */
    timesOn(player: Player): number {
        const own = notesOf(this.server, player).doubled.includes(player.role.map) ? 2 : 1;
        return Math.max(own, ...features().map(one => one.spoils?.(this.server, player) ?? 1));
    }

    fell(field: Field, monster: number, killer: string): void {
        if (!this.isAt(field, monster)) return;
        this.owners.set(field.id, killer);
        for (const { session } of this.server.players()) session.send(73019, field.id);
    }

    returned(field: Field, monster: number): void {
        if (!this.isAt(field, monster)) return;
        for (const { session } of this.server.players()) session.send(73016, field.id);
    }

    /** Back to where the way out of the map leads. */
    leave(player: Player): void {
        const [gate] = this.server.mapData(player.role.map)?.gates ?? [];
        if (gate && player.hp > 0) this.server.world.moveTo(player, gate.to.map, gate.to.x, gate.to.y);
    }

    private isAt({ id }: Field, monster: number): boolean {
        return this.server.data.bossMaps.some(one => one.map === id && one.monster === monster);
    }

    /** They are shared by the maps of all kinds. */
    private challenges(player: Player): { curNum: number; maxNum: number; restoreTime: number } {
        const curNum = this.left(player);
        const { restoredAt } = notesOf(this.server, player);
        const restoreTime = curNum < CHALLENGES.most ? restoredAt - this.server.seconds : 0;
        return { curNum, maxNum: CHALLENGES.most, restoreTime };
    }

    /** Challenges that the player has left; one after the other comes back. */
    private left(player: Player): number {
        const notes = notesOf(this.server, player);
        while (notes.spent > 0 && this.server.seconds >= notes.restoredAt) {
            notes.spent--;
            notes.restoredAt += CHALLENGES.restored;
        }
        return CHALLENGES.most - notes.spent;
    }

    private tellSettings(player: Player): void {
        const { reminded, doubled } = notesOf(this.server, player);
        player.session.send(
            73015,
            this.server.data.bossMaps.map(({ map }) => ({
                mapId: map,
                remind: Number(reminded.includes(map)),
                doubleReward: Number(doubled.includes(map)),
            })),
        );
    }
}
