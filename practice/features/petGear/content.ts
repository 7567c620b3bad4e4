/*
 * Builds the data for pet equipment: item rows, strengthening rows, skills, recycling entries,
 * drops and texts. Almost everything derives from two lists, PIECES and THEMES, whose indexes
 * become item ids, positions and skill ids. The tables and `skillGains` are made once when the
 * module loads, and the server code reads the same objects that the exported feature publishes. A
 * piece drops under an unknown id, its row names the known id it turns into, and the known row
 * carries the attributes and the price of a new skill.
 */
import { content } from '../../../content/feature';
import { loot } from '../../../content/tables/fighters';
import {
    armour,
    attack,
    critical,
    gains,
    levels,
    life,
    mana,
    price,
    spellArmour,
} from '../../../content/tables/growing';
import { ITEM } from '../../../content/tables/items/ids';
import { MONSTER } from '../../../content/tables/monsters';
import { table } from '../../../content/tables/table';

/** Pieces as they are found, and as they are once somebody has looked into them. */
const [UNKNOWN, KNOWN] = [120_180, 120_190];
const PET_GEAR = 10;
/**
 * Pays for strengthening and for rolling skills. The server writes the price of a first skill as
 * the text '1391#1', so a new number here has to be carried over there.
 */
const SPIRIT_STONE = 1391;
/**
 * Highest strengthening level. Its row gets neither `nextId` nor `cost`, which ends the chain.
 */
const MOST = 5;

/**
 * The order is part of the data: index 3 means unknown item 120183, known item 120193 and position
 * 193. Inserting or moving an entry changes the meaning of ids that players already hold, and the
 * drops below also count from UNKNOWN. The two id ranges lie ten apart, so an eleventh piece would
 * run into the known ones.
 */
const PIECES = [
    { name: '虎纹项圈', icon: 9019, gain: attack(5) },
    { name: '玄铁护甲', icon: 9014, gain: armour(5) },
    { name: '赤金爪套', icon: 9016, gain: attack(6) },
    { name: '兽牙坠', icon: 9067, gain: life(90) },
    { name: '锦缎鞍', icon: 9058, gain: spellArmour(5) },
    { name: '灵兽铃', icon: 9048, gain: life(70) },
];

/**
 * Two rows for a piece. The unknown one has the appraisal `cost` and an `itemid` that points to
 * the known one; the known one has `app: 1`, which the server takes as the sign that it is
 * appraised, and an `itemid` that points to itself.
 */
export const pieces = table(
    'petEquip',
    Object.fromEntries(
        PIECES.flatMap(({ name, gain }, at) => [
            [UNKNOWN + at, { name: `未鉴定的${name}`, itemid: KNOWN + at, cost: price([ITEM.boundGold, 500]) }],
            [
                KNOWN + at,
                { name, app: 1, attribute: gains(...gain), itemid: KNOWN + at, xiLianCost: price([SPIRIT_STONE, 2]) },
            ],
        ]),
    ),
);
/** What an unknown piece turns out to be. */
export const knownPieceOf = (itemId: number): number => Number(pieces[itemId]?.itemid ?? 0);

export const POSITIONS = PIECES.map((_, at) => 190 + at);
/**
 * Position 190 begins at 10001, and 193 at level 1 gives (193 - 189) * 10000 + 1 + 1 = 40002.
 * Level 0 has a row of its own, hence the added 1.
 */
export const rowIdOf = (position: number, level: number): number => (position - 189) * 10_000 + 1 + level;

/** The first row of each position stands with the pets. */
export const strengthenings = table(
    'petEquipStreng',
    Object.fromEntries(
        PIECES.map(({ name, gain }, at) => {
            // Both lists have the same length, so the fallback is not reached.
            const pos = POSITIONS[at] ?? 0;
            // Rows are grouped by position, then keyed by row id. A row's attributes grow with its
            // level: 兽牙坠 with 90 life gives 20 + 30 at level 1 and 100 + 150 at level 5. Its cost
            // is that of the next level, so level 0 asks for 1 stone and 300 gold, level 4 for 5
            // stones and 1500 gold.
            return [
                pos,
                Object.fromEntries(
                    levels(MOST).map(level => [
                        rowIdOf(pos, level),
                        {
                            pos,
                            name: level ? `${name}+${level}` : name,
                            attribute: gains(
                                ...life(20 * level),
                                ...gain.map(([id, n]) => [id, (n * level) / 3] as const),
                            ),
                            ...(level < MOST && {
                                nextId: rowIdOf(pos, level + 1),
                                cost: price([SPIRIT_STONE, 1 + level], [ITEM.boundGold, 300 * (1 + level)]),
                            }),
                        },
                    ]),
                ),
            ];
        }),
    ),
);

/**
 * The index sets the strength: the first tier gives a theme's gain once, the last one four times.
 */
const TIERS = ['初级', '中级', '高级', '特级'];
/**
 * The number of themes is the step between tiers in the skill ids. With an eighth theme, 1008
 * would no longer be 中级猛击 but the last skill of the first tier.
 */
