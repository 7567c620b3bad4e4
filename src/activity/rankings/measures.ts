import { cm } from '#core/cm';
import { gd } from '#core/gd';
import type { Row } from '#core/tables/Row';

/** What the page knows of the player. */
interface Standing {
    activity: Row<'activitys'>;
    /** Of the next place; 0: there is none. */
    target: number;
    /** What the player was ranked by last. */
    ranked: number;
}

/** How a ranking tells its measure: a name and what stands behind it, the button that leads to more, and a title. */
export interface Measure {
    tell(standing: Standing): readonly [name: string, value: string | number, rest?: string];
    button: string | ((activityId: number) => string);
    title?: string;
}

export const Kind = {
    level: 430,
    rebirth: 435,
    suit: 438,
    power: 44,
    attack: 42,
    weapons: 267,
    ingots: 29,
    money: 20009,
    jade: 117,
    rings: 43,
    hunts: 4200,
} as const;

/** Career -> its main attribute. */
const MAIN: Readonly<Record<number, readonly [name: string, attribute: number]>> = {
    1: ['攻击', 5],
    2: ['魔法', 93],
    3: ['道术', 95],
};
/** An activity that ranks another attribute, which a second one raises by 1/10000 each. */
export const CUTS = 120;
const [CUT, CUT_SHARE] = [50, 32];

const attackName = (activityId: number): string => (activityId === CUTS ? '切割' : (MAIN[gd.player.career]?.[0] ?? ''));

function attackOf(activityId: number): number {
    const { attribute, career } = gd.player;
    if (activityId === CUTS) return Math.floor(((attribute[CUT_SHARE] ?? 0) / 10_000 + 1) * (attribute[CUT] ?? 0));
    return attribute[MAIN[career]?.[1] ?? 0] ?? 0;
}

/** A level behind the rebirth that it was reached in. */
export function levelText(level: number, rein: number): string {
    const rebirth = cm.zhuansheng[rein]?.level;
    return `${rebirth ? `${rebirth}重` : ''}${level}级`;
}

const spent = (known: number | undefined, ranked: number): number => known || ranked;

/** Kind of activity -> its measure. */
export const MEASURES: Readonly<Record<number, Measure | undefined>> = {
    [Kind.level]: {
        tell: () => ['等级：', levelText(gd.player.level, gd.zhuansheng.cfgId)],
        button: '提升等级',
        title: 'act_rank_lv_title',
    },
    [Kind.rebirth]: { tell: () => ['转生等级：', `${gd.zhuansheng.lv}转`], button: '提升转生' },
    [Kind.suit]: {
        tell: ({ activity }) => ['套装总战力：', gd.activity.suitPowers[activity.id] ?? 0],
        button: '提升套装',
    },
    [Kind.power]: { tell: () => ['战力：', gd.player.power], button: '提升战力' },
    [Kind.attack]: {
        tell({ activity, target }) {
            const [name, value, least] = [attackName(activity.id), attackOf(activity.id), Number(activity.param)];
            if (value < least) return [`${name}达到`, least, '即可参与排行'];
            return [`${name}：`, target > 0 ? `距离上一名${Math.max(target - value, 0)}` : '当前第一名'];
        },
        button: id => `提升${attackName(id)}`,
        title: 'act_rank_lv_title_1',
    },
    [Kind.weapons]: {
        tell: ({ activity }) => ['神兵总战力：', gd.activity.ShenBingPowers[activity.id] ?? 0],
        button: '提升神兵',
    },
    [Kind.ingots]: {
        tell: ({ activity, ranked }) => ['已消耗：', spent(gd.activity.yuanbaoNum[activity.id], ranked)],
        button: '前往消费',
        title: 'act_rank_lv_title2',
    },
    [Kind.money]: {
        tell: ({ activity, ranked }) => ['已消耗：', spent(gd.activity.getLingFuCount(activity.id), ranked)],
        button: '前往消费',
        title: 'act_rank_lv_title2',
    },
    [Kind.jade]: { tell: () => ['聚元精魄等级：', gd.activity.yupeiLv], button: '前往提升', title: 'word_yp' },
    [Kind.rings]: {
        tell: () => ['我的特戒总等级：', gd.player.getTejieTotalLv()],
        button: '前往提升',
        title: 'act_rank_lv_title4',
    },
    [Kind.hunts]: {
        tell({ activity, target }) {
            const hunts = gd.activity.getLingFuCount(activity.id);
            return ['寻宝次数：', target > 0 ? `距离上一名${Math.max(target - hunts, 0)}次` : hunts];
        },
        button: '前往寻宝',
        title: 'act_sports_lv_title_13',
    },
};
