/*
 * Builds the melting recipe, the help texts and the drops from one list of fate stones. Stones
 * below the best grade may go in, and stones above the first grade may come out. The drops rise
 * with the monster: the wolf king leaves grade 2, the bear king grade 3 and the boss grade 4.
 */
import { content } from '../../../content/feature';
import { fateStones } from '../../../content/tables/fateStones';
import { loot } from '../../../content/tables/fighters';
import { MONSTER } from '../../../content/tables/monsters';

const BEST = 5;
const stones = fateStones.filter(({ grade }) => grade < BEST).map(({ id }) => `${id}#1`);
const results = fateStones.filter(({ grade }) => grade > 1).map(({ id }) => `${id}#1`);

/** The chart in which fate stones are worn by hand, and where three of them melt into one. */
export default content(() => ({
    tables: {
        lieminghecheng: { 1: { id: 1, itemCareer: stones.join('|'), product: results.join('&') } },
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
