import { content } from '../../../content/feature';
import { PAY } from '../../../content/tables/instanceBoxes';
import { MONSTER } from '../../../content/tables/monsters';
import { HERALD } from '../../../content/tables/npcIds';

export const ACTIVATION = 151;
/** The side hall, whose map has the same number, and the main hall. */
export const HALLS = {
    160061: { kind: 76, name: '藏金阁·偏殿', box: PAY.small, guard: [MONSTER.skeleton, 6], wave: 160061 },
    160062: { kind: 77, name: '藏金阁·主殿', box: PAY.large, guard: [MONSTER.rebel, 8], wave: 160062 },
} as const;
const MAP = 160061;

/** Two halls, each entered once a day. */
export default content(() => ({
    tables: {
        monsterWave: Object.fromEntries(
            Object.values(HALLS).map(({ wave, guard: [mid, count] }) => [wave, { mid, count }]),
        ),
        duplicate: Object.fromEntries(
            Object.entries(HALLS).map(([id, { kind, name, box, wave }]) => [
                id,
                {
                    id: Number(id),
                    mapId: MAP,
                    duplicateType: kind,
                    groupId: Number(id),
                    showName: name,
                    tips: name,
                    condition: '7',
                    totalTime: 300,
                    showRewards: String(box),
                    mWaveid: String(wave),
                },
            ]),
        ),
        recharge: { [ACTIVATION]: { id: ACTIVATION, rmb: 30, desc: '金阁令', type: 1 } },
    },
    global: { 43003: `1#${Object.keys(HALLS).join('#')}` },
    opens: { 1444: { 0: 7 } },
    services: { [HERALD.gatekeeper]: { 藏金阁: '1#1444' } },
    maps: { [MAP]: { on: 'ruins', name: '藏金阁' } },
}));
