/*
 * Builds an equipment row for each position of the further sets, except those that grow in steps,
 * whose rows come from the treasures. `SETS` holds what the pieces of a set have in common, while
 * names and icons are matched to positions by index. `setPiece` gives the number of a piece, and
 * for a position that grows it gives the first step.
 */
import { MODEL } from '../../art/data/catalog';
import { relicOf } from '../../art/data/relics';
import type { Quality } from '../textstyle';
import { type ItemRow, item, KIND } from './item';
import { TREASURE, treasureId, WEAPONS } from './treasures';

/** Gear of the further sets: artifacts, outfits, mantras and treasures. Everybody can wear it. */

const range = (first: number, last: number): number[] => Array.from({ length: last - first + 1 }, (_, i) => first + i);

/** Divine weapons and the first crystals grow in steps. */
const grows = (position: number): boolean =>
    position in WEAPONS || (position >= TREASURE.crystal && position < TREASURE.crystal + 4);

/** Secret books, which the client knows by these numbers, and the position of the first one. */
const BOOKS = [90006, 90011, 90016, 90021, 90026, 90031, 90036, 90041, 90046, 90050, 90053, 90055];
/**
 * Position 160 reads the second book, 90011. Positions outside 159 to 170 find no book and get
 * 110,000 plus the position, so 180 becomes 110180. Those numbers stay below the treasures' own,
 * which start at 113191.
 */
const FIRST_BOOK = 159;

/** The piece for a position of one of the sets, or the first step of it. */
export const setPiece = (position: number): number =>
    grows(position) ? treasureId(position, 1) : (BOOKS[position - FIRST_BOOK] ?? 110_000 + position);

interface PieceSet {
    /**
     * Shown as the type text of each piece in the set.
     */
    type: string;
    quality: Quality;
    /** From which level on it can be worn. */
    level: number;
    /**
     * A name belongs to the position at the same index, so inserting a position means inserting a
     * name too. Positions that grow still count.
     */
    positions: readonly number[];
    /** Names by position, in their order. */
    names: readonly string[];
    /** Icons, again and again from the first one; the large artifacts have models, which draw their icons, too. */
    icons: readonly (number | string)[];
    /** "attribute#value|…" */
    attributes: string;
    /**
     * Rank 1 if left out.
     */
    rank?: number;
    /** From which level on souls can be cast into it. */
    chaosCondition?: string;
}

const { weapon } = MODEL;
/**
 * Attributes come in pairs, the lower value under an id and the higher one under the next: (1, 3)
 * gives 4#1|5#3|92#1|93#3|94#1|95#3.
 */
const EVERY_ATTACK = (least: number, most: number): string =>
    [4, 92, 94].map(id => `${id}#${least}|${id + 1}#${most}`).join('|');
/**
 * The same value for four attributes: 1 gives 6#1|7#1|20#1|21#1.
 */
const EVERY_DEFENCE = (value: number): string => [6, 7, 20, 21].map(id => `${id}#${value}`).join('|');

/**
 * `satisfies` checks the shape but keeps the names of the sets as exact keys. The martial set can
 * leave names, icons and attributes empty because all its positions are divine weapons, which get
 * their rows elsewhere. Of the glory crystals 501 to 508, the first four grow as well, so only 505
 * to 508 become rows here.
 */
