import type { Attributes } from '../data';

/** Such a part of attributes, as what makes others stronger adds it: at least a point of each. */
export const partOf = (attributes: Attributes, part: number): Attributes =>
    attributes.map(([id, value]) => [id, Math.ceil(value * part)] as const);
