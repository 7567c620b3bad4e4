/*
 * Supplies the league pass with its levels, its daily and weekly tasks and the terms on which
 * experience is bought. The server code imports the same constants that fill the published tables,
 * so what is shown and what is enforced come from one source. The published task lists carry id,
 * text and experience, while the deed and the target stay in TASKS for the server's counting.
 */
import { content } from '../../../content/feature';
import { levels, price } from '../../../content/tables/growing';
import { ITEM } from '../../../content/tables/items/ids';
import { table } from '../../../content/tables/table';
import type { Deed } from '../../game/feature';

export const SEASON = 1;
const MOST = 20;
const FIRST = 100;
/** "money#price#experience#how often" */
export const PURCHASE = { itemId: ITEM.boundLingfu, count: 100, exp: 200, most: 3 };
export const LAST_DAY = 22;

/**
 * Level 1 asks for 70 experience and level 20 for 260, counted from the level before and not in
 * total. Rewards rotate by level % 4: level 4 takes index 0 and gives 20 boundGold. The last level
 * breaks the rotation with two dragonSoul.
 */
const rows = Object.fromEntries(
    levels(MOST, 1).map(level => [
        level,
        {
            id: FIRST + level,
            level,
            num: SEASON,
            exp: 60 + 10 * level,
            reward:
                level === MOST
                    ? price([ITEM.dragonSoul, 2])
                    : price([
                          [ITEM.boundGold, ITEM.skillBook, ITEM.runeStone, ITEM.boundLingfu][level % 4] ?? 0,
                          5 * level,
                      ]),
        },
    ]),
);
export const passLevels = table('dflevel', { [SEASON]: rows });

export const [DAILY, WEEKLY] = [1, 2];
interface Task {
    id: number;
    group: number;
    does: Deed;
    desc: string;
    target: number;
    exp: number;
}
/**
 * Ids must stay unique across both groups, because progress and claims are stored by id alone.
 */
export const TASKS: readonly Task[] = [
    { id: 1, group: DAILY, does: 'kill', desc: '击败怪物', target: 30, exp: 40 },
    { id: 2, group: DAILY, does: 'use', desc: '使用道具', target: 10, exp: 20 },
    { id: 3, group: DAILY, does: 'recycle', desc: '回收装备', target: 5, exp: 30 },
    { id: 4, group: DAILY, does: 'enterMap', desc: '前往其他地图', target: 3, exp: 20 },
    { id: 11, group: WEEKLY, does: 'kill', desc: '本周击败怪物', target: 300, exp: 150 },
    { id: 12, group: WEEKLY, does: 'collect', desc: '本周拾取战利品', target: 80, exp: 120 },
];
const listOf = (wanted: number) =>
    TASKS.filter(({ group }) => group === wanted).map(({ id, desc, exp }) => ({ id, desc, exp }));

/** The pass of the league's season. */
export default content(() => ({
    tables: {
        dflevel: passLevels,
        dfzhanling: { [SEASON]: { [DAILY]: listOf(DAILY), [WEEKLY]: listOf(WEEKLY) } },
    },
    global: {
        43343: '2000',
        43346: [PURCHASE.itemId, PURCHASE.count, PURCHASE.exp, PURCHASE.most].join('#'),
        43367: String(LAST_DAY),
    },
}));
