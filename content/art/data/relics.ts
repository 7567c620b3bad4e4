import type { Weapon } from '../figures/weapons';
import { WEAPONS, type Wearable } from './wardrobe';

/** The model of a weapon alone, by the model of the man who carries it; 0: there is none. */
export function relicOf(carried: number | string): number {
    const id = Number.parseInt(String(carried), 10);
    return id && 30_000 + id;
}

/** Weapons by themselves, as windows show them large. */
export const RELICS: ReadonlyMap<number, Weapon> = new Map(
    Object.values<Wearable<Weapon>>(WEAPONS).map(({ id, look }) => [relicOf(id), look]),
);
