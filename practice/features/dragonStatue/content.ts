import { MODEL } from '../../../content/art/data/catalog';
import { content } from '../../../content/feature';
import { TOWN } from '../../../content/tables/places';

/** Clients know by this number that the dragon is called there. */
const PRIESTESS = 3001;
/** Minutes for which the dragon stays with the player, once a day. */
export const MINUTES = 30;

/** The divine dragon protects whoever asks for it. */
export default content(() => ({
    townsfolk: [
        {
            id: PRIESTESS,
            title: '祠祝·云娘',
            name: '云娘',
            model: MODEL.npc.maiden,
            at: [TOWN, 56, 32],
            says: `神龙有灵。&神龙有灵，诚心者每日可得其护佑${MINUTES}分钟，攻击大增。`,
            more: { button: '祈求神龙护佑', little: '龙祠' },
        },
    ],
}));
