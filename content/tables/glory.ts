import { table } from './table';

const GLORY = 2;
/** Levels that all glory crystals must have together; with none they give nothing yet. */
const SUMS = [0, 4, 8, 14, 22, 32];

/** What the levels of the glory crystals give together. */
export const glorySuits = table(
    'rongyaosuitCfg',
    Object.fromEntries(
        SUMS.map((sum, at) => [
            at + 1,
            {
                type: GLORY,
                allLevel: sum,
                nextId: at + 1 < SUMS.length ? at + 2 : 0,
                attribute: sum
                    ? `1#${6 * sum}|${[6, 7, 20, 21].map(id => `${id}#${Math.ceil(sum / 4)}`).join('|')}`
                    : '',
            },
        ]),
    ),
);
