import { content } from '../../../content/feature';
import { PAY } from '../../../content/tables/instanceBoxes';
import { CHIEF, MONSTER } from '../../../content/tables/monsters';

/** The first floor; its map has the same number. */
export const CAVE = 160041;
const KIND = 208;
export const FLOORS = [
    { mid: MONSTER.bearKing, box: PAY.small, name: '火麒麟洞·一层' },
    { mid: CHIEF.guanHai, box: PAY.medium, name: '火麒麟洞·二层' },
    { mid: CHIEF.boCai, box: PAY.large, name: '火麒麟洞·三层' },
];

/** The search for the fire dragon: a boss on each floor, and a reward before the next one. */
export default content(() => ({
    tables: {
        monsterWave: Object.fromEntries(FLOORS.map(({ mid }, at) => [CAVE + at, { mid, count: 1 }])),
        duplicate: Object.fromEntries(
            FLOORS.map(({ name, box }, at) => {
                const id = CAVE + at;
                const shown = { showName: name, tips: name, showRewards: String(box), totalTime: 300 };
                return [
                    id,
                    {
                        id,
                        mapId: CAVE,
                        duplicateType: KIND,
                        groupId: CAVE,
                        condition: '7',
                        mWaveid: String(id),
                        ...shown,
                    },
                ];
            }),
        ),
    },
    maps: { [CAVE]: { on: 'ruins', name: '火麒麟洞' } },
    trials: { [CAVE]: true },
}));
