import { MapClass } from '#core/registries/MapClass';
import { content } from '../../../content/feature';
import { price } from '../../../content/tables/growing';
import { PAY, payBoxes, payThings } from '../../../content/tables/instanceBoxes';
import { ITEM } from '../../../content/tables/items/ids';
import { CHIEF, MONSTER } from '../../../content/tables/monsters';

/** The map of all trials; the first one has the same number. */
const MAP = 160011;
/** On maps of this class the super auto-fight of clients ends. */
const FOR_ONE = MapClass.trial;

interface Trial {
    name: string;
    kind: number;
    level: number;
    lasts: number;
    waves: readonly (readonly [mid: number, count: number])[];
    box: number;
}

/** What the guards of straw leave to whoever beats them all, as clients announce it, and how many talismans a packet holds. */
export const [DIAMOND, PACKET] = [3433, 3434];
export const IN_PACKET = 30;
const BOX = 2;

const wolves = [MONSTER.wolf, 10] as const;

/** Small instances for one player, told apart by what follows them on the screen. */
export const TRIALS: Readonly<Record<number, Trial>> = {
    [MAP]: {
        name: '稻草守卫',
        kind: 122,
        level: 4,
        lasts: 600,
        box: PAY.small,
        waves: [wolves, [MONSTER.boar, 10], [MONSTER.bandit, 8]],
    },
    160022: {
        name: '异火塔',
        kind: 108,
        level: 6,
        lasts: 480,
        box: PAY.medium,
        waves: [
            [MONSTER.wolfKing, 1],
            [MONSTER.boarKing, 1],
            [MONSTER.bearKing, 1],
        ],
    },
    160023: {
        name: '赞助挑战',
        kind: 137,
        level: 7,
        lasts: 300,
        box: PAY.medium,
        waves: [[MONSTER.rebel, 12]],
    },
    160025: { name: '爆装秘境', kind: 114, level: 7, lasts: 300, box: PAY.medium, waves: [[CHIEF.guanHai, 1]] },
    160026: { name: '封神台', kind: 117, level: 8, lasts: 300, box: PAY.medium, waves: [[CHIEF.boCai, 1]] },
    160027: { name: '仙境', kind: 118, level: 8, lasts: 300, box: PAY.large, waves: [[CHIEF.boCai, 1]] },
    160028: { name: '轮回地狱', kind: 131, level: 9, lasts: 300, box: PAY.large, waves: [[CHIEF.zhangMancheng, 1]] },
    160030: { name: '行会首领', kind: 134, level: 9, lasts: 300, box: PAY.large, waves: [[CHIEF.zhangMancheng, 1]] },
    160031: { name: '血炼神殿', kind: 135, level: 9, lasts: 300, box: PAY.large, waves: [[MONSTER.boss, 1]] },
};

const waveId = (trial: number | string, at: number): number => 100 * Number(trial) + at;

export default content(() => ({
    things: {
        ...payThings,
        [DIAMOND]: {
            name: '金刚石',
            quality: 'purple',
            icon: 9029,
            typeText: '珍宝',
            stack: 99,
            recycling: price([ITEM.boundGold, 600]),
            description: '坚不可摧的宝石，回收可得绑定金币。',
        },
        [PACKET]: {
            name: '真充红包',
            quality: 'orange',
            icon: 9042,
            typeText: '红包',
            stack: 99,
            useType: BOX,
            quickUse: '1',
            description: `打开可得灵符×${IN_PACKET}。`,
        },
    },
    tables: {
        box: { ...payBoxes, [PACKET]: { items: `${ITEM.lingfu}-${IN_PACKET}` } },
        monsterWave: Object.fromEntries(
            Object.entries(TRIALS).flatMap(([id, { waves }]) => [
                ...waves.map(([mid, count], at) => [waveId(id, at), { mid, count }] as const),
                [id, { mid: waves[0]?.[0] ?? 0, count: waves[0]?.[1] ?? 0 }] as const,
            ]),
        ),
        duplicate: Object.fromEntries(
            Object.entries(TRIALS).map(([key, { name, kind, level, lasts, waves, box }]) => {
                const id = Number(key);
                const mWaveid = waves.map((_, at) => waveId(id, at)).join('&');
                const shown = { showName: name, tips: name, showRewards: String(box), totalTime: lasts, mWaveid };
                return [id, { id, mapId: MAP, duplicateType: kind, groupId: id, condition: String(level), ...shown }];
            }),
        ),
    },
    maps: { [MAP]: { on: 'camp', name: '试炼之地', more: { cls: FOR_ONE } } },
    trials: Object.fromEntries(Object.keys(TRIALS).map(id => [id, true] as const)),
}));
