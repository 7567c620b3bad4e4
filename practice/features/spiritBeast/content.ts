import { MODEL } from '../../../content/art/data/catalog';
import { content } from '../../../content/feature';
import { breed } from '../../../content/tables/fighters';

export const BEAST = 1911;
/** The kind of creatures that players summon. */
const SUMMONED = 10;

/** The wolf that Taoists summon. */
export default content(() => ({
    tables: {
        monster: {
            [BEAST]: {
                id: BEAST,
                name: '灵狼',
                model: MODEL.monster.wolf,
                type: SUMMONED,
                show: 85,
                minshow: 85,
                shadow: '1',
                hpshow: 1,
            },
        },
    },
    breeds: { [BEAST]: { ...breed(1, false), experience: 0 } },
}));
