import { directionOf, rules, stepTime } from '../rules';
import type { Field } from './Field';
import { distance } from './Grid';
import type { Buff, Fighter, Thing } from './things';

/** What the practice world knows of a monster beyond its table row. */
export interface Breed {
    readonly id: number;
    readonly name: string;
    readonly level: number;
    readonly hp: number;
    readonly attack: number;
    readonly defence: number;
    readonly experience: number;
    /** Attacks whoever comes near; the others only strike back. */
    readonly isFierce: boolean;
    readonly isBoss: boolean;
    /** How long it stays away once it has fallen, in ms. */
    readonly away: number;
}

/** What a monster does is told to the world, which tells the players. */
export interface MonsterWorld {
    readonly now: number;
    random(): number;
    moved(monster: Monster, mode: 1 | 2): void;
    strike(monster: Monster, target: Fighter): void;
    healed(monster: Monster): void;
}

/** Wanders around its home, chases and strikes, and runs home when led too far. */
export class Monster implements Fighter {
    readonly kind = 'monster';
    readonly name: string;
    readonly maxHp: number;
    readonly attack: number;
    readonly defence: number;
    readonly criticalFactor = rules.criticalFactor;
    readonly buffs: Buff[] = [];
    hp: number;
    dir = 4;
    x: number;
    y: number;
    /** Whom it fights; the last one who hurt it wins. */
    target: Fighter | null = null;
    private isGoingHome = false;
    private nextStep = 0;
    private nextStroll = 0;
    private nextBlow = 0;

    constructor(
        readonly lid: number,
        readonly breed: Breed,
        readonly home: { readonly x: number; readonly y: number },
    ) {
        this.name = breed.name;
        this.hp = breed.hp;
        this.maxHp = breed.hp;
        this.attack = breed.attack;
        this.defence = breed.defence;
        this.x = home.x;
        this.y = home.y;
    }

    hurtBy(attacker: Fighter): void {
        if (!this.isGoingHome) this.target = attacker;
    }

    tick(field: Field, world: MonsterWorld): void {
        if (this.isGoingHome) {
            if (distance(this, this.home) <= 1) this.arriveHome(world);
            else this.step(field, world, this.home, 2);
            return;
        }
        if (this.target) {
            const { target } = this;
            const isLost = target.hp <= 0 || !field.find(target.lid) || field.grid.isSafe(target.x, target.y);
            if (isLost || distance(this, this.home) > rules.chaseRange) {
                this.target = null;
                this.isGoingHome = true;
            } else if (distance(this, target) <= 1) this.strike(world, target);
            else this.step(field, world, target, distance(this, target) > 3 ? 2 : 1);
            return;
        }
        if (this.breed.isFierce) {
            this.target =
                field.nearestPlayer(this, rules.sightRange, p => p.hp > 0 && !field.grid.isSafe(p.x, p.y)) ?? null;
            if (this.target) return;
        }
        if (world.now >= this.nextStroll) this.wander(field, world);
    }

    private arriveHome(world: MonsterWorld): void {
        this.isGoingHome = false;
        if (this.hp === this.maxHp) return;
        this.hp = this.maxHp;
        world.healed(this);
    }

    private strike(world: MonsterWorld, target: Fighter): void {
        if (world.now < this.nextBlow || world.now < this.nextStep) return;
        this.nextBlow = world.now + rules.monsterBlow;
        this.dir = directionOf(target.x - this.x, target.y - this.y);
        world.strike(this, target);
    }

    private wander(field: Field, world: MonsterWorld): void {
        const dx = Math.floor(world.random() * 3) - 1;
        const dy = Math.floor(world.random() * 3) - 1;
        const [x, y] = [this.x + dx, this.y + dy];
        const isNear = distance({ x, y }, this.home) <= rules.wanderRange;
        if ((dx || dy) && isNear && field.isFree(x, y)) this.go(field, world, x, y, 1);
        this.nextStroll = Math.max(world.now, this.nextStep) + 1500 + world.random() * 4000;
    }

    /** One step towards `goal`: straight on, else to either side of what is in the way. */
    private step(field: Field, world: MonsterWorld, goal: { x: number; y: number }, mode: 1 | 2): void {
        if (world.now < this.nextStep) return;
        const ahead = RING.findIndex(([x, y]) => x === Math.sign(goal.x - this.x) && y === Math.sign(goal.y - this.y));
        for (const turn of [0, 1, -1, 2, -2]) {
            const [dx, dy] = RING[(ahead + turn + 8) % 8] ?? [0, 0];
            if (!field.isFree(this.x + dx, this.y + dy)) continue;
            const isFar = mode === 2 && field.isFree(this.x + 2 * dx, this.y + 2 * dy) && distance(this, goal) > 2;
            const cells = isFar ? 2 : 1;
            this.go(field, world, this.x + cells * dx, this.y + cells * dy, isFar ? 2 : 1);
            return;
        }
        this.nextStep = world.now + 400;
    }

    private go(field: Field, world: MonsterWorld, x: number, y: number, mode: 1 | 2): void {
        const [dx, dy] = [x - this.x, y - this.y];
        this.dir = directionOf(dx, dy);
        field.place(this, x, y);
        const start = Math.max(this.nextStep, world.now - rules.tick); // steps join without a gap
        this.nextStep = start + stepTime(dx, dy, rules.monsterSpeed * mode);
        world.moved(this, mode);
    }
}

/** The eight neighbours, clockwise from above. */
const RING: readonly (readonly [number, number])[] = [
    [0, -1],
    [1, -1],
    [1, 0],
    [1, 1],
    [0, 1],
    [-1, 1],
    [-1, 0],
    [-1, -1],
];

export const isMonster = (thing: Thing): thing is Monster => thing.kind === 'monster';
