import { MapClass } from '#core/registries/MapClass';
import { content } from '../../../content/feature';

/** The instance and its map have the same number. */
export const DUEL = 160207;
/** Clients follow it by nothing, and know its map by this class. */
const [KIND, MAPS] = [2, MapClass.duel];
const NO_REVIVAL = 2;

/** One against one, until one of them falls. */
export default content(() => ({
    tables: {
        duplicate: {
            [DUEL]: {
                id: DUEL,
                mapId: DUEL,
                duplicateType: KIND,
                groupId: DUEL,
                showName: '单人擂台',
                tips: '单人擂台',
                condition: '5',
                totalTime: 180,
            },
        },
    },
    maps: { [DUEL]: { on: 'arena', name: '擂台', more: { cls: MAPS, canBuyRelive: NO_REVIVAL } } },
    battles: { [DUEL]: true },
}));
