import type { Grid } from './field/Grid';
import type { Breed } from './field/Monster';

export interface Spot {
    readonly x: number;
    readonly y: number;
}

/** One map of the practice world and what stands on it from the start. */
export interface MapData {
    readonly id: number;
    readonly grid: Grid;
    /** Where newcomers and the revived stand. */
    readonly start: Spot;
    readonly npcs: readonly (Spot & { readonly npcId: number; readonly mapNpcId: number; readonly name: string })[];
    readonly gates: readonly (Spot & { readonly eventId: number; readonly to: Spot & { readonly map: number } })[];
    readonly monsters: readonly (Spot & { readonly breed: Breed })[];
}

/** What a role of some career has at a level, without its gear. */
export interface Growth {
    readonly hp: number;
    readonly mp: number;
    readonly attack: number;
    readonly defence: number;
    /** Experience to the next level. */
    readonly experience: number;
}

export type Bonus = Pick<Growth, 'hp' | 'mp' | 'attack' | 'defence'>;

export interface SkillData {
    readonly id: number;
    readonly mp: number;
    readonly cooldown: number;
    /** Damage in parts of the attack. */
    readonly factor: number;
    readonly range: number;
    /** How far around the target others are struck too. */
    readonly radius: number;
}

export interface Loot {
    readonly itemId: number;
    readonly count: number;
    /** 0 to 1. */
    readonly chance: number;
}

/** Everything that the practice world is told: the client's tables and the numbers that only a server knows. */
export interface PracticeData {
    readonly maps: readonly MapData[];
    readonly home: Spot & { readonly map: number };
    growth(career: number, level: number): Growth;
    /** Skills that a career knows at a level. */
    skillsAt(career: number, level: number): readonly number[];
    skill(id: number): SkillData | undefined;
    loot(monsterId: number): readonly Loot[];
    /** What a worn thing adds. */
    bonus(itemId: number): Bonus;
}
