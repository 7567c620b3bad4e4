import { MODEL } from '../../../content/art/data/catalog';
import { RIDERS } from '../../../content/art/data/mounts';
import { content } from '../../../content/feature';
import { loot } from '../../../content/tables/fighters';
import { armour, attack, gains, life, price, spellArmour } from '../../../content/tables/growing';
import { ITEM } from '../../../content/tables/items/ids';
import { cardOf } from '../../../content/tables/looks';
import { MONSTER } from '../../../content/tables/monsters';
import { table } from '../../../content/tables/table';

const MOUNT = 5;
const FODDER = 1394;
const { horse, tiger, unicorn } = MODEL.mount;
/** Each stage has a look of its own and one star more than the last. */
const STAGES = [
    { name: '赤兔马', model: horse, stars: 1 },
    { name: '白虎', model: tiger, stars: 2 },
    { name: '墨麒麟', model: unicorn, stars: 3 },
];
const FIRST = 1501;

export const mounts = STAGES.flatMap(({ name, model, stars }, stage) =>
    Array.from({ length: stars }, (_, star) => ({ name, model, group: stage + 1, tarrating: star + 1 })),
).map((one, at, { length }) => {
    const id = FIRST + at;
    const level = at + 1;
    const cost = price([FODDER, 3 * level], [ITEM.boundGold, 800 * level]);
    const dec = `${level}级坐骑\n生命+${70 * level}，攻防随之提升`;
    return {
        ...one,
        id,
        level,
        dec,
        ...(level < length && {
            nextLv: id + 1,
            needCost: cost,
            selectableCost: `${cost}|${price([ITEM.lingfu, 30 * level])}`,
        }),
    };
});

/** All that a mount gives; of several that are owned, the best one counts. */
const worthOf = (level: number): string =>
    gains(...life(70 * level), ...attack(3 * level), ...armour(2 * level), ...spellArmour(2 * level));

const titles = table(
    'title',
    Object.fromEntries(
        mounts.map(({ id, name, model, level, group, tarrating }) => [
            id,
            {
                id,
                name: group > 1 ? `${name}·${tarrating}星` : name,
                type: MOUNT,
                model: String(model),
                index: id,
                quality: group + 2,
                isShow: 1,
                nbvalue: level,
                describe: worthOf(level),
                needItem: `${cardOf(FIRST)}#1`,
                showText: level > 1 ? '坐骑升星获得' : '使用坐骑卡获得',
            },
        ]),
    ),
);
export const worthById = new Map(mounts.map(({ id, level }) => [id, worthOf(level)]));

const PIECES = [
    { slot: 311, name: '马鞍', icon: 9058, gain: life(40) },
    { slot: 312, name: '马鞭', icon: 9066, gain: attack(3) },
    { slot: 313, name: '马镫', icon: 9019, gain: armour(3) },
    { slot: 314, name: '马蹄铁', icon: 9016, gain: spellArmour(3) },
];
const GRADES = ['粗制', '精制', '百炼', '御用'];
const QUALITIES = ['green', 'blue', 'purple', 'orange'] as const;
const EQUIPMENT = 2;
const pieceId = (slot: number, grade: number): number => slot * 1000 + grade;
const gears = PIECES.flatMap(piece => GRADES.map((made, at) => ({ ...piece, made, grade: at + 1 })));
/** What a mount and a companion of these levels bring together. */
export const RESONANCES = [1, 2, 3].map(level => ({ needed: [2 * level - 1, 5 * level] as const, life: 150 * level }));
/** The recipes of the window for mounts' equipment. */
const [RECIPES, PAGE] = [415, 1];
const CERTAIN = 10_000;

export default content(() => ({
    tables: {
        stronger: {
            52: {
                type: 2,
                name: '坐骑升星',
                desc: '一日千里，属性随星级提升',
                star: 4,
                link: '1|558|3',
                condition: '4',
            },
        },
        title: titles,
        equipDuanzao: {
            0: mounts.map(({ model, group, ...row }) => ({ ...row, group, type2: 1, imgstr: `word_mount_${group}` })),
        },
        compound: {
            [RECIPES]: {
                [PAGE]: gears.map(({ slot, grade }) => ({
                    id: pieceId(slot, grade),
                    type: RECIPES,
                    type2: slot,
                    page1: 1,
                    page2: PAGE,
                    page3: grade,
                    itemid1: price(
                        ...(grade > 1 ? [[pieceId(slot, grade - 1), 1] as const] : []),
                        [ITEM.ironOre, 4 * grade],
                        [ITEM.boundGold, 400 * grade],
                    ),
                    name: '马具',
                    name2: '坐骑',
                    condition: '4',
                    product: price([pieceId(slot, grade), 1]),
                    probability: CERTAIN,
                    prompt: 1,
                })),
            },
        },
        zuoqiSuit: Object.fromEntries(
            GRADES.map((made, at) => [at + 1, { name: `${made}马具`, desc: `生命+${100 * (at + 1)}` }]),
        ),
        gongmingsuit: RESONANCES.map(({ needed: [mount, pet], life: more }, at) => ({
            level: at + 1,
            gongmingSuit: `${mount}#${pet}`,
            posName: `坐骑${mount}级#侠侣${pet}级`,
            desc: `生命+${more}`,
        })),
        wayGeter: {
            [FODDER]: { name: '千里草', iconLink: '2#4' },
            [cardOf(FIRST)]: { name: '坐骑卡', iconLink: '2#4' },
        },
    },
    global: {
        42901: RIDERS.map(({ id }) => id).join('#'),
        43096: '4',
        43381: '4',
        43476: '4',
    },
    things: {
        [FODDER]: {
            name: '千里草',
            quality: 'blue',
            icon: 9077,
            typeText: '材料',
            stack: 999,
            ways: FODDER,
            description: '良驹所爱的灵草，可为坐骑升星。',
        },
        [cardOf(FIRST)]: {
            name: '坐骑卡·赤兔马',
            quality: 'purple',
            icon: 9058,
            typeText: '坐骑',
            useType: 4,
            useParameter: FIRST,
            description: '使用后获得坐骑赤兔马。',
            ways: cardOf(FIRST),
        },
        ...Object.fromEntries(
            gears.map(({ slot, grade, made, name, icon, gain }) => [
                pieceId(slot, grade),
                {
                    name: `${made}${name}`,
                    icon,
                    kind: EQUIPMENT,
                    typeText: '坐骑装备',
                    slot,
                    rank: grade,
                    level: 4,
                    quality: QUALITIES[grade - 1] ?? 'white',
                    power: 20 * grade,
                    attributes: gains(...gain.map(([id, value]) => [id, value * grade] as const)),
                },
            ]),
        ),
    },
    opens: { 375: { 0: 4 }, 558: { 3: 4 }, 461: { 0: 4 }, 848: { 0: 4 } },
    drops: {
        [MONSTER.wolf]: [loot(FODDER, 0.1)],
        [MONSTER.boar]: [loot(FODDER, 0.15)],
        [MONSTER.tiger]: [loot(FODDER, 0.25), loot(cardOf(FIRST), 0.03)],
        [MONSTER.boss]: [loot(FODDER, 1, 5), loot(cardOf(FIRST), 1)],
    },
}));
