import type { Row } from '#core/tables/Row';

const PER_KIND = 10;

/** In percent: what each piece of material adds, and what so many of them make together. */
export function chanceOf({ probability }: Row<'bailianCfgs'>, count: number): { each: number; all: number } {
    const each = probability / 1000;
    return { each, all: Math.round(count * each * 100) / 100 };
}

/** Every ten levels the stars begin anew. */
export const litStars = (level: number): number => (level ? ((level - 1) % PER_KIND) + 1 : 0);
