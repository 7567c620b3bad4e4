import { type AnswerArgs, blankAnswer, type In, type InId } from '#net/messages/catalogue';
import { dropBean, eventBean, monsterBean, npcBean, playerBean } from './beans';
import { Drops } from './Drops';
import { Fights } from './Fights';
import { Field } from './field/Field';
import { Monster, type MonsterWorld } from './field/Monster';
import { Player } from './field/Player';
import type { Drop, Fighter, Gate, Npc, Thing } from './field/things';
import type { GameServer } from './GameServer';
import { bodyOf } from './growth';
import type { Role } from './Role';

/** All maps, and how their changes reach the players who see them. */
export class World implements MonsterWorld {
    readonly fields = new Map<number, Field>();
    readonly fights: Fights;
    readonly drops: Drops;
    private nextLid = 1_000_000;

    constructor(readonly server: GameServer) {
        this.fights = new Fights(this);
        this.drops = new Drops(this);
        for (const map of server.data.maps) {
            const field = new Field(map.id, map.grid);
            this.fields.set(map.id, field);
            for (const npc of map.npcs) field.add({ ...npc, kind: 'npc', lid: this.newLid() });
            for (const gate of map.gates) field.add({ ...gate, kind: 'event', lid: this.newLid() });
            for (const { breed, x, y } of map.monsters) this.spawn(field, breed, { x, y });
        }
    }

    get now(): number {
        return this.server.clock.now;
    }

    random(): number {
        return this.server.random();
    }

    newLid(): number {
        return this.nextLid++;
    }

    tick(): void {
        for (const field of this.fields.values()) {
            if (!field.players.size) continue; // nobody would see it
            for (const monster of field.monsters.values()) if (monster.hp > 0) monster.tick(field, this);
            for (const player of field.players.values()) this.look(field, player);
        }
    }

    enter(role: Role): Player {
        const player = new Player(role);
        Object.assign(player, bodyOf(this.server.data, role));
        player.hp = Math.min(player.hp, player.maxHp);
        const known = this.fields.has(role.map);
        if (player.hp <= 0 || !known) this.sendHome(player);
        else this.fieldOf(player).add(player);
        return player;
    }

    leave(player: Player): void {
        this.fieldOf(player).remove(player);
    }

    fieldOf(player: Player): Field {
        const field = this.fields.get(player.role.map);
        if (!field) throw new Error(`There is no map ${player.role.map}`);
        return field;
    }

    /** To another place, on this map or another one; the client is told by `send`. */
    moveTo(player: Player, map: number, x: number, y: number): void {
        const from = this.fieldOf(player);
        const to = this.fields.get(map);
        if (!to) return;
        const cell = to.grid.nearest(x, y, to.isBlocked);
        if (to === from) {
            from.place(player, cell.x, cell.y);
            this.tell(from, player, 67104, { lid: player.lid, ...cell, moveBack: 0 });
            return;
        }
        from.remove(player);
        Object.assign(player.role, { map, ...cell });
        player.seen.clear();
        to.add(player);
        this.showMap(player);
        this.server.mapChanged(player);
    }

    /** Back to the start of the home map, alive. */
    sendHome(player: Player): void {
        const { home } = this.server.data;
        this.fields.get(player.role.map)?.remove(player);
        Object.assign(player.role, { map: home.map, x: home.x, y: home.y });
        if (player.hp <= 0) player.hp = player.maxHp;
        player.seen.clear();
        this.fieldOf(player).add(player);
    }

    /** The first two messages of a map: which one it is, and the player on it. */
    showMap(player: Player): void {
        const { map, x, y } = player.role;
        this.send(player, 67101, { mapId: map, x, y });
        this.send(player, 67102, { ...blankAnswer(67102), addPlayers: [playerBean(player)] });
    }

    send<Id extends InId>(player: Player, id: Id, ...value: AnswerArgs<Id>): void {
        this.server.sessionOf(player)?.send(id, ...value);
    }

    /** To all who have `thing` in view, itself included. */
    tell<Id extends InId>(field: Field, thing: Thing, id: Id, ...value: AnswerArgs<Id>): void {
        field.tell(thing, player => this.send(player, id, ...value));
    }

    moved(monster: Monster, mode: 1 | 2): void {
        const field = this.fieldWith(monster);
        if (field) this.tell(field, monster, 67103, { lid: monster.lid, x: monster.x, y: monster.y, mode });
    }

    strike(monster: Monster, target: Fighter): void {
        const field = this.fieldWith(monster);
        if (field) this.fights.monsterStrikes(field, monster, target);
    }

    healed(monster: Monster): void {
        const field = this.fieldWith(monster);
        if (field) this.tell(field, monster, 69004, hitPoints(monster));
    }

    spawn(field: Field, breed: Monster['breed'], home: { x: number; y: number }): void {
        const monster = new Monster(this.newLid(), breed, home);
        Object.assign(monster, field.grid.nearest(home.x, home.y, field.isBlocked));
        field.add(monster);
    }

    private fieldWith(monster: Monster): Field | undefined {
        for (const field of this.fields.values()) if (field.monsters.has(monster.lid)) return field;
        return undefined;
    }

    /** At most one view message a tick. */
    private look(field: Field, player: Player): void {
        const { entered, left } = field.lookAround(player);
        if (!entered.length && !left.length) return;
        const view: In<67102> = blankAnswer(67102);
        const of = <K extends Thing['kind']>(kind: K) =>
            entered.filter((thing): thing is Extract<Seen, { kind: K }> => thing.kind === kind);
        this.send(player, 67102, {
            ...view,
            exitIdList: left,
            addItems: of('drop').map(drop => dropBean(drop, this.server.date - this.now)),
            addNpcs: of('npc').map(npcBean),
            addPlayers: of('player').map(playerBean),
            addMonsters: of('monster').map(monsterBean),
            addEvents: of('event').map(eventBean),
        });
    }
}

type Seen = Player | Monster | Drop | Npc | Gate;

export const hitPoints = (fighter: Fighter & { maxMp?: number; role?: Role }) => ({
    lid: fighter.lid,
    hp: fighter.hp,
    maxHp: fighter.maxHp,
    mp: fighter.role?.mp ?? 0,
    maxMp: fighter.maxMp ?? 0,
});
