import { MapClass } from '#core/registries/MapClass';
import { NEVER } from './conditions';
import { ITEM } from './items/ids';
import { CHIEF, MONSTER, monsters } from './monsters';
import { FIELD, LAIR } from './places';
import { drops } from './practice';
import { table } from './table';

/** On maps of this class players hear of bosses that are back. */
const OPEN_LAND = MapClass.openLand;

/** Where the chiefs sit; one of them has two hideouts. */
export const DENS: readonly (readonly [map: number, monster: number, x: number, y: number])[] = [
    [LAIR.camp, CHIEF.peiYuanshao, 14, 21],
    [LAIR.camp, CHIEF.guanHai, 28, 22],
    [LAIR.ruins, CHIEF.guanHai, 22, 28],
    [LAIR.ruins, CHIEF.boCai, 15, 20],
    [LAIR.ruins, CHIEF.zhangMancheng, 28, 19],
];

const lair = (id: number, name: string, condition: string) => ({
    id,
    name,
    cls: OPEN_LAND,
    img: String(id),
    width: 44 * 48,
    height: 44 * 32,
    homeXY: '22#39',
    automatic: 3,
    deathDrop: '0#0',
    random: 1,
    serverType: 1,
    landid: 1,
    canBuyRelive: 1,
    hereReliveCost: '10#5#30',
    alert: 1,
    condition,
    showText: `需要达到${condition}级`,
});

export const lairs = table('map', {
    [LAIR.camp]: lair(LAIR.camp, '卧牛山寨', '4'),
    [LAIR.ruins]: lair(LAIR.ruins, '落雁故垒', '7'),
});

const BOSS_POINT = 1;
const pointsOn = (lair: number) =>
    DENS.filter(([map]) => map === lair).map(([mapid, monster, x, y]) => ({
        type: BOSS_POINT,
        x,
        y,
        name: monsters[monster]?.name ?? '',
        miniicon: 2,
        mapid,
    }));

export const lairPoints = table('minimap', {
    [LAIR.camp]: pointsOn(LAIR.camp),
    [LAIR.ruins]: pointsOn(LAIR.ruins),
});

/** Kinds of maps with a boss of their own. */
const OPEN_FIELD = 1;
/** What a boss may leave, as a box that is only looked at. */
const SPOILS = { camp: 3101, ruins: 3102 };

export const bossMaps = table('mapPlay', {
    [LAIR.camp]: {
        id: LAIR.camp,
        mapType: OPEN_FIELD,
        condition: '4',
        sort: 1,
        monsterId: CHIEF.guanHai,
        showRewards: String(SPOILS.camp),
    },
    [LAIR.ruins]: {
        id: LAIR.ruins,
        mapType: OPEN_FIELD,
        condition: '7',
        sort: 2,
        monsterId: CHIEF.zhangMancheng,
        showRewards: String(SPOILS.ruins),
    },
});

/** Everything that a monster may leave for anybody, each thing once. */
const leaves = (monster: number): number[] => [...new Set((drops[monster] ?? []).map(({ itemId }) => itemId))];

const boxOf = (monster: number) => ({
    items: leaves(monster)
        .map(itemId => `${itemId}-1`)
        .join('#'),
});
export const spoils = table('box', {
    [SPOILS.camp]: boxOf(CHIEF.guanHai),
    [SPOILS.ruins]: boxOf(CHIEF.zhangMancheng),
});

/** A way to a boss, open from a level on. */
interface Way {
    id: number;
    map: number;
    x: number;
    y: number;
    name: string;
    text: string;
    level: string;
}
const way = (id: number, map: number, x: number, y: number, name: string, text: string, level: string): Way => ({
    id,
    map,
    x,
    y,
    name,
    text,
    level,
});

/** Each ends where the boss does not see the player yet. */
const WAY = {
    boss: way(151, FIELD, 48, 38, '涿水原野', '河东高岗', '8'),
    wolfKing: way(152, FIELD, 57, 20, '涿水原野', '城东大道尽头', '1'),
    boarKing: way(153, FIELD, 20, 15, '涿水原野', '城西粮田', '2'),
    bearKing: way(154, FIELD, 50, 62, '涿水原野', '东南密林', '6'),
    rebelGiant: way(155, FIELD, 6, 49, '涿水原野', '黄巾营寨', '8'),
    peiYuanshao: way(156, LAIR.camp, 20, 26, '卧牛山寨', '西侧大帐', '4'),
    guanHai: way(157, LAIR.camp, 23, 28, '卧牛山寨', '东侧大帐', '6'),
    guanHaiToo: way(158, LAIR.ruins, 22, 35, '落雁故垒', '故垒南口', '7'),
    boCai: way(159, LAIR.ruins, 21, 20, '落雁故垒', '西侧残碑', '8'),
    zhangMancheng: way(160, LAIR.ruins, 22, 19, '落雁故垒', '东侧祭坛', '9'),
};

export const waysToBosses = table(
    'deliver',
    Object.fromEntries(
        Object.values(WAY).map(({ id, map, x, y, name, text, level }) => [
            id,
            { id, toMapId: map, x, y, showName: name, showText: text, condition: level },
        ]),
    ),
);

