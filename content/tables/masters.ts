import { MODEL } from '../art/data/catalog';
import type { Townsman } from './npcs';
import { TOWN } from './places';

/** Those who know the arts by which a player grows; each stands on one place, which has the same number. */
export const MASTER = { diviner: 151, inventor: 152 } as const;

const { npc: look } = MODEL;

export const masters: readonly Townsman[] = [
    {
        id: MASTER.diviner,
        title: '相士·管辂',
        name: '管辂',
        model: look.elder,
        at: [TOWN, 40, 22],
        says: '仰观星象，俯察人事。壮士命星微暗，可用星砂点亮；若有疑难，不妨求上一签。',
        services: { 点亮命星: '1#319#0', 求签问卜: '1#319#0#1', 猎取命石: '1#1457' },
    },
    {
        id: MASTER.inventor,
        title: '巧匠·马钧',
        name: '马钧',
        model: look.smith,
        at: [TOWN, 24, 32],
        says: '天下之巧，莫过于化腐朽为神奇。秘籍可嵌宝石，特戒可经淬炼，神兵与宝物亦能脱胎换骨。',
        services: {
            镶嵌宝石: '1#291#0',
            宝石图鉴: '1#1452',
            淬炼特戒: '1#291#0#1',
            改造神兵: '1#291#0#2',
            觉醒宝物: '1#291#0#3',
            神石镶嵌: '1#379',
            战魂融合: '1#455#0#1',
            生肖融合: '1#455#0#2',
        },
    },
];
