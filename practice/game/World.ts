import { type AnswerArgs, blankAnswer, type In, type InId } from '#net/messages/catalogue';
import { dropBean, eventBean, monsterBean, npcBean, playerBean, tombBean } from './beans';
import type { Place } from './data';
import { Field, type Standing } from './field/Field';
import { Monster, type MonsterWorld } from './field/Monster';
import { Player } from './field/Player';
import type { Fighter, Thing } from './field/things';
import { Drops } from './fights/Drops';
import { Fights } from './fights/Fights';
import type { GameServer } from './GameServer';
import type { Role } from './Role';
import { REASON } from './role/Bag';
import { smeltByItself } from './role/smelting';
import { rules } from './rules';
import type { Session } from './Session';

/** An entity that no client has heard of. */
const NOBODY = 999;

/** All maps, and how their changes reach the players who see them. */
export class World implements MonsterWorld {
    /** The maps that are open to all. */
    readonly fields = new Map<number, Field>();
    /** Further copies, each for one run. */
    readonly copies = new Set<Field>();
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
        if (!this.server.isWatched) return;
        for (const field of this.all()) {
            if (!field.players.size) continue;
            for (const monster of field.monsters.values()) if (monster.hp > 0) monster.tick(field, this);
            for (const player of field.players.values()) {
                const hasTaken = player.reachedFor.length > 0 && this.drops.handOver(field, player);
                this.look(field, player);
                if (!hasTaken) continue;
                this.server.bagChanged(player, REASON.plain);
                smeltByItself(this.server, player);
            }
        }
    }

    /** Gives everybody some mana back. */
    recover(): void {
        for (const player of this.server.players()) {
            const { role, maxMp, hp } = player;
            if (hp <= 0 || role.mp >= maxMp) continue;
            role.mp = Math.min(maxMp, role.mp + Math.ceil(maxMp * rules.recovery.share));
            this.send(player, 69009, { lid: player.lid, inner: role.mp, innerMax: maxMp });
        }
    }

    enter(session: Session, role: Role): Player {
        const player = new Player(role, session);
        this.server.instances.back(player);
        if (player.hp <= 0 || !this.fields.has(role.map)) {
            Object.assign(role, this.server.data.home, { outside: null });
            player.hp = player.maxHp;
        }
        const field = this.fieldOf(player);
        const cell = field.grid.nearest(role.x, role.y, () => false); // something may have been built where he left
        Object.assign(role, cell);
        field.add(player);
        field.run?.arrived(player);
        return player;
    }

    leave(player: Player): void {
        const field = this.fieldOf(player);
        field.remove(player);
        field.run?.cut(player);
    }

    fieldOf(player: Player): Field {
        const field = player.field ?? this.fields.get(player.role.map);
        if (!field) throw new Error(`There is no map ${player.role.map}`);
        return field;
    }

    /**
     * To the free cell nearest to a place, on this map or another one; the client is told. Whoever plays on a copy of the
     * map stays on it; `to` leads to another one.
     */
    moveTo(
        player: Player,
        map: number,
        x: number,
        y: number,
        to = player.field?.id === map ? player.field : this.fields.get(map),
    ): void {
        const from = this.fieldOf(player);
        if (!to) return;
        if (to !== from && this.holds(player)) return;
        const cell = to.grid.nearest(x, y, to.isBlocked);
        player.nextStepAt = this.now;
        if (to === from) {
            from.place(player, cell.x, cell.y);
            this.tell(from, player, 67104, { lid: player.lid, ...cell, moveBack: 0 });
            return;
        }
        from.remove(player);
        from.run?.left(player);
        player.field = this.copies.has(to) ? to : null;
        if (!to.run) player.role.outside = null;
        else if (!from.run) player.role.outside = { map: from.id, x: player.x, y: player.y };
        Object.assign(player.role, { map, ...cell });
        player.seen.clear();
        player.reachedFor = [];
        to.add(player);
        to.run?.arrived(player);
        this.showMap(player);
        this.server.mapChanged(player);
    }

    /** Whether the player may not leave for another map now; he is told so. Ask before he pays for the way. */
    holds(player: Player, map?: number): boolean {
        const isHeld = map !== player.role.map && this.fieldOf(player).run?.kind.holds?.(player) === true;
        if (isHeld) player.session.refuse('现在无法离开此地');
        return isHeld;
    }

    /** The first messages of a map: which instance it is, which map, and the player on it; then how the game stands. */
    showMap(player: Player): void {
        const { map, x, y } = player.role;
        this.server.instances.show(player);
        this.send(player, 67101, { mapId: map, x, y });
        this.send(player, 67102, { ...blankAnswer(67102), addPlayers: [playerBean(player)] });
        this.fieldOf(player).run?.greet(player);
    }

    /** Where somebody of the townsfolk stands, by the number of his place. */
    placeOfNpc(mapNpcId: number): Place | undefined {
        for (const { id, npcs } of this.server.data.maps) {
            const npc = npcs.find(one => one.mapNpcId === mapNpcId);
            if (npc) return { map: id, x: npc.x, y: npc.y };
        }
        return undefined;
    }

    send<Id extends InId>(player: Player, id: Id, ...value: AnswerArgs<Id>): void {
        if (player.session.player === player) player.session.send(id, ...value);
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

    spawn(field: Field, breed: Monster['breed'], home: { x: number; y: number }): Monster {
        const monster = new Monster(this.newLid(), breed, home);
        Object.assign(monster, field.grid.nearest(home.x, home.y, field.isBlocked));
        field.add(monster);
        return monster;
    }

    private fieldWith(monster: Monster): Field | undefined {
        for (const field of this.all()) if (field.monsters.get(monster.lid) === monster) return field;
        return undefined;
    }

    private *all(): Generator<Field> {
        yield* this.fields.values();
        yield* this.copies;
    }

    /** At most one view message a tick. */
    private look(field: Field, player: Player): void {
        const { entered, left } = field.lookAround(player);
        if (!entered.length && !left.length) return;
        const { faults, date } = this.server;
        const of = <K extends Standing['kind']>(kind: K) =>
            entered.filter((thing): thing is Extract<Standing, { kind: K }> => thing.kind === kind);
        const monsters = of('monster');
        const beanOf = (monster: Monster) => monsterBean(monster, player.side);
        const view: In<67102> = {
            ...blankAnswer(67102),
            addItems: of('drop').map(drop => dropBean(drop, date - this.now)),
            addNpcs: of('npc').map(npcBean),
            addPlayers: of('player').map(playerBean),
            addMonsters: monsters.filter(({ isMinion }) => !isMinion).map(beanOf),
            addPets: monsters.filter(({ isMinion }) => isMinion).map(beanOf),
            addEvents: of('event').map(eventBean),
        };
        if (faults.sendTwice) view.addMonsters.push(...view.addMonsters);
        this.send(player, 67102, { ...view, exitIdList: left });
        for (const tomb of of('tomb')) this.send(player, 67107, tombBean(tomb));
        if (faults.tellOfNobody) this.send(player, 69004, { lid: NOBODY, hp: 1, maxHp: 1, mp: 0, maxMp: 0 });
    }
}

export const hitPoints = (fighter: Fighter & { maxMp?: number; role?: Role }) => ({
    lid: fighter.lid,
    hp: fighter.hp,
    maxHp: fighter.maxHp,
    mp: fighter.role?.mp ?? 0,
    maxMp: fighter.maxMp ?? 0,
});
