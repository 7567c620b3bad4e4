/*
 * Builds the rows of the charm, metals, strengthening stones, broken gear and champions'
 * signatures. Names, icons and qualities are matched to the ids by position, so the lists must
 * keep the same order. The first three sorts wait as fields in one record and become rows in the
 * export, while scrap and signatures are made into rows at once.
 */
import type { Quality } from '../textstyle';
import { ways } from '../ways';
import { HEAVEN_CHARM, METALS, SCRAP, SIGNATURES, STONES } from './ids';
import { type ItemFields, item, KIND } from './item';

const STRENGTHENS = 324;
/**
 * Read by position for metals and stones alike. A fourth of either would get no quality here, and
 * `item` would make it white.
 */
const QUALITIES: readonly Quality[] = ['green', 'blue', 'purple'];

/**
 * Integer keys are listed in ascending order, so the stones come as 1013, 1016 and 1019: green +3,
 * blue +6 and purple +9.
 */
const THINGS: Record<number, ItemFields> = {
    [HEAVEN_CHARM]: {
        name: '天工符',
        quality: 'purple',
        typeText: '材料',
        stack: 99,
        useType: 300,
        icon: 9040,
        description: '强化或合成时焚化此符，必定成功。',
    },
    ...Object.fromEntries(
        METALS.map((id, at) => [
            id,
            {
                name: ['精铁', '百炼钢', '寒铁精英'][at] ?? '',
                quality: QUALITIES[at],
                typeText: '材料',
                stack: 99,
                useType: 300,
                description: '反复锻打而成，可用于强化与合成。',
            },
        ]),
    ),
    ...Object.fromEntries(
        Object.entries(STONES).map(([id, level], at) => [
            id,
            {
                name: `玄铁+${level}`,
                quality: QUALITIES[at],
                typeText: '玄铁',
                stack: 99,
                useType: STRENGTHENS,
                useParameter: `1#${level}`,
                icon: 9032,
                link: '1#589#0',
                description: `在强化界面使用，将一个部位的强化等级直接提升至${level}级。`,
            },
        ]),
    ),
};

const SIGNS = 500;
/**
 * The lists of numerals and icons hold three entries, so a further signature needs one in both.
 */
const signatures = SIGNATURES.map((id, at) =>
    item(id, {
        kind: KIND.thing,
        name: `冠军签名·${['一', '二', '三'][at]}`,
        quality: 'orange',
        typeText: '签名',
        ways: id,
        useType: SIGNS,
        icon: [9071, 9073, 9072][at] ?? 0,
        description: `第${at + 1}届巅峰联赛冠军的亲笔签名。使用后激活，可镶嵌在装备上。`,
    }),
);

/** Name, position, kind and icon. */
const BROKEN = [
    ['残破护腕', 3, '护腕', 9084],
    ['残破腰带', 7, '腰带', 9087],
    ['残破战靴', 6, '靴子', 9090],
] as const;
const scrap = SCRAP.map((id, at) => {
    // An id beyond the end of `BROKEN` takes the bracers' entry.
    const [name, slot, typeText, icon] = BROKEN[at] ?? BROKEN[0];
    const worth = { rank: 1, power: 1, equipClass: 1, attributes: '6#1|7#1', smelting: '499#30', recycling: '499#10' };
    return item(id, {
        ...worth,
        kind: KIND.equipment,
        name,
        slot,
        typeText,
        icon,
        description: '可投入熔炉，炼出铁料。',
    });
});

/** What smiths need beyond what monsters leave. */
export const forgingThings = [
    ...Object.entries(THINGS).map(([id, fields]) =>
        item(Number(id), { kind: KIND.thing, ways: id in ways ? id : 0, ...fields }),
    ),
    ...scrap,
    ...signatures,
];
