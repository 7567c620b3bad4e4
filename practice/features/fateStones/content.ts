/*
 * Turns the stones from `kinds` into things with attributes and a recycling value, and adds the
 * tables for hunting, slots, levels, chances and melting. It also fills the store that sells
 * stones for essence and lets three monsters drop them. Things, goods, drops and the recipe are
 * derived from `fateStones`, so a star added there appears in them.
 */
import { content } from '../../../content/feature';
import { loot } from '../../../content/tables/fighters';
import { price } from '../../../content/tables/growing';
import { MATERIAL } from '../../../content/tables/materials';
import { MONSTER } from '../../../content/tables/monsters';
import { goodsOf } from '../../../content/tables/selling';
import { fateChances, fateHunts, fateSlots, fateStoneLevels, fateStones } from './kinds';

const FATE_STONE = 12;
/** Stones with the same use don't work together. */
const FIRST_USE = 600;
/**
 * A stone of this grade can't be melted, since the result must lie one grade above the lowest of
 * the three.
 */
const BEST = 5;
const melted = fateStones.filter(({ grade }) => grade < BEST).map(({ id }) => `${id}#1`);
const results = fateStones.filter(({ grade }) => grade > 1).map(({ id }) => `${id}#1`);

/** What is left of recycled stones, and the store that takes it: of each grade, the price; the others are only hunted. */
const [ESSENCE, EXCHANGE] = [20009368, 132];
/**
 * Recycling brings as much essence as the stone's grade, so one of grade 2 costs what three of
 * grade 2 bring, and one of grade 3 takes seven of grade 3, which bring 21.
 */
const PRICES: Readonly<Record<number, number>> = { 2: 6, 3: 20 };
/**
 * A grade without a price gives an empty list, which `flatMap` drops, so grades 1, 4 and 5 are not
 * for sale.
 */
const exchanged = fateStones.flatMap(({ id, name, grade }) => {
    const cost = PRICES[grade];
    return cost ? { name, things: price([id, 1]), cost, money: ESSENCE, limit: '1#1' } : [];
});

/** Stones that are hunted, worn in a chart, strengthened, and melted three into one. */
export default content(() => ({
    things: Object.fromEntries(
        fateStones.map(({ id, kind, grade, name, quality, icon, worth }) => [
            id,
            {
                kind: FATE_STONE,
                name,
                quality,
                icon,
                typeText: '命石',
                useType: FIRST_USE + kind,
                rank: grade,
                power: 100 * grade,
                attributes: worth(0),
                recycling: price([MATERIAL.fateCrystal, grade], [ESSENCE, grade]),
                description: '凝聚星力的命石，可嵌入命格；三枚可熔成一枚更高阶的命石，回收可得命晶与命石精华。',
            },
        ]),
    ),
    tables: {
        store: goodsOf(EXCHANGE, ...exchanged),
        lieming: fateHunts,
        liemingcankong: fateSlots,
        liemingshengji: fateStoneLevels,
        liemingyulan: fateChances,
        lieminghecheng: { 1: { id: 1, itemCareer: melted.join('|'), product: results.join('&') } },
        lang: {
            2843: '命石须嵌入命格方能生效，同类命石只可嵌入一枚。\n命格随等级逐个开启。多余的命石可回收为命晶。',
            2845: '放入三枚命石，可熔成一枚新的命石。\n新命石比三枚中最低者高一阶，种类随机。',
        },
    },
    drops: Object.fromEntries(
        [MONSTER.wolfKing, MONSTER.bearKing, MONSTER.boss].map((monster, at) => [
            monster,
            fateStones.filter(({ grade }) => grade === at + 2).map(({ id }) => loot(id, 0.15)),
        ]),
    ),
    opens: { 568: { 0: 2 }, 589: { 2: 2 } },
}));
