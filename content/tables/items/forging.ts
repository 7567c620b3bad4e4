import type { Quality } from '../textstyle';
import { type ItemFields, item, KIND } from './item';

/** Makes the next strengthening certain. */
export const HEAVEN_CHARM = 1011;
/** Strengthening stones. */
export const [IRON_3, IRON_6, IRON_9] = [1013, 1016, 1019] as const;
/** The level that they give a position. */
export const STONES: Readonly<Record<number, number>> = { [IRON_3]: 3, [IRON_6]: 6, [IRON_9]: 9 };
const STRENGTHENS = 324;
const QUALITIES: readonly Quality[] = ['green', 'blue', 'purple'];

const THINGS: Record<number, ItemFields> = {
    [HEAVEN_CHARM]: {
        name: '天工符',
        quality: 'purple',
        typeText: '材料',
        stack: 99,
        useType: 300,
        icon: 9040,
        description: '强化时焚化此符，必定成功。',
    },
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

/** What smiths need beyond what monsters leave. */
export const forgingThings = Object.entries(THINGS).map(([id, fields]) =>
    item(Number(id), { kind: KIND.thing, ...fields }),
);
