import { content } from '../../../content/feature';
import { loot } from '../../../content/tables/fighters';
import { price } from '../../../content/tables/growing';
import { MONSTER } from '../../../content/tables/monsters';

const SEAL = 1392;
/** From the weakest to the best. */
export const ARTS = [120_002, 120_001, 120_003, 120_004];
const [WOLF, BEAR, TIGER, BOSS] = ARTS;
/** What each further locked slot adds to the price of the next art. */
export const LOCKS = [1, 2, 4, 8].map((count, at) => ({ locked: at + 1, cost: price([SEAL, count]) }));

/** Arts that pets learn from books, and the seals that keep what they know. */
export default content(() => ({
    tables: {
        lang: {
            2734: '选择一本兽决，让侠侣领悟。新的技能会随机占据一个未锁定的位置，原有的技能随之消失。\n锁定的位置越多，领悟所需的镇灵符越多，最多锁定四个。',
            2736: '三阶以上的兽决可以强化，强化需要消耗相同的兽决。\n被新兽决替换的位置，强化等级随之消失。',
            2735: '兽决可由击败野兽与首领获得，镇灵符由黄巾叛军与首领掉落。',
        },
        wayGeter: { [SEAL]: { name: '镇灵符', iconLink: '2#4' } },
    },
    global: { 42987: LOCKS.map(({ locked, cost }) => `${locked}#${cost}`).join('|'), 42989: ARTS.join('#') },
    things: {
        [SEAL]: {
            name: '镇灵符',
            quality: 'purple',
            icon: 9075,
            typeText: '材料',
            stack: 999,
            ways: SEAL,
            description: '侠侣领悟新兽决时，可守住已锁定的技能。',
        },
    },
    opens: { 296: { 2: 4, 3: 4 }, 294: { 0: 4 }, 295: { 0: 4 } },
    drops: {
        [MONSTER.wolf]: [loot(WOLF ?? 0, 0.03)],
        [MONSTER.bear]: [loot(BEAR ?? 0, 0.03)],
        [MONSTER.tiger]: [loot(TIGER ?? 0, 0.02)],
        [MONSTER.rebel]: [loot(SEAL, 0.1)],
        [MONSTER.boss]: [loot(BOSS ?? 0, 0.5), loot(SEAL, 1, 3)],
    },
}));
