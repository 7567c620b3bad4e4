import type { Quality } from './textstyle';

/** Things that are used up when something grows. The general store has them, and monsters leave some. */
export const MATERIAL = {
    starSand: 1221,
} as const;

export interface Material {
    id: number;
    name: string;
    quality: Quality;
    icon: number;
    /** In the general store. */
    gold: number;
    description: string;
}

export const materials: readonly Material[] = [
    {
        id: MATERIAL.starSand,
        name: '星砂',
        quality: 'blue',
        icon: 9024,
        gold: 40,
        description: '陨星碎裂而成的细砂，可点亮命星。',
    },
];

/** Its row in the store: the first ones are taken by potions and the like. */
export const offerOf = ({ id }: Material): number => id - 1000;
