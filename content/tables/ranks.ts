/*
 * Builds the tables guanzhi, douqi and jingjie from short name lists, with gains and prices
 * computed from each row's number. Rows link forward through nextId, and the last row of each
 * table has none, which ends the chain. Ids that stand for a level start at 1 while the arrays
 * start at 0, so lookups and links differ by one. The lists that belong to one table are matched
 * by position and must be kept in the same order.
 */
import { EFFECT } from './effects';
import { armour, attack, byCareer, critical, gains, levels, life, mana, price, spellArmour } from './growing';
import { ITEM } from './items/ids';
import { MATERIAL } from './materials';
import { table } from './table';

/** By what a player rises: official rank, fighting spirit and realm. */

const RANKS = ['里正', '亭长', '县尉', '县令', '都尉', '太守', '刺史', '州牧', '校尉', '中郎将', '偏将军', '前将军'];
/**
 * Matched to RANKS by position; a rank without an entry here would show its name and colon with
 * nothing after them.
 */
const DUTIES = [
    '一里百户，皆听调遣。',
    '掌一亭治安，缉捕盗贼。',
    '佐县令掌兵，守土安民。',
    '一县之政，系于一身。',
    '统郡兵，镇守一方。',
    '食禄二千石，牧守一郡。',
    '巡察诸郡，纠举不法。',
    '总一州军政，威震四方。',
    '领营兵，随军征伐。',
    '宿卫宫禁，出则领军。',
    '独当一面，开府治事。',
    '位列四方将军，名动天下。',
];
/** The least level of the player for a rank, by the conditions that there are. */
const FROM = ['2', '4', '6', '7', '8', '9', '10'];

export const officialRanks = table(
    'guanzhi',
    Object.fromEntries([
        [0, { level: 0, name: '', nextId: 1, text: '尚无官职。募兵讨贼，积功可授。' }],
        ...RANKS.map((name, at) => {
            const level = at + 1;
            // The twelfth rank (at 11) costs 35 turbans and 1800 bound gold. FROM has seven
            // entries, so the index is capped at 6 and every rank from the seventh on shares '10'.
            const row = {
                level,
                name,
                title: String(level),
                text: `${name}：${DUTIES[at] ?? ''}`,
                attr: gains(...life(18 * level), ...attack(1.2 * level)),
                attr2: gains(...armour(1.2 * level), ...spellArmour(1.2 * level)),
                condition: FROM[Math.min(at, FROM.length - 1)] ?? '',
                cost: price([ITEM.yellowTurban, 2 + 3 * at], [ITEM.boundGold, 150 * level]),
                ...(level < RANKS.length && { nextId: level + 1 }),
            };
            return [level, row] as const;
        }),
    ]),
);

const SPIRITS = ['初凝', '小成', '化形', '凝实', '破障', '通玄', '化罡', '入圣', '超凡', '无极'];
/**
 * One colour for two neighbouring spirits: at 4 and 5 both differ, giving indexes 2 and 2.5
 * rounded down to 2.
 */
const COLOURS = [0xffffff, 0x4ce05a, 0x6cb8ff, 0xd08cff, 0xff9a3c];

/**
 * The first spirit gives no attributes, hence the empty string. The price sits on the row being
 * left, together with nextId, so row 1 asks 1 bone and 2 galls and row 10 asks nothing.
 */
export const fightingSpirits = table(
    'douqi',
    Object.fromEntries(
        SPIRITS.map((name, at) => [
            at + 1,
            {
                name: `斗气·${name}`,
                color: COLOURS[Math.floor(at / 2)] ?? 0xffffff,
                attr: at ? gains(...attack(1.5 * at), ...critical(20 * at)) : '',
                landid: 1,
                condition: at > 4 ? '8' : '4',
                deliverid: 1,
                specialres: at > 2 ? `${EFFECT.awakening}#${EFFECT.dragonOutfit}` : '',
                ...(at + 1 < SPIRITS.length && {
                    nextId: at + 2,
                    costitem: price([ITEM.tigerBone, 1 + at], [ITEM.snakeGall, 2 + 2 * at]),
                }),
            },
        ]),
    ),
);

const REALMS = ['炼体', '筑基', '金丹', '元婴'];
const STEPS = 5;
const NUMBERS = ['一', '二', '三', '四', '五'];
const REALM_FROM = ['4', '7', '9', '10'];

export const realms = table(
    'jingjie',
    Object.fromEntries(
        levels(REALMS.length * STEPS, 1).map(id => {
            // Splits the running id into a realm from 0 and a step from 1: id 7 gives realm 1 and
            // step 2, shown as 筑基二重.
            const [realm, step] = [Math.floor((id - 1) / STEPS), ((id - 1) % STEPS) + 1];
            const row = {
                maxLevel: realm + 1,
                level: step,
                miniLevel: id,
                levelinfo: `${REALMS[realm]}${NUMBERS[step - 1]}重`,
                icon: `yh_word_title_${realm + 1}`,
                attr: byCareer(1.4 * id, ...life(15 * id), ...mana(8 * id)),
                effect: [EFFECT.awakening, EFFECT.zodiacOutfit, EFFECT.glory, EFFECT.dragonOutfit][realm] ?? 0,
                costtiem: price([MATERIAL.practice, 2 + id], [ITEM.boundGold, 100 * id]),
                condition: REALM_FROM[realm] ?? '',
                ...(id < REALMS.length * STEPS && { nextId: id + 1 }),
            };
            return [id, row];
        }),
    ),
);