const THEMES = [
    { name: '猛击', icon: 9062, does: '攻击', gain: attack(4) },
    { name: '铁甲', icon: 9014, does: '物理防御', gain: armour(5) },
    { name: '灵盾', icon: 9011, does: '法术防御', gain: spellArmour(5) },
    { name: '长生', icon: 9031, does: '生命', gain: life(80) },
    { name: '聚气', icon: 9048, does: '内力', gain: mana(60) },
    { name: '会心', icon: 9066, does: '暴击', gain: critical(100) },
    { name: '虎威', icon: 9067, does: '生命与攻击', gain: [...life(50), ...attack(3)] },
];
/**
 * Ids run from 1001 to 1028 without gaps. They must stay above 0, because the server reads 0 as a
 * piece without a skill.
 */
const FIRST_SKILL = 1001;
/** Skill -> what it brings once three pieces carry it. */
export const skillGains = new Map(
    TIERS.flatMap((_, tier) =>
        THEMES.map(({ gain }, at) => [
            FIRST_SKILL + tier * THEMES.length + at,
            gain.map(([id, value]) => [id, value * (tier + 1)] as const),
        ]),
    ),
);

const skills = table(
    'petSkill',
    Object.fromEntries(
        TIERS.flatMap((tier, step) =>
            THEMES.map(({ name, icon, does }, at) => {
                // Must stay the same formula as in `skillGains`, or the skill shown would differ
                // from the one that works. Tier index 2 with theme index 3 gives 1001 + 14 + 3 =
                // 1018, 高级长生.
                const id = FIRST_SKILL + step * THEMES.length + at;
                // Needs one word for each tier; a missing one would appear as "undefined" in the
                // text.
                const desc = `主人的${does}得到${['少许', '不少', '大幅', '极大'][step]}提升`;
                // The number three is written out here and kept apart from NEEDED on the server;
                // the two have to change together.
                const desc3 = '三件装备带有此技能时生效';
                return [
                    id,
                    {
                        id,
                        name: `${tier}${name}`,
                        quality: 20 + 10 * step,
                        pic: String(icon),
                        desc,
                        desc2: desc,
                        desc3,
                    },
                ];
            }),
        ),
    ),
);

/** Its group in the recycling window, and the tab on which that stands. */
const [RECYCLED, SPECIAL] = [21, 1];

/** Equipment of pets: found unknown, then appraised, worn, strengthened and given skills. */
export default content(() => ({
    tables: {
        stronger: {
            51: {
                type: 2,
                name: '侠侣装备',
                desc: '鉴定、洗炼、强化，样样不可少',
                star: 4,
                link: '1|296|4',
                condition: '4',
            },
        },
        huishou: Object.fromEntries(
            PIECES.map((_, at) => {
                // Only unknown pieces are listed for recycling here; appraised ones get no row.
                const id = UNKNOWN + at;
                return [id, { id, type: 1, type1: RECYCLED, typename: '未鉴定侠侣装备', TabType: SPECIAL }];
            }),
        ),
        petEquip: pieces,
        petEquipStreng: strengthenings,
        petSkill: skills,
        lang: {
            2774: '未鉴定的装备须先鉴定，鉴定后可为侠侣穿戴。\n装备可洗炼出技能，三件装备带有同一技能时技能生效。\n强化的是部位：更换装备后等级仍然保留。',
        },
        wayGeter: { [SPIRIT_STONE]: { name: '灵兽石', iconLink: '2#4' } },
    },
    global: { 43113: price([SPIRIT_STONE, 1]), 43449: '4' },
    things: {
        [SPIRIT_STONE]: {
            name: '灵兽石',
            quality: 'blue',
            icon: 9077,
            typeText: '材料',
            stack: 999,
            ways: SPIRIT_STONE,
            description: '蕴含兽灵的奇石，可强化侠侣的装备，也可洗炼装备的技能。',
        },
        ...Object.fromEntries(
            PIECES.map(({ name, icon }, at) => [
                UNKNOWN + at,
                {
                    name: `未鉴定的${name}`,
                    icon,
                    kind: PET_GEAR,
                    typeText: '侠侣装备',
                    quality: 'green' as const,
                    rank: 10,
                    recycling: price([ITEM.boundGold, 200]),
                    description: '须经鉴定方可佩戴的侠侣装备。',
                },
            ]),
        ),
    },
    opens: { 296: { 4: 4 }, 331: { 0: 4 }, 332: { 0: 4 }, 333: { 0: 4 }, 334: { 0: 4 } },
    drops: {
        [MONSTER.wolf]: [loot(UNKNOWN, 0.02), loot(SPIRIT_STONE, 0.1)],
        [MONSTER.bear]: [loot(UNKNOWN + 1, 0.03), loot(UNKNOWN + 4, 0.03), loot(SPIRIT_STONE, 0.1)],
        [MONSTER.tiger]: [loot(UNKNOWN + 2, 0.03), loot(UNKNOWN + 3, 0.03), loot(SPIRIT_STONE, 0.2)],
        [MONSTER.boss]: [loot(UNKNOWN + 5, 0.5), loot(SPIRIT_STONE, 1, 5)],
    },
}));
