/** Numbers of those whom players fight, and what they leave. */

export const killExperience = (level: number): number => 5 + 5 * level;

/**
 * Fighters by level. A monster falls after three or four blows of a player of its level who wears what fits, and kills
 * an idle one in twenty seconds; the numbers jump where better gear can be worn.
 */
const MONSTER_LEVELS: readonly Pick<Breed, 'hp' | 'attack' | 'defence'>[] = [
    { hp: 65, attack: 16, defence: 2 },
    { hp: 70, attack: 18, defence: 3 },
    { hp: 75, attack: 21, defence: 4 },
    { hp: 115, attack: 28, defence: 5 },
    { hp: 120, attack: 31, defence: 6 },
    { hp: 125, attack: 33, defence: 7 },
    { hp: 130, attack: 35, defence: 8 },
    { hp: 185, attack: 50, defence: 9 },
    { hp: 195, attack: 53, defence: 10 },
    { hp: 213, attack: 55, defence: 11 },
];

export interface Breed {
    hp: number;
    attack: number;
    defence: number;
    level: number;
    experience: number;
    /** Attacks whoever comes near; the others only strike back. */
    isFierce: boolean;
    isBoss: boolean;
}

export const breed = (level: number, isFierce: boolean): Breed => ({
    ...(MONSTER_LEVELS[level - 1] ?? { hp: 200, attack: 70, defence: 10 }),
    level,
    experience: killExperience(level),
    isFierce,
    isBoss: false,
});

/** Lets others be, but takes the strength of several to fell. */
export function leader(level: number): Breed {
    const usual = breed(level, false);
    return { ...usual, hp: usual.hp * 4, attack: Math.round(usual.attack * 1.15), experience: usual.experience * 5 };
}

/** Sits in his lair and fights whoever comes near. */
export const chief = (level: number, hp: number): Breed => ({
    ...breed(level, true),
    hp,
    experience: 15 * killExperience(level),
    isBoss: true,
});

export interface Loot {
    itemId: number;
    count: number;
    /** 0 to 1. */
    chance: number;
}

export const loot = (itemId: number, chance: number, count = 1): Loot => ({ itemId, count, chance });
