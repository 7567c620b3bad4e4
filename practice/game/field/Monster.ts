import type { Spot } from '../data';
import { directionOf, rules, stepTime } from '../rules';
import type { Field } from './Field';
import { findWay } from './findWay';
import { distance } from './Grid';
import type { Buff, Fighter, Thing } from './things';

const SEARCH_PAUSE = 2000;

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
    side = 0;
    /** It attacks whoever comes near. */
    isFierce: boolean;
    /** It never leaves its place. */
    isStill = false;
    /** Its side loses with it; it strikes nobody. */
    isWard = false;
    /** Its run has brought it: it never returns. */
    isGuest = false;
    /** The role whose it is; 0: nobody's. Its owner never attacks it. */
    master = 0;
    /** The guild that has brought it; 0: none. */
    guild = 0;
    /** Whoever has struck it first, where that counts: what it leaves is his. */
    owner: Fighter | null = null;
    /** It was summoned: its master's blows pass it, and it stands in nobody's way. */
    readonly isMinion: boolean = false;
    /** It minds nobody and only goes its way. */
    isCart = false;
    /** How far it strikes. */
    reach = 1;
    /** Where it marches, place by place; whom it meets it fights first. */
    way: Spot[] = [];
    private isGoingHome = false;
    /** Ticks until it has forgotten the last blow; before that it does not heal. */
    private alarm = 0;
    private nextStep = 0;
    private nextStroll = 0;
    private nextBlow = 0;
    /** Cells around what stood in its way. */
    private detour: Spot[] = [];
    private nextSearch = 0;

    constructor(
        readonly lid: number,
        readonly breed: Breed,
        public home: Spot,
    ) {
        this.name = breed.name;
        this.isFierce = breed.isFierce;
        this.hp = breed.hp;
        this.maxHp = breed.hp;
        this.attack = breed.attack;
        this.defence = breed.defence;
        this.x = home.x;
        this.y = home.y;
    }

    /** On its way home it minds nobody until it is half-way there. */
    hurtBy(attacker: Fighter): void {
        if (this.isStill || this.isCart) return;
        this.alarm = rules.monsterAlarm / rules.tick;
        if (this.isGoingHome && distance(this, this.home) > rules.chaseRange / 2) return;
        this.isGoingHome = false;
        this.target = attacker;
    }

    tick(field: Field, world: MonsterWorld): void {
        if (this.isWard) return;
        if (this.isCart) return this.way.length ? this.march(field, world) : undefined;
        if (this.isStill) {
            const target = field.nearestFoe(this, this.reach);
            if (target) this.strike(world, target);
            return;
        }
        if (this.alarm > 0) this.alarm--;
        if (this.isGoingHome) {
            if (distance(this, this.home) > 1) this.step(field, world, this.home, 2);
            else if (!this.alarm) this.arriveHome(world);
            return;
        }
        if (this.target) {
            const { target } = this;
            const isLost = target.hp <= 0 || !field.find(target.lid) || field.grid.isSafe(target.x, target.y);
            if (isLost || distance(this, this.home) > rules.chaseRange) {
                this.target = null;
                this.isGoingHome = true;
            } else if (distance(this, target) <= this.reach) this.strike(world, target);
            else this.step(field, world, target, distance(this, target) > 3 ? 2 : 1);
            return;
        }
        if (this.isFierce) {
            this.target = field.nearestFoe(this, rules.sightRange) ?? null;
            if (this.target) return;
        }
        if (this.way.length) return this.march(field, world);
        if (world.now >= Math.max(this.nextStroll, this.nextStep)) this.wander(field, world);
    }

    /** Wherever it is led away, it comes back to its way there. */
    private march(field: Field, world: MonsterWorld): void {
        const [next] = this.way;
        if (next && distance(this, next) > 1) this.step(field, world, next, 1);
        else this.way.shift();
        this.home = { x: this.x, y: this.y };
    }

    private arriveHome(world: MonsterWorld): void {
        this.isGoingHome = false;
        if (this.hp === this.maxHp) return;
        this.hp = this.maxHp;
        world.healed(this);
    }

    protected strike(world: MonsterWorld, target: Fighter): void {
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

    /** One step towards `goal`, around whatever is in the way. */
    protected step(field: Field, world: MonsterWorld, goal: Spot, mode: 1 | 2): void {
        if (world.now < this.nextStep) return;
        const isFree = ({ x, y }: Spot): boolean => field.isFree(x, y);
        const ahead = { x: this.x + Math.sign(goal.x - this.x), y: this.y + Math.sign(goal.y - this.y) };
        const [next = ahead] = this.detour;
        const isAstray = distance(this.detour.at(-1) ?? goal, goal) > 2;
        if (isAstray || !isFree(next)) this.detour = this.findDetour(field, world, goal);
        const first = this.detour.shift() ?? ahead;
        if (!isFree(first)) {
            this.nextStep = world.now + 400;
            return;
        }
        const second = { x: 2 * first.x - this.x, y: 2 * first.y - this.y };
        const isStraight = this.detour[0] ? distance(this.detour[0], second) === 0 : distance(this, goal) > 2;
        const isRun = mode === 2 && isStraight && isFree(second);
        if (isRun) this.detour.shift();
        const { x, y } = isRun ? second : first;
        this.go(field, world, x, y, isRun ? 2 : 1);
    }

    /** Whoever finds none, as in a crowd, looks again after a while. */
    private findDetour(field: Field, world: MonsterWorld, goal: Spot): Spot[] {
        if (world.now < this.nextSearch) return [];
        const way = findWay(field, this, goal, 1);
        if (!way.length) this.nextSearch = world.now + SEARCH_PAUSE;
        return way;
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

export const isMonster = (thing: Thing): thing is Monster => thing.kind === 'monster';
