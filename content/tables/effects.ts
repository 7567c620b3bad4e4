import { MODEL } from '../art/data/catalog';
import { table } from './table';

/** Every effect of the art has the number of its model. */
export const EFFECT = MODEL.effect;

export const effects = table(
    'effect',
    Object.fromEntries(Object.values(EFFECT).map(model => [model, { model, action: 1, dir: 0, show: 100 }])),
);
