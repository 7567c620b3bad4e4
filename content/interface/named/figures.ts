import { MONSTERS } from '../../art/data/monsters';
import { TOWNSFOLK } from '../../art/data/townsfolk';

const CAREERS = ['warrior', 'mage', 'taoist'];

/** The still picture of a hero, by "career_sex". */
export const heroFigure = (key: string): string => {
    const [career, sex] = key.split('_').map(Number);
    return `fig_${CAREERS[(career ?? 1) - 1]}${sex === 2 ? '_woman' : ''}`;
};

/** People and monsters as pictures for pages. */
export const FIGURES: readonly string[] = [
    ...[1, 2, 3].flatMap(career => [1, 2].map(sex => heroFigure(`${career}_${sex}`))),
    ...[...Object.keys(MONSTERS), ...Object.keys(TOWNSFOLK)].map(name => `fig_${name}`),
];
