import type { Role } from '../Role';
import type { Fighter } from './things';

/** A role on a map, whether a person or a neighbour plays it. */
export class Player implements Fighter {
    readonly kind = 'player';
    /** What the player has in view. */
    seen = new Set<number>();
    maxHp = 1;
    maxMp = 1;
    attack = 1;
    defence = 0;
    dir = 4;
    /** 0 peace … 4 everybody; whoever has 4 may be struck and strikes. */
    fightMode = 0;
    deaths = 0;
    nextStepAt = 0;
    nextBlowAt = 0;
    /** Skill -> when it may be cast again. */
    readonly cooldowns = new Map<number, number>();

    constructor(readonly role: Role) {}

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
