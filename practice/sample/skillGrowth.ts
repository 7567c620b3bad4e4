import {
    AWAKENED,
    awakeningSuits,
    awakenings,
    INSCRIBED,
    inscriptionSuits,
    inscriptions,
} from '../../content/tables/skillGrowth';
import type { Attributes, SkillGrowthData } from '../game/data';
import { attributesIn, shares } from './items';

type Suits = Record<string | number, { lv?: string; attribute?: string }>;

/** The last row whose first number is reached. */
const suitOf = (suits: Suits, reached: number): Attributes =>
    attributesIn(
        Object.values(suits)
            .filter(({ lv }) => Number.parseInt(lv ?? '', 10) <= reached)
            .at(-1)?.attribute,
    );

const steps = (level: number, { every, percent }: { every: number; percent: number }): number =>
    (Math.floor(level / every) * percent) / 100;

export const skillGrowth: SkillGrowthData = {
    awakening(skill, level) {
        const row = awakenings[skill]?.[level];
        return row && { cost: shares(row.cost), attributes: attributesIn(row.attribute) };
    },
    inscription(type, level, career) {
        const row = inscriptions[type]?.[level];
        const [common, ...others] = String(row?.attribute ?? '').split('&');
        return row && { cost: shares(row.cost), attributes: attributesIn([common, ...others][career - 1] ?? common) };
    },
    inscriptionTypes: Object.keys(inscriptions).map(Number),
    awakened: sum => suitOf(awakeningSuits, sum),
    inscribed: level => suitOf(inscriptionSuits, level),
    damage: (awakening, levels) =>
        (1 + steps(awakening, AWAKENED)) * (1 + steps(levels[INSCRIBED.type] ?? 0, INSCRIBED)),
};