export const SETS = {
    civil: {
        type: '文韬',
        quality: 'blue',
        level: 4,
        positions: range(159, 170),
        names: [
            '卧龙羽扇',
            '清风拂尘',
            '赤焰权杖',
            '玄冰权杖',
            '七星古剑',
            '碧玉仙剑',
            '凤雏羽扇',
            '玉柄拂尘',
            '朱雀法杖',
            '寒玉法杖',
            '青釭剑',
            '倚天剑',
        ],
        icons: [weapon.fan, weapon.whisk, weapon.fireStaff, weapon.iceStaff, weapon.sword, weapon.jadeSword],
        attributes: '1#12|2#8',
    },
    martial: {
        type: '武略',
        quality: 'purple',
        level: 6,
        positions: [...range(330, 341), ...range(354, 365)],
        names: [],
        icons: [],
        attributes: '',
    },
    zodiac: {
        type: '侠装',
        quality: 'green',
        level: 4,
        positions: [...range(180, 189), 202, 203],
        names: [
            '灵鼠冠',
            '神牛肩',
            '猛虎甲',
            '玉兔佩',
            '苍龙印',
            '灵蛇镯',
            '天马靴',
            '仙羊带',
            '圣猿腕',
            '金鸡翎',
            '天犬牌',
            '福猪坠',
        ],
        icons: [9072, 9011, 9014, 9019, 9063, 9016, 9015, 9017, 9021, 9066, 9061, 9022],
        attributes: EVERY_DEFENCE(1),
    },
    mantra: {
        type: '真言',
        quality: 'orange',
        level: 9,
        positions: range(920, 928),
        names: ['临', '兵', '斗', '者', '皆', '阵', '列', '前', '行'].map(word => `${word}字真言`),
        icons: [9032, 9076, 9080],
        attributes: '1#15',
    },
    dragon: {
        type: '龙装',
        quality: 'orange',
        level: 7,
        positions: range(11, 20),
        names: ['龙牙', '龙鳞甲', '龙角盔', '龙须链', '龙爪镯', '龙爪腕', '龙睛戒', '龙珠戒', '龙筋带', '龙蹄靴'],
        icons: [9067, 9014, 9072, 9019, 9016, 9021, 9018, 9024, 9017, 9015],
        attributes: `1#10|${EVERY_DEFENCE(1)}`,
    },
    glory: {
        type: '荣耀水晶',
        quality: 'purple',
        level: 4,
        positions: range(501, 508),
        names: ['赤', '橙', '黄', '绿', '青', '蓝', '紫', '白'].map(colour => `${colour}色荣耀水晶`),
        icons: [9031, 9033, 9029, 9028, 9030, 9027, 9024, 9029],
        attributes: '1#20',
    },
    rings: {
        type: '特戒',
        quality: 'purple',
        level: 6,
        positions: [41, 42, 43, 44, 324, 325, 403],
        names: ['护身戒', '麻痹戒', '复活戒', '传送戒', '隐身戒', '火焰戒', '虹魔戒'],
        icons: [9018, 9082, 9083],
        attributes: EVERY_ATTACK(1, 3),
        rank: 7, // so that they can be tempered
    },
    treasures: {
        type: '神咒',
        quality: 'blue',
        level: 4,
        positions: range(221, 232),
        names: [
            '混元伞',
            '乾坤镜',
            '定风珠',
            '紫金葫芦',
            '降魔杵',
            '八卦炉',
            '翻天印',
            '捆仙绳',
            '照妖镜',
            '芭蕉扇',
            '聚宝盆',
            '落魂钟',
        ],
        icons: [9024, 9076, 9027, 9055, 9008, 9054, 9036, 9069, 9078, 9010, 9044, 9048],
        attributes: '1#8|2#8',
    },
    rite: {
        type: '魂环',
        quality: 'green',
        level: 4,
        positions: range(601, 606),
        names: ['天', '地', '风', '云', '龙', '虎'].map(name => `${name}阵魂环`),
        icons: [9077, 9078, 9080],
        attributes: '1#10',
        chaosCondition: '4',
    },
    footprints: {
        type: '足迹',
        quality: 'green',
        level: 4,
        positions: range(196, 201),
        names: ['踏云靴', '追风履', '逐日环', '凌波佩', '御风符', '飞星坠'],
        icons: [9016, 9019, 9080, 9078, 9077, 9067],
        attributes: '6#1|7#2|20#1|21#2',
    },
} satisfies Record<string, PieceSet>;

/** The model of the man who carries it. */
const number = (model: number | string): number => Number.parseInt(String(model), 10);

/**
 * Reading the values as `PieceSet` lets the optional fields be asked for on any set.
 */
export const setPieces = Object.values<PieceSet>(SETS).flatMap(({ positions, names, icons, type, ...set }) =>
    positions.flatMap((position, at): ItemRow[] => {
        // An empty list drops the position from the result but leaves `at` counting on, so crystal
        // 505 still takes the fifth name and the fifth icon.
        if (grows(position)) return [];
        // Icons start over when they run out: the civil set has twelve pieces and six icons, so
        // its seventh piece shows the fan again.
        const icon = icons[at % icons.length] ?? 0;
        // An icon given as text is a model: its leading digits become the icon and `relicOf`
        // supplies the model column. A plain number is used as the icon alone. The set's level is
        // written both as `level` and as `condition`.
        const row = item(setPiece(position), {
            kind: KIND.equipment,
            name: names[at] ?? '',
            typeText: type,
            slot: position,
            icon: number(icon),
            ...(typeof icon === 'string' && { model: relicOf(icon) }),
            quality: set.quality,
            level: set.level,
            condition: set.level,
            attributes: set.attributes,
            rank: set.rank ?? 1,
            power: 5,
            equipClass: 1,
            ...(set.chaosCondition && { chaosCondition: set.chaosCondition }),
        });
        return [row];
    }),
);
