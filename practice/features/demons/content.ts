/*
 * Builds the rows of six forces, which climb level by level up to 20, and of the suits for having
 * all six high enough. A row below the top carries the price and chance of the step out of it and
 * the id of the row it leads to. The server finds rows through the same `rowOf` that numbers them
 * here, so its formula can change only in one place. The item that pays for attempts is defined
 * here too, with the monsters that drop it.
 */
import { content } from '../../../content/feature';
import { loot } from '../../../content/tables/fighters';
import { attack, gains, levels, life, price } from '../../../content/tables/growing';
import { HEAVEN_CHARM } from '../../../content/tables/items/ids';
import { MASTER } from '../../../content/tables/masters';
import { MONSTER } from '../../../content/tables/monsters';
import { table } from '../../../content/tables/table';

const DEMON_CRYSTAL = 1591;
/**
 * The highest suit, step 10, asks for level 20 of every force, so a lower limit would put it out
 * of reach.
 */
const MOST = 20;
/** Raises what critical hits do, in 1/100 %. */
const CRITICAL = 10;
/** The levels at which the body changes. */
const STATES = [0, 4, 8, 12, 16];

/**
 * The place in this list decides the type, and a role's levels are held by type. Another order
 * would hand the levels of one force to another; the `effect` numbers below also go by place.
 */
const FORCES = [
    { name: '神将', help: '引神将之力入体，筋骨如铜，一击千钧。' },
    { name: '魔将', help: '纳魔将之力入体，血气翻涌，愈战愈狂。' },
    { name: '妖将', help: '取妖将之力入体，身形诡变，出手难防。' },
    { name: '鬼将', help: '御鬼将之力入体，神魂凝练，摄人心魄。' },
    { name: '仙将', help: '承仙将之力入体，气脉通达，举重若轻。' },
    { name: '圣将', help: '得圣将之力入体，万法归一，锋芒尽敛。' },
];
/**
 * Types count from 1, places in the list from 0.
 */
export const TYPES = FORCES.map((_, at) => at + 1);
/**
 * Type 2 at level 7 is row 2007. Types stay apart as long as levels stay below 1000.
 */
export const rowOf = (type: number, level: number): number => 1000 * type + level;

/**
 * Counts the thresholds reached: level 9 has passed 0, 4 and 8 and gets picture 3, while level 0
 * already gets picture 1.
 */
const pictureOf = (level: number): string => `sm_word_state_${STATES.filter(from => from <= level).length}.png`;

export const forces = table(
    'shenmo',
    Object.fromEntries(
        FORCES.map(({ name, help }, at) => {
            const type = at + 1;
            // At level 5 an attempt costs 6 crystals, protection 2 charms, and `upgrade` is 8000,
            // in 1/10,000. The chance drops by 400 a level and rests at 3000 from level 18 on.
            const rows = levels(MOST).map(level => [
                rowOf(type, level),
                {
                    type,
                    level,
                    name,
                    text: pictureOf(level),
                    attribute: `${CRITICAL}#${25 * level}`,
                    help: `${help}<br>暴击伤害随锻体等级提升。`,
                    effect: [7503, 7502, 7501, 7502, 7501, 7503][at] ?? 0,
                    ...(level < MOST && {
                        nText: pictureOf(level + 1),
                        nextId: rowOf(type, level + 1),
                        upgrade: Math.max(3000, 10_000 - 400 * level),
                        cost: price([DEMON_CRYSTAL, 1 + level]),
                        extCost: price([HEAVEN_CHARM, 1 + Math.floor(level / 5)]),
                    }),
                },
            ]);
            return [type, Object.fromEntries(rows)];
        }),
    ),
);

/** Levels that all six must have. */
export const suits = table(
    'shenmosuit',
    Object.fromEntries(
        levels(10, 1).map(step => [
            100 + step,
            {
                name: `神魔${step}重`,
                posName: FORCES.map(({ name }) => name).join('#'),
                fazhenSuit: `${2 * step}`,
                attribute: gains(...life(40 * step), ...attack(2 * step)),
            },
        ]),
    ),
);

/** Six forces that forge the body; an attempt can fail and throw it back. */
export default content(() => ({
    tables: {
        shenmo: forces,
        shenmosuit: suits,
        wayGeter: { [DEMON_CRYSTAL]: { name: '神魔晶', iconLink: '2#4' } },
    },
    things: {
        [DEMON_CRYSTAL]: {
            name: '神魔晶',
            quality: 'purple',
            icon: 9024,
            typeText: '材料',
            stack: 999,
            ways: DEMON_CRYSTAL,
            description: '神魔陨落后凝成的晶石，锻体所需。',
        },
    },
    opens: { 1458: { 0: 6 } },
    services: { [MASTER.diviner]: { 神魔锻体: '1#1458' } },
    drops: {
        [MONSTER.rebel]: [loot(DEMON_CRYSTAL, 0.1)],
        [MONSTER.boss]: [loot(DEMON_CRYSTAL, 1, 5)],
    },
}));
