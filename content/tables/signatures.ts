import { EFFECT } from './effects';
import { SIGNATURES } from './items/ids';
import { table } from './table';

const BONUSES = ['1#60|6#2|7#4', '1#100|10#200|6#3|7#6', '1#160|10#400|6#5|7#9'];
const GLOWS = [EFFECT.glory, EFFECT.gemGlow, EFFECT.awakening];

/** Signatures of the champions of the peak league, by their seasons. */
export const signatures = table(
    'qianming',
    Object.fromEntries(
        SIGNATURES.map((itemid, at) => [
            at + 1,
            { id: at + 1, itemid, attribute: BONUSES[at] ?? '', effect: GLOWS[at] ?? 0 },
        ]),
    ),
);

/** Group -> its positions on the body with their names. */
const PLACES: Readonly<Record<string, readonly (readonly [position: number, name: string])[]>> = {
    兵器: [
        [1, '武器'],
        [2, '左戒指'],
        [9, '右戒指'],
    ],
    防具: [
        [5, '衣服'],
        [7, '腰带'],
        [6, '鞋子'],
    ],
    饰物: [
        [8, '项链'],
        [3, '左手镯'],
        [10, '右手镯'],
    ],
};

/** The positions whose gear can carry a signature. */
export const signaturePlaces = table(
    'qianmingbuwei',
    Object.fromEntries(
        Object.entries(PLACES).map(([pagename, places], at) => [
            at + 1,
            places.map(([equiptype, name]) => ({ id: equiptype, page: at + 1, pagename, equiptype, name })),
        ]),
    ),
);
