/*
 * Defines one recipe that turns a treasure, with iron and gold, into the next of its line, and
 * offers it as a service of the inventor.
 */
import { content } from '../../../content/feature';
import { price } from '../../../content/tables/growing';
import { ITEM } from '../../../content/tables/items/ids';
import { treasureId } from '../../../content/tables/items/treasures';
import { MASTER } from '../../../content/tables/masters';

const [TYPE, RECIPE] = [910, 91_001];
const GLAIVE = 330;
/**
 * Shared by both tables, so the entry under the type and the one under the id can't differ in cost
 * or product.
 */
const row = {
    id: RECIPE,
    itemid1: price([treasureId(GLAIVE, 1), 1], [ITEM.meteorIron, 10], [ITEM.boundGold, 3000]),
    product: price([treasureId(GLAIVE, 2), 1]),
};

/** A weapon that its owner has made into a better one, while it is worn. */
export default content(() => ({
    tables: {
        compound: {
            [TYPE]: { 1: [{ ...row, type: TYPE, page1: 1, page2: 1, page3: 1, probability: 10_000, prompt: 1 }] },
        },
        compound_id: { [RECIPE]: row },
    },
    opens: { 1460: { 0: 4 } },
    services: { [MASTER.inventor]: { 升炼神兵: `1#1460#${RECIPE}` } },
}));
