/*
 * Turns each fate stone into an item row, in the order of the table it comes from.
 */
import { fateStones } from '../fateStones';
import { price } from '../growing';
import { MATERIAL } from '../materials';
import { item } from './item';

const FATE_STONE = 12;
/** Stones with the same use don't work together. */
const FIRST_USE = 600;

/**
 * Stones of one kind share a `useType` whatever their grade; a third-grade stone has power 300.
 */
export const fateStoneItems = fateStones.map(({ id, kind, grade, name, quality, icon, worth }) =>
    item(id, {
        ...{ kind: FATE_STONE, name, quality, icon, typeText: '命石' },
        ...{ useType: FIRST_USE + kind, rank: grade, power: 100 * grade, attributes: worth(0) },
        recycling: price([MATERIAL.fateCrystal, grade]),
        description: '凝聚星力的命石，可嵌入命格；三枚可熔成一枚更高阶的命石，回收可得命晶。',
    }),
);
