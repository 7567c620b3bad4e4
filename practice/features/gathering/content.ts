import { content } from '../../../content/feature';
import { untilDay } from '../../../content/tables/conditions';
import { price } from '../../../content/tables/growing';
import { ITEM } from '../../../content/tables/items/ids';
import { NPC } from '../../../content/tables/npcIds';
import { goal, kill } from '../../../content/tables/tasks';

/** The client knows the gathering by this number. */
export const GATHERING = 108;
const KIND = 2008;
const ROOT = 53;
export const LAST_DAY = 14;

/** Tasks of each day; each is a line of its own, and its type is its place. */
export const TASKS = [
    {
        group: 1,
        pic: 'art_swords',
        does: kill('wolf', '苍狼', 20),
        link: '2#131',
        reward: price([ITEM.boundGold, 500]),
    },
    { group: 1, pic: 'art_skull', does: kill('boar', '野猪', 20), link: '2#132', reward: price([ITEM.potion, 5]) },
    { group: 1, pic: 'art_flag', does: kill('bandit', '山贼', 20), link: '2#133', reward: price([ITEM.skillBook, 1]) },
    {
        group: 2,
        pic: 'art_drum',
        does: kill('rebel', '黄巾贼兵', 20),
        link: '2#136',
        reward: price([ITEM.runeStone, 1]),
    },
    { group: 2, pic: 'art_chest', does: kill('tiger', '猛虎', 15), link: '2#138', reward: price([ITEM.lingfu, 10]) },
    { group: 3, pic: 'art_crown', does: kill('bear', '黑熊', 15), link: '2#134', reward: price([ITEM.meteorIron, 1]) },
    { group: 3, pic: 'art_castle', does: kill('snake', '青蛇', 20), link: '2#137', reward: price([ITEM.skillBook, 1]) },
].map((task, at) => ({ ...task, type: 521 + at, id: 100 * (521 + at) + 1 }));
const GROUPS = ['初出茅庐', '除暴安良', '名动四方'];

/** Points that each task brings, and those that each level asks for. */
export const POINTS = 10;
const LEVELS = [
    { name: '乡里知名', reward: price([ITEM.boundGold, 2000], [ITEM.potion, 10]) },
    { name: '县中豪杰', reward: price([ITEM.skillBook, 3], [ITEM.lingfu, 30]) },
    { name: '郡内称雄', reward: price([ITEM.runeStone, 3], [ITEM.soldierBox, 1]) },
    { name: '州府闻名', reward: price([ITEM.meteorIron, 3], [ITEM.lingfu, 80]) },
    { name: '一方名将', reward: price([ITEM.officerBox, 1], [ITEM.weaponSoul, 2]) },
    { name: '威震诸侯', reward: price([ITEM.treasureBox, 1], [ITEM.lingfu, 200]) },
    { name: '国士无双', reward: price([ITEM.spiritBox, 1], [ITEM.dragonSoul, 3]) },
];
export const levels = LEVELS.map((level, at) => ({ ...level, layer: at + 1, need: 15 * (at + 1) * (at + 2) }));

/** The gathering of heroes. */
export default content(() => ({
    tables: {
        activebuttons: {
            315: {
                id: 315,
                group: 0,
                index: 315,
                icon: 11,
                showCondition: '5',
                name: '群英会',
                text: '群英会',
                data: '239',
            },
        },
        goals: Object.fromEntries(TASKS.map(({ id, does }) => [id, goal(id, does)])),
        task: Object.fromEntries(
            TASKS.map(({ id, type, does, reward }) => [
                id,
                { id, type, name: `群英会·${does.caption}`, goals: String(id), rewards: reward, condition: '1' },
            ]),
        ),
        xiaketaskConfig: Object.fromEntries(
            GROUPS.map((groupName, at) => [
                at + 1,
                TASKS.filter(({ group }) => group === at + 1).map(({ group, id, pic, link }) => ({
                    group,
                    groupName,
                    taskId: id,
                    pic,
                    hyperlink: link,
                })),
            ]),
        ),
        xiakeConfig: Object.fromEntries(
            levels.map(({ name, reward, layer, need }) => [
                layer,
                { id: layer, activityId: GATHERING, layer, need, levelinfo: name, reward },
            ]),
        ),
        lang: { 2718: '每日完成任务可得名望，名望足够即升一级。<br>每升一级，可在等级奖励中领取一份谢礼。' },
        activitys: {
            [GATHERING]: {
                id: GATHERING,
                name: '群英会',
                group: ROOT,
                showType: 0,
                isNotShow: 1,
                activityType: KIND,
                timeType: 1,
                startTime: 1,
                overTime: LAST_DAY,
                showStartTime: 1,
                showOverTime: LAST_DAY,
                description: '天下英雄齐聚涿郡，广积名望者，礼遇更隆。',
            },
        },
    },
    services: { [NPC.magistrate]: { 群英会: '1#239' } },
    opens: { 239: { 0: untilDay(LAST_DAY, 5) }, 240: { 0: untilDay(LAST_DAY, 5) } },
}));
