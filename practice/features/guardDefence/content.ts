import { MapClass } from '#core/registries/MapClass';
import { content } from '../../../content/feature';
import { DEFENDER, defenderBreeds, defenders } from '../../../content/tables/defenders';
import { MONSTER } from '../../../content/tables/monsters';

/** The defence's instance and its map have the same number. */
export const DEFENCE = 160014;
const [KIND, DEFENCE_MAPS] = [104, MapClass.guardDefence];
const PRIZE = 3101;

export const WAVES = [
    { mid: MONSTER.bandit, count: 4 },
    { mid: MONSTER.bear, count: 6 },
    { mid: MONSTER.tiger, count: 8 },
];
/** The score that a guard needs, and how many there can be. */
export const GUARDS = {
    1: { breed: DEFENDER.militia, price: 10, most: 3 },
    2: { breed: DEFENDER.captain, price: 30, most: 1 },
} as const;

/** Waves that the player calls, guards that his score summons, and a beast that must not fall. */
export default content(() => ({
    tables: {
        monster: defenders,
        monsterWave: Object.fromEntries(WAVES.map((wave, at) => [1601 + at, wave])),
        mongenGame: Object.fromEntries(WAVES.map(({ count }, at) => [at + 1, [{ number: count }]])),
        duplicate: {
            [DEFENCE]: {
                id: DEFENCE,
                mapId: DEFENCE,
                duplicateType: KIND,
                groupId: DEFENCE,
                showName: '守护灵兽',
                condition: '6',
                totalTime: 600,
                mWaveid: '1601&1602&1603',
                showRewards: String(PRIZE),
            },
        },
    },
    global: {
        43306: Object.entries(GUARDS)
            .map(([kind, { price, most }]) => `${kind}#${price}#${most}`)
            .join('|'),
    },
    breeds: defenderBreeds,
    maps: { [DEFENCE]: { on: 'camp', name: '守护灵兽', more: { cls: DEFENCE_MAPS } } },
    trials: { [DEFENCE]: true },
}));
