import type { Bonus, PracticeData } from './data';
import type { Role } from './Role';

/** What a role's level and gear make of it. */
export function bodyOf(
    data: PracticeData,
    role: Role,
): { maxHp: number; maxMp: number; attack: number; defence: number } {
    const parts: Bonus[] = [
        data.growth(role.career, role.level),
        ...Object.values(role.worn).map(({ itemId }) => data.bonus(itemId)),
    ];
    const sum = (name: keyof Bonus): number => parts.reduce((total, part) => total + part[name], 0);
    return { maxHp: sum('hp'), maxMp: sum('mp'), attack: sum('attack'), defence: sum('defence') };
}
