import { content } from '../../../content/feature';
import { GUILD_GROUND } from '../../../content/tables/places';

const KIND = 107;

/** The treasure ground that a guild opens for all its members. */
export default content(() => ({
    tables: {
        duplicate: {
            [GUILD_GROUND]: {
                ...{ id: GUILD_GROUND, mapId: GUILD_GROUND, duplicateType: KIND, groupId: GUILD_GROUND },
                ...{ showName: '行会宝地', tips: '行会宝地', condition: '1', totalTime: 900 },
            },
        },
    },
    maps: { [GUILD_GROUND]: { on: 'ruins', name: '行会宝地' } },
}));