/** Who is listed, and the ways there. */
const BOSS = {
    chengYuanzhi: [MONSTER.boss, WAY.boss],
    wolfKing: [MONSTER.wolfKing, WAY.wolfKing],
    boarKing: [MONSTER.boarKing, WAY.boarKing],
    bearKing: [MONSTER.bearKing, WAY.bearKing],
    rebelGiant: [MONSTER.rebelGiant, WAY.rebelGiant],
    peiYuanshao: [CHIEF.peiYuanshao, WAY.peiYuanshao],
    guanHai: [CHIEF.guanHai, WAY.guanHai, WAY.guanHaiToo],
    boCai: [CHIEF.boCai, WAY.boCai],
    zhangMancheng: [CHIEF.zhangMancheng, WAY.zhangMancheng],
} satisfies Record<string, readonly [monster: number, ...ways: Way[]]>;

type Listed = keyof typeof BOSS;
type BossRow = NonNullable<ReturnType<typeof rowOf>>;

/** Row of one boss on a list; `grade`: the tab that shows it. */
function rowOf(type: number, type1: number, type2: number, name: Listed) {
    const [monster, ...ways]: readonly [number, ...Way[]] = BOSS[name];
    return {
        type,
        type1,
        type2,
        condition: '1',
        typeName: monsters[monster]?.name ?? '',
        showid: String(monster),
        showReward: leaves(monster).join('#'),
        deliver: ways.map(({ id }) => id).join('#'),
        mapid: ways.map(({ map }) => map).join('#'),
    };
}

/** The list of a category: bosses by grade. */
const list = (
    category: number,
    grades: readonly (readonly Listed[])[],
    more: (row: BossRow, name: Listed) => object = () => ({}),
) =>
    Object.fromEntries(
        grades.flatMap((names, at) =>
            names.map((name, i) => {
                const row = rowOf(100 * category + 20 * at + i + 1, category, at + 1, name);
                return [row.type, { ...row, ...more(row, name) }] as const;
            }),
        ),
    );

const HINTS: Partial<Record<Listed, string>> = {
    chengYuanzhi: '聚众五万，屯于河东高岗，击败后掉落<font color="#ffe440">渠帅令牌</font>。',
    zhangMancheng: '据守故垒祭坛，击败后掉落<font color="#ffe440">军官宝箱</font>。',
    boCai: '善用火攻，近身时多备药品。',
};
const withHint = (_row: object, name: Listed) => ({ txt: HINTS[name] ?? '', txt2: '首领死亡后会在原处重新现身。' });

/** Where only one boss of a map counts: on his own map. */
const atHome = ({ deliver, mapid }: BossRow) => ({
    deliver: deliver.split('#')[0] ?? '',
    mapid: mapid.split('#')[0] ?? '',
});

const WELFARE = { drops: 1 };
/** "item#count#corner mark&…" */
const asPrizes = ({ showReward }: BossRow) => ({
    showReward: showReward
        .split('#')
        .map(itemId => `${itemId}#${WELFARE.drops}#0`)
        .join('&'),
});

const CHIEFS: readonly Listed[] = ['peiYuanshao', 'guanHai', 'boCai', 'zhangMancheng'];

/** Instances that lead to a chief in his lair, a few times a day: the sky coffins, and those of personal bosses. */
const COFFINS = { peiYuanshao: 28101, guanHai: 28102, boCai: 28103, zhangMancheng: 28104 };
const PERSONAL = { peiYuanshao: 28201, guanHai: 28202, zhangMancheng: 28203 };
/** No list shows this category: it only tells who waits in an instance. */
const ALONE = 99;

export const bossLists = table('bossTiaoZhan', {
    ...list(6, [
        ['wolfKing', 'boarKing'],
        ['bearKing', 'rebelGiant'],
    ]),
    ...list(7, [
        ['wolfKing', 'boarKing', 'peiYuanshao'],
        ['bearKing', 'guanHai', 'rebelGiant', 'boCai', 'chengYuanzhi', 'zhangMancheng'],
    ]),
    ...list(8, [['chengYuanzhi', 'zhangMancheng', 'boCai']], withHint),
    ...list(10, [['rebelGiant', 'bearKing']]),
    ...list(11, [CHIEFS], atHome),
    ...list(12, [CHIEFS], (row, name) => ({
        ...atHome(row),
        typeName: `#${row.typeName}`,
        duplicateid: COFFINS[name as keyof typeof COFFINS],
        openCondition: '4',
        txt: HINTS[name] ?? '黄巾余党藏身之处。',
    })),
    ...list(13, [['chengYuanzhi', 'boCai', 'zhangMancheng']], atHome),
    ...list(14, [CHIEFS], atHome),
    ...list(15, [['guanHai', 'zhangMancheng']], atHome),
    ...list(16, [['peiYuanshao', 'zhangMancheng']], (row, name) => ({ ...atHome(row), ...withHint(row, name) })),
    ...list(17, [['wolfKing', 'boarKing', 'bearKing', 'rebelGiant']]),
    ...list(18, [['boCai', 'zhangMancheng']]),
    ...list(
        19,
        [
            ['wolfKing', 'bearKing', 'peiYuanshao'],
            ['guanHai', 'boCai', 'zhangMancheng'],
        ],
        atHome,
    ),
    ...list(20, [['peiYuanshao', 'guanHai']], (row, name) => ({
        ...atHome(row),
        ...asPrizes(row),
        txt: HINTS[name] ?? '每日前几次击败时掉落归你所有。',
    })),
    ...list(23, [['boarKing', 'bearKing', 'guanHai', 'boCai', 'chengYuanzhi']]),
    ...list(24, [['boCai', 'zhangMancheng']]),
    ...list(25, [['guanHai', 'zhangMancheng']]),
    ...list(ALONE, [['peiYuanshao', 'guanHai', 'zhangMancheng']], (row, name) => ({
        ...atHome(row),
        duplicateid: PERSONAL[name as keyof typeof PERSONAL],
    })),
});

