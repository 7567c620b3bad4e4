import { content } from '../../../content/feature';
import { breed } from '../../../content/tables/fighters';
import { companions } from '../../../content/tables/pets';
import { table } from '../../../content/tables/table';

/** Creatures that belong to somebody. */
const PET = 15;
const FIRST = 1901;

/** Each kind of companion walks as a creature of its own. */
const models = [...new Set(Object.values(companions).flatMap(({ model, type }) => (type && model ? [model] : [])))];
export const creatureOf = (model: number): number => (models.includes(model) ? FIRST + models.indexOf(model) : 0);

const creatures = table(
    'monster',
    Object.fromEntries(
        models.map(model => {
            const { name = '' } = Object.values(companions).find(row => row.model === model) ?? {};
            return [
                creatureOf(model),
                { id: creatureOf(model), name, model, type: PET, show: 70, minshow: 70, shadow: '1' },
            ];
        }),
    ),
);

/** Companions that walk behind their owners. */
export default content(() => ({
    tables: { monster: creatures },
    breeds: Object.fromEntries(models.map(model => [creatureOf(model), breed(1, false)])),
}));
