import { content } from '../../../content/feature';
import { DEFENDER } from '../../../content/tables/defenders';
import { MONSTER } from '../../../content/tables/monsters';

/** The client knows the defence's map by this number. */
export const DEFENCE = 160160;
const KIND = 116;
const PRIZE = 3101;

const WAVES = [
    { mid: MONSTER.wolf, count: 6 },
    { mid: MONSTER.boar, count: 6 },
    { mid: MONSTER.bandit, count: 7 },
    { mid: MONSTER.bear, count: 7 },
    { mid: MONSTER.tiger, count: 8 },
];
/** What each tower costs. */
export const TOWERS = [
    { breed: DEFENDER.arrows, price: 0 },
    { breed: DEFENDER.fire, price: 20 },
    { breed: DEFENDER.thunder, price: 50 },
];

/** Waves on a road to the beast, and towers beside it. */
export default content(() => ({
    tables: {
        monsterWave: Object.fromEntries(WAVES.map((wave, at) => [1611 + at, wave])),
        duplicate: {
            [DEFENCE]: {
                id: DEFENCE,
                mapId: DEFENCE,
                duplicateType: KIND,
                groupId: DEFENCE,
                showName: '传奇塔防',
                condition: '6',
                totalTime: 600,
                showRewards: String(PRIZE),
                mWaveid: WAVES.map((_, at) => 1611 + at).join('&'),
            },
        },
    },
    global: {
        43316: TOWERS.map(({ price }, at) => `${at + 1}#${price}`).join('|'),
        43380: String(WAVES.length),
    },
    maps: { [DEFENCE]: { on: 'arena', name: '传奇塔防' } },
    trials: { [DEFENCE]: true },
}));
