/*
 * Turns the description of a person into one `Part` that builds its solids into a model. The
 * makers of the single parts run once, when the person is composed; the function that comes out
 * then runs their results in array order for each model and body it is given.
 */
import { clothes } from './clothes';
import { type Face, head } from './face';
import { type Hair, hair } from './hair';
import { type Headgear, headgear } from './headgear';
import type { Outfit } from './Outfit';
import { type Build, FEMALE, MALE, type Part } from './Skeleton';
import { type Weapon, weapon } from './weapons';

/** Everything about one person. */
export interface Person {
    face: Face;
    outfit: Outfit;
    hair?: Hair;
    headgear?: Headgear;
    weapon?: Weapon;
}

export const buildOf = ({ female }: Face): Build => (female ? FEMALE : MALE);

export const together =
    (parts: readonly Part[]): Part =>
    (model, body) => {
        for (const part of parts) part(model, body);
    };

/** A head and its clothes, without what is worn on the head. */
export function dressed({ face, outfit }: Pick<Person, 'face' | 'outfit'>): Part {
    // A face without `female` counts as male here, just as it does in `buildOf`, so clothes and
    // build agree.
    const parts = [clothes(outfit, { female: face.female ?? false, skin: face.skin }), head(face)];
    return together(parts);
}

export function person(entry: Person): Part {
    const parts = [dressed(entry)];
    if (entry.hair) parts.push(hair(entry.hair));
    if (entry.headgear) parts.push(headgear(entry.headgear));
    if (entry.weapon) parts.push(weapon(entry.weapon));
    return together(parts);
}
