import { ofFeatures } from '../../features';
import { petThings } from '../pets';
import { chaosGems } from './chaosGems';
import { currencies } from './currencies';
import { equipment } from './equipment';
import { forgingThings } from './forging';
import { type ItemRow, item, KIND } from './item';
import { magicWeapons } from './magic';
import { setPieces } from './sets';
import { things } from './things';
import { treasures } from './treasures';

/** Every item by its number; a row is read by position. */
export const items: Record<number, ItemRow> = Object.fromEntries(
    [
        ...currencies,
        ...things,
        ...forgingThings,
        ...treasures,
        ...magicWeapons,
        ...chaosGems,
        ...equipment,
        ...setPieces,
        ...petThings,
        ...ofFeatures('things').map(([id, fields]) => item(Number(id), { kind: KIND.thing, ...fields })),
    ].map(row => [Number(row[0]), row]),
);

/** Gear can be recycled. */
export const recycled = equipment.map(row => Number(row[0]));
