import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import type { Row } from '#core/tables/Row';

/** A window's kinds: bricks and spying, each away from the site and on it. */
export const KIND = { bricks: 1, onBricks: 2, spying: 3, onSpying: 4 } as const;

interface Words {
    text: number;
    items: number;
    rewards: number;
    ways: number;
    title: string;
    go: string;
    begin: string;
    best: string;
    grades: readonly string[];
}

const BRICKS: Words = {
    text: 2796,
    items: 43200,
    rewards: 43201,
    ways: 43204,
    title: 'zhenyingtask_json.bz_word_title_2',
    go: '前往搬砖',
    begin: '开始拆除',
    best: '获得红砖',
    grades: ['红砖奖励', '金砖奖励', '蓝砖奖励', '白砖奖励'],
};
const SPYING: Words = {
    text: 2797,
    items: 43202,
    rewards: 43203,
    ways: 43205,
    title: 'zhenyingtask_json.bz_word_title_1',
    go: '前往刺探',
    begin: '开始刺探',
    best: '获得红色情报',
    grades: ['红色情报奖励', '金色情报奖励', '蓝色情报奖励', '白色情报奖励'],
};

export const isSpying = (kind: number): boolean => kind > KIND.onBricks;
export const wordsOf = (kind: number): Words => (isSpying(kind) ? SPYING : BRICKS);

/** Under which number the cool-down of a task stands. */
export const slotOf = ({ id }: Row<'zhenyingbanzhuan'>): number => (isSpying(id) ? KIND.onSpying : KIND.onBricks);

/** Things and their rewards, the best first. */
export function gradesOf(kind: number): { item: number; reward: string }[] {
    const { items, rewards } = wordsOf(kind);
    const all = globalText(rewards).split('|');
    return globalText(items)
        .split('|')
        .filter(Boolean)
        .map((item, at) => ({ item: Number(item), reward: all[at] ?? '' }));
}

/** The task that is handed in for a thing of this kind. */
export function deliveryOf(kind: number): Row<'task'> | undefined {
    const type = gd.zhenying.getZhenYingBanZhaunCfg(kind)?.taskType ?? 0;
    return cm.task[gd.task.dailyTaskDic[type]?.id ?? 0];
}
