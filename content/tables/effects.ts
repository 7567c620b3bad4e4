import { MODEL } from '../art/data/catalog';
import { EFFECTS, type Effect } from '../art/data/effects';
import { table } from './table';

/** Every effect of the art has the number of its model. */
export const EFFECT = MODEL.effect;

/** Around the icon in a slot, instead of somebody. */
const IN_SLOT = { show: 45, x: 30, y: 50 };

/** Light is added to what lies below it. */
const blendOf = ({ solid }: Effect): string => (solid ? '' : 'add');

export const effects = table(
    'effect',
    Object.fromEntries(
        Object.values<Effect>(EFFECTS).map(effect => [
            effect.id,
            {
                model: effect.id,
                action: 1,
                dir: 0,
                show: 100,
                blendmode: blendOf(effect),
                ...(effect === EFFECTS.gemGlow && IN_SLOT),
            },
        ]),
    ),
);
