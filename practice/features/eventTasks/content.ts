import { content } from '../../../content/feature';
import { price } from '../../../content/tables/growing';
import { ITEM } from '../../../content/tables/items/ids';
import { CHIEF, MONSTER } from '../../../content/tables/monsters';
import { FIRST_DAYS } from '../../../content/tables/selling';

const GROUP = 57;
export const [BOUNTIES, SACRIFICE, HOLIDAY, SPENDING] = [57041, 57042, 57043, 57046];
const [TRIAL, SECOND_TRIAL] = [57044, 57045];
const PHASE = 1;
/** Hand-ins of holidays end at this minute of the day. */
const CLOSING = [43519, 22 * 60] as const;

const task = (id: number, txt: string, monster: number, goal: number, way: number, reward: string) => ({
    id,
    type: Math.floor(id / 10),
    txt,
    monster,
    goal,
    way,
    reward,
});
/** Bounties: one after the other of each type. */
export const TASKS = [
    task(11, '猎杀苍狼', MONSTER.wolf, 10, 131, price([ITEM.boundGold, 800], [ITEM.potion, 10])),
    task(12, '驱逐野猪', MONSTER.boar, 15, 132, price([ITEM.boundGold, 1200], [ITEM.skillBook, 1])),
    task(13, '降伏猛虎', MONSTER.tiger, 20, 138, price([ITEM.skillBook, 3], [ITEM.lingfu, 40])),
    task(21, '剿灭山贼', MONSTER.bandit, 10, 133, price([ITEM.boundGold, 1000], [ITEM.runeStone, 1])),
    task(22, '击破黄巾', MONSTER.rebel, 15, 136, price([ITEM.runeStone, 3], [ITEM.lingfu, 50])),
    task(41, '捕捉青蛇', MONSTER.snake, 10, 137, price([ITEM.potion, 15], [ITEM.boundGold, 900])),
    task(42, '力搏黑熊', MONSTER.bear, 15, 134, price([ITEM.skillBook, 2], [ITEM.lingfu, 40])),
    task(31, '讨伐狼王', MONSTER.wolfKing, 1, 152, price([ITEM.soldierBox, 1], [ITEM.lingfu, 30])),
    task(32, '讨伐裴元绍', CHIEF.peiYuanshao, 1, 156, price([ITEM.officerBox, 1], [ITEM.lingfu, 80])),
    task(33, '讨伐波才', CHIEF.boCai, 2, 159, price([ITEM.dragonSoul, 2], [ITEM.lingfu, 150])),
];

/** What the emperor's altar takes: a thing, how many at once, and how often. */
export const OFFERINGS = [
    { thing: ITEM.wolfPelt, once: 2, count: 10, degree: 1, reward: price([ITEM.boundGold, 300]) },
    { thing: ITEM.boarTusk, once: 2, count: 10, degree: 1, reward: price([ITEM.potion, 4]) },
    { thing: ITEM.snakeGall, once: 2, count: 8, degree: 2, reward: price([ITEM.skillBook, 1]) },
    { thing: ITEM.yellowTurban, once: 3, count: 8, degree: 3, reward: price([ITEM.runeStone, 1]) },
    { thing: ITEM.tigerBone, once: 1, count: 5, degree: 4, reward: price([ITEM.lingfu, 10]) },
].map((offering, at) => ({ ...offering, order: at + 1 }));

const steps = (name: string, ...counts: readonly number[]) =>
    counts.map((goal, at) => ({
        goal,
        text: `击败${name}${goal}次`,
        reward: price([ITEM.boundGold, 1000 * (at + 1)], [ITEM.runeStone, at + 1], [ITEM.lingfu, 30 * (at + 1)]),
    }));

/** Events that set tasks: bounties, a sacrifice, trials of strength and a competition in spending. */
export default content(() => ({
    global: { [CLOSING[0]]: String(CLOSING[1]) },
    activities: {
        [TRIAL]: {
            name: '首领试炼',
            group: GROUP,
            showType: 100012,
            days: 14,
            about: '野外首领',
            link: '2#152',
            counts: {
                does: 'kill' as const,
                monsters: [MONSTER.wolfKing, MONSTER.boarKing, MONSTER.bearKing, MONSTER.rebelGiant, MONSTER.boss],
            },
            goals: steps('野外首领', 1, 3, 6, 10, 20),
            showGroup: String(SECOND_TRIAL),
            more: { activityType: 19828 },
        },
        [SECOND_TRIAL]: {
            name: '渠帅试炼',
            group: GROUP,
            showType: 0,
            days: 14,
            about: '黄巾渠帅',
            link: '2#156',
            counts: { does: 'kill' as const, monsters: Object.values(CHIEF) },
            goals: steps('黄巾渠帅', 1, 2, 4, 8, 15),
            more: { activityType: 19828 },
        },
        [SPENDING]: {
            name: '阵法竞技',
            group: GROUP,
            showType: 20030,
            days: 14,
            link: '1#1422#1',
            about: '活动期间累计消耗灵符，达到数目即可领取。',
            counts: { does: 'own' as const },
            goals: [50, 200, 500, 1000, 3000].map((goal, at) => ({
                goal,
                text: `累计消耗${goal}灵符`,
                reward: price([ITEM.skillBook, at + 1], [ITEM.runeStone, 2 * (at + 1)], [ITEM.boundGold, 2000]),
            })),
            more: { activityType: 19828 },
        },
    },
    tables: {
        hefuxuanshang: Object.fromEntries(
            TASKS.map(({ id, type, txt, way, reward }) => [
                id,
                { id, type, txt, reward, day: type === 3 ? 0 : 99, condition: '1', link: `2#${way}` },
            ]),
        ),
        landopen4: {
            [PHASE]: Object.fromEntries(
                OFFERINGS.map(({ thing, once, order, count, degree, reward }) => [
                    order,
                    { phase: PHASE, order, count, degree, needItems: price([thing, once]), reward },
                ]),
            ),
        },
        activitys: {
            [BOUNTIES]: {
                id: BOUNTIES,
                name: '悬赏令',
                group: GROUP,
                showType: 165,
                index: 41,
                remind: 1,
                ...FIRST_DAYS,
                picture: 'art_scroll',
                description: '完成悬赏领取赏金，下一张榜文随即张贴。',
            },
            ...Object.fromEntries(
                [
                    { id: SACRIFICE, name: '人皇祭祀', showType: 221, index: 42 },
                    { id: HOLIDAY, name: '佳节祭祀', showType: 223, index: 43 },
                ].map(one => [one.id, { ...one, group: GROUP, remind: 1, picture: 'fig_demonGeneral', ...FIRST_DAYS }]),
            ),
        },
    },
}));
