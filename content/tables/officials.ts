import { MODEL } from '../art/data/catalog';
import type { Townsman } from './npcs';
import { TOWN } from './places';

/** Those who hand out daily tasks; each stands on one place, which has the same number. */
export const OFFICIAL = { sage: 131, exorcist: 132, captain: 133, clerk: 134 } as const;

const { npc: look } = MODEL;

export const officials: readonly Townsman[] = [
    {
        id: OFFICIAL.sage,
        title: '水镜先生·司马徽',
        name: '司马徽',
        model: look.elder,
        at: [TOWN, 44, 32],
        says: '学而不行，如射而不中。师门每日皆有历练，去吧，莫负韶光。',
        services: { 师门任务: '1#453#0' },
    },
    {
        id: OFFICIAL.exorcist,
        title: '道人·于吉',
        name: '于吉',
        model: look.physician,
        at: [TOWN, 20, 32],
        says: '乱世妖气丛生，鸟兽亡魂皆受其害。贫道这里有镇妖符，壮士可愿代我走一遭？',
        services: { 降妖除魔: '1#678#0' },
    },
    {
        id: OFFICIAL.captain,
        title: '都尉·严纲',
        name: '严纲',
        model: look.official,
        at: [TOWN, 28, 31],
        says: '城外各有凶顽为首，作恶多端。谁能取其首级，郡府按星级论赏！',
        services: { 首领悬赏: '1#532#0' },
    },
    {
        id: OFFICIAL.clerk,
        title: '功曹·田畴',
        name: '田畴',
        model: look.keeper,
        at: [TOWN, 35, 34],
        says: '功过簿上，一笔一画皆有据可查。每七日清点一次，连成一线者另有重赏。',
        services: { 每周功绩: '1#390#0#4' },
    },
];
