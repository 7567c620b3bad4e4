/*
 * Builds the menpaiskill table, keyed first by skill and then by level, from six skill lines. Each
 * line holds the names and pictures for three careers and the gain of a single level. A row's
 * attributes are that gain multiplied by its level, so changing one base value moves the whole
 * line.
 */
import { armour, attack, critical, gains, levels, life, mana, price, spellArmour } from './growing';
import { ITEM } from './items/ids';
import { table } from './table';

/**
 * Row ids leave two digits for the level, so more than 99 levels would run into the ids of the
 * next skill.
 */
const MOST = 10;

/** What the sect teaches: names by career, what a level gives, and the pictures. */
const SKILLS = [
    { names: ['金刚体', '玄冰体', '长生体'], icons: ['iron_body', 'ice_bolt', 'buff_regeneration'], gain: life(20) },
    { names: ['破阵诀', '焚天诀', '御剑诀'], icons: ['sword_clash', 'fireball', 'talisman'], gain: attack(1.4) },
    { names: ['铁布衫', '凝冰甲', '太极罩'], icons: ['buff_guard', 'magic_shield', 'yin_yang'], gain: armour(1.4) },
    { names: ['定神功', '凝神功', '清心功'], icons: ['war_cry', 'teleport', 'blessing'], gain: spellArmour(1.4) },
    { names: ['吐纳术', '聚灵术', '养气术'], icons: ['buff_strong', 'frost_nova', 'heal'], gain: mana(16) },
    { names: ['斩铁式', '引雷式', '摄魂式'], icons: ['sword_sweep', 'lightning', 'poison'], gain: critical(30) },
];

/**
 * Skill 2 at level 7 gets id 207, asks 8 skill books and gives seven times the base gain. Names go
 * into one column joined with '&', in career order, while the pictures take three columns in the
 * same order.
 */
export const sectSkills = table(
    'menpaiskill',
    Object.fromEntries(
        SKILLS.map(({ names, icons: [icon1 = '', icon2 = '', icon3 = ''], gain }, at) => [
            at + 1,
            Object.fromEntries(
                levels(MOST, 1).map(level => [
                    level,
                    {
                        id: (at + 1) * 100 + level,
                        group: at + 1,
                        level,
                        index: at + 1,
                        name: names.join('&'),
                        icon1,
                        icon2,
                        icon3,
                        need: price([ITEM.skillBook, 1 + level]),
                        att: gains(...gain.map(([id, value]) => [id, value * level] as const)),
                    },
                ]),
            ),
        ]),
    ),
);
