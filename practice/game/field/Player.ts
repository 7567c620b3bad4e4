import type { Role } from '../Role';
import { Bag } from '../role/Bag';
import { type Body, bodyOf } from '../role/body';
import { Warehouse } from '../role/Warehouse';
import type { Session } from '../Session';
import type { Field } from './Field';
import type { Buff, Fighter } from './things';

/** A role on a map, whether a person or a neighbour plays it. */
export class Player implements Fighter {
    readonly kind = 'player';
    readonly bag: Bag;
    readonly warehouse: Warehouse;
    readonly buffs: Buff[] = [];
    /** What the player has in view. */
    seen = new Set<number>();
    /** Drops that the player has reached for since the last tick. */
    reachedFor: number[] = [];
    body: Body;
    maxHp: number;
    maxMp: number;
    attack: number;
    defence: number;
    dir = 4;
    /** 0 peace … 4 everybody; whoever has 4 may be struck and strikes. */
    fightMode = 0;
    deaths = 0;
    side = 0;
    /** The copy of a map on which it plays; `null`: it stands on the map that is open to all. */
    field: Field | null = null;
    guildName = '';
    /** 0: it is in no team. */
    teamId = 0;
    /** Flights on its map that cost nothing: to what it has dug up. */
    freeFlights = 0;
    nextStepAt = 0;
    nextBlowAt = 0;
    lastWordAt = Number.NEGATIVE_INFINITY;
    healedAt = Number.NEGATIVE_INFINITY;
    /** What the client was last told of each task. */
    readonly lastTaskNews = new Map<number, string>();
    /** Skills that it may cast for a while without having learnt them. */
    readonly lentSkills = new Set<number>();
    /** Skill -> when it may be cast again. */
    readonly cooldowns = new Map<number, number>();
    /** Group of things -> when one of them may be used again. */
    readonly rests = new Map<number, number>();

    constructor(
        readonly role: Role,
        readonly session: Session,
    ) {
        const { data, saves } = session.server;
        const source = { item: data.item, newId: () => saves.newId() };
        this.bag = new Bag(role, source);
        this.warehouse = new Warehouse(role.warehouse, { ...source, cells: () => role.warehouseCells });
        this.body = bodyOf(data, role);
        const { maxHp, maxMp, attack, defence } = this.body;
        this.maxHp = maxHp;
        this.maxMp = maxMp;
        this.attack = attack;
        this.defence = defence;
        role.hp = Math.min(role.hp, maxHp);
        role.mp = Math.min(role.mp, maxMp);
    }

    /** The level or the gear has changed. */
    shape(): void {
        const { maxHp, maxMp, attack, defence } = this.body;
        this.body = bodyOf(this.session.server.data, this.role);
        this.maxHp += this.body.maxHp - maxHp;
        this.maxMp += this.body.maxMp - maxMp;
        this.attack += this.body.attack - attack;
        this.defence += this.body.defence - defence;
        this.hp = Math.min(this.hp, this.maxHp);
        this.role.mp = Math.min(this.role.mp, this.maxMp);
    }

    get criticalFactor(): number {
        return this.body.criticalFactor;
    }

    get lid(): number {
        return this.role.uid;
    }
    get name(): string {
        return this.role.name;
    }
    get x(): number {
        return this.role.x;
    }
    set x(x: number) {
        this.role.x = x;
    }
    get y(): number {
        return this.role.y;
    }
    set y(y: number) {
        this.role.y = y;
    }
    get hp(): number {
        return this.role.hp;
    }
    set hp(hp: number) {
        this.role.hp = hp;
    }
}
