import { MODEL } from '../art/data/catalog';
import { table } from './table';

export const MONSTER = {
    wolf: 1101,
    boar: 1102,
    snake: 1103,
    bandit: 1104,
    bat: 1105,
    bear: 1106,
    tiger: 1107,
    corpse: 1108,
    skeleton: 1109,
    rebel: 1110,
    boss: 1201,
    wolfKing: 1211,
    boarKing: 1212,
    bearKing: 1213,
    rebelGiant: 1214,
} as const;

/** The chiefs of the Yellow Turbans; each hides in a lair of his own or shares one. */
export const CHIEF = { peiYuanshao: 1221, guanHai: 1222, boCai: 1223, zhangMancheng: 1224 } as const;

/** The type of carts: nobody attacks one by himself, and players walk on with their own when it comes into view. */
export const CART = 6;
/** Crowds of type 1 can be hidden by a setting of the player. */
const TYPE = { crowd: 1, plain: 3, boss: 4 };
const ORANGE = 0xff9a5a;

function monster(id: number, name: string, level: number, model: number, type = TYPE.plain) {
    return {
        id,
        name,
        level,
        showLevel: level,
        model,
        type,
        head: String(model),
        show: 100,
        minshow: 100,
        shadow: '1',
    };
}

/** Beasts go on four feet: one that leads them needs more size to stand out. */
const KING_OF_BEASTS = 170;

/** One who leads his kind: larger, and marked by the colour of his name. */
const leader = (id: number, name: string, level: number, model: number, show = 130) => ({
    ...monster(id, name, level, model),
    name2: '头目',
    color: ORANGE,
    show,
    minshow: show,
    reliveDelay: '10000',
});

/** `away`: seconds until he is back; `drops`: the group in which he belongs, and its drops a day. */
const chief = (id: number, name: string, level: number, model: number, away: number, drops: string, name2: string) => ({
    ...monster(id, name, level, model, TYPE.boss),
    name2,
    color: ORANGE,
    show: 130,
    minshow: 130,
    reliveDelay: String(1000 * away),
    group: drops,
    fightRec: '1#30',
});

const { monster: look } = MODEL;

export const monsters = table('monster', {
    [MONSTER.wolf]: monster(MONSTER.wolf, '苍狼', 1, look.wolf),
    [MONSTER.boar]: monster(MONSTER.boar, '野猪', 2, look.boar),
    [MONSTER.snake]: monster(MONSTER.snake, '青蛇', 3, look.snake, TYPE.crowd),
    [MONSTER.bandit]: monster(MONSTER.bandit, '山贼', 4, look.bandit),
    [MONSTER.bat]: monster(MONSTER.bat, '血蝠', 5, look.bat, TYPE.crowd),
    [MONSTER.bear]: monster(MONSTER.bear, '黑熊', 6, look.bear),
    [MONSTER.tiger]: monster(MONSTER.tiger, '猛虎', 7, look.tiger),
    [MONSTER.corpse]: monster(MONSTER.corpse, '行尸', 7, look.corpse),
    [MONSTER.skeleton]: monster(MONSTER.skeleton, '骷髅兵', 8, look.skeleton),
    [MONSTER.rebel]: monster(MONSTER.rebel, '黄巾贼兵', 9, look.rebel),
    [MONSTER.boss]: {
        ...monster(MONSTER.boss, '黄巾渠帅·程远志', 10, look.rebelGeneral, TYPE.boss),
        name2: '聚众五万，来犯涿郡',
        color: ORANGE,
        reliveDelay: '120000',
        fightRec: '1#30',
    },
    [MONSTER.wolfKing]: leader(MONSTER.wolfKing, '啸月狼王', 3, look.wolf, KING_OF_BEASTS),
    [MONSTER.boarKing]: leader(MONSTER.boarKing, '铁鬃猪王', 5, look.boar, KING_OF_BEASTS),
    [MONSTER.bearKing]: leader(MONSTER.bearKing, '裂石熊王', 7, look.bear, KING_OF_BEASTS),
    [MONSTER.rebelGiant]: leader(MONSTER.rebelGiant, '黄巾力士', 9, look.rebel),
    [CHIEF.peiYuanshao]: chief(CHIEF.peiYuanshao, '裴元绍', 4, look.bandit, 60, '20#5', '卧牛山寨主'),
    [CHIEF.guanHai]: chief(CHIEF.guanHai, '管亥', 7, look.rebel, 120, '20#5', '围困北海的黄巾渠帅'),
    [CHIEF.boCai]: chief(CHIEF.boCai, '波才', 9, look.rebelGeneral, 180, '19#3', '长社之战的黄巾统帅'),
    [CHIEF.zhangMancheng]: chief(CHIEF.zhangMancheng, '张曼成', 10, look.rebelGeneral, 300, '19#3', '自号神上使'),
});