const KIND = { coffin: 120, personal: 119 };

const instance = (name: Listed, id: number, duplicateType: number, showName: string) => ({
    id,
    mapId: BOSS[name][1].map,
    duplicateType,
    groupId: id,
    totalTime: 600,
    showName,
    tips: showName,
    condition: BOSS[name][1].level,
    showRewards: String(name === 'zhangMancheng' || name === 'boCai' ? SPOILS.ruins : SPOILS.camp),
});

const instances = (kind: number, showName: string, ids: Partial<Record<Listed, number>>) =>
    Object.entries(ids).map(([name, id]) => [id, instance(name as Listed, id, kind, showName)] as const);

export const bossInstances = table(
    'duplicate',
    Object.fromEntries([
        ...instances(KIND.coffin, '天棺之战', COFFINS),
        ...instances(KIND.personal, '个人首领', PERSONAL),
    ]),
);

/** "monster#count&…", and where each of them lives. */
const bounty = (type: number, typeName: string, condition2: string, prey: readonly [number, number, string][]) => ({
    type,
    typeName,
    condition: condition2,
    condition2,
    monsterId: prey.map(([monster, count]) => `${monster}#${count}`).join('&'),
    tips: prey.map(([, , where]) => `出没于<font color="#8c2018">${where}</font>`).join('&'),
});

export const bounties = table('xuanShang', {
    1: {
        ...bounty(1, '初出茅庐', '1', [
            [MONSTER.wolf, 6, '城东大道'],
            [MONSTER.boar, 4, '城西粮田'],
        ]),
        reward: `${ITEM.boundGold}#300&${ITEM.smallPotion}#10&${ITEM.flyingSwallow}#2`,
    },
    2: {
        ...bounty(2, '为民除害', '4', [
            [MONSTER.bandit, 8, '南下官道'],
            [MONSTER.boarKing, 1, '城西粮田'],
            [CHIEF.peiYuanshao, 1, '卧牛山寨'],
        ]),
        reward: `${ITEM.boundGold}#800&${ITEM.potion}#10&${ITEM.skillBook}#5`,
    },
    3: {
        ...bounty(3, '讨伐黄巾', '8', [
            [MONSTER.rebel, 12, '黄巾营寨'],
            [CHIEF.boCai, 1, '落雁故垒'],
            [MONSTER.boss, 1, '河东高岗'],
        ]),
        reward: `${ITEM.boundGold}#2000&${ITEM.officerBox}#1&${ITEM.runeStone}#10`,
        showtype: 2,
    },
});

/** Tabs of the magic-treasure maps: the first one that is open is shown. */
export const treasureMaps = table('jingjietab', {
    1: { index: 3, namebtn: '上古遗迹', conditions: NEVER },
    2: { index: 2, namebtn: '骰王秘境', conditions: '10' },
    3: { index: 1, namebtn: '试炼之地', conditions: '7' },
    4: { index: 0, namebtn: '境界地图' },
});

/** Grade tabs: labels, and the levels from which they show. */
const GRADES = { names: '1#初出江湖&2#威震一方', conditions: '1#1|2#6' };
const ONE_GRADE = { names: '1#全部', conditions: '1#1' };
/** The lists that have the first kind of tabs, and those with a single one: setting of the labels, of the conditions. */
const [TWO, ONE] = [
    [[37101, 37102]],
    [
        [37103, 37104],
        [37105, 37106],
        [43223, 43224],
        [43294, 43295],
        [43403, 43404],
        [43451, 43452],
        [43454, 43455],
        [43482, 43483],
    ],
] as const;

/** Settings of `global` for the boss lists. */
export const bossSettings: Record<number, string> = {
    ...Object.fromEntries(
        [...TWO.map(pair => [pair, GRADES] as const), ...ONE.map(pair => [pair, ONE_GRADE] as const)].flatMap(
            ([[names, conditions], grades]) => [
                [names, grades.names],
                [conditions, grades.conditions],
            ],
        ),
    ),
    43375: '1#初窥天命&2#逆天改命',
    43376: '1#1|2#6',
    42799: '1#守卫', // this pair of lists has its own form
    42800: '1#1',
    43250: '19#2#50#3#3|20#2#50#0#5', // ownership claims: kind, item, price, most bought, free
};
