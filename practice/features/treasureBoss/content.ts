import { content } from '../../../content/feature';
import { PAY } from '../../../content/tables/instanceBoxes';
import { MONSTER } from '../../../content/tables/monsters';

export const TOMB = 160091;
/** The map of all small trials. */
const MAP = 160011;
const KIND = 115;

/** One treasure map in ten leads to a guarded tomb. */
export default content(() => ({
    tables: {
        monsterWave: { [TOMB]: { mid: MONSTER.bearKing, count: 1 } },
        duplicate: {
            [TOMB]: {
                id: TOMB,
                mapId: MAP,
                duplicateType: KIND,
                groupId: TOMB,
                showName: '古墓守将',
                tips: '古墓守将',
                condition: '1',
                totalTime: 300,
                showRewards: String(PAY.medium),
                mWaveid: String(TOMB),
            },
        },
    },
}));
