/*
 * Builds two tables from one private list of looks: a wardrobe row for each look, and five levels
 * for each with their attributes, cost and condition. The entries of ALL come from `title` or
 * `worn`, both of which start from the row that `look` makes. `looks` then leaves the attribute
 * string out, while `lookLevels` takes that same string from ALL and scales it, so a bonus is
 * written once and feeds the levels.
 */
import { MODEL } from '../art/data/catalog';
import { EFFECT } from './effects';
import { ITEM } from './items/ids';
import { table } from './table';

/** Kinds of looks. */
const KIND = { weapon: 0, clothes: 1, title: 2, hat: 7 };

/**
 * Each number is the key in both tables, the row's id and index, and the base of its card:
 * `cardOf(1201)` is 31201. Changing one moves all of these together.
 */
export const LOOK = {
    newcomer: 1001,
    loyal: 1002,
    invincible: 1003,
    starRobe: 1101,
    goldArmour: 1102,
    jadeGown: 1103,
    flameSabre: 1201,
    iceStaff: 1202,
    jadeSword: 1203,
    pheasantCrown: 1301,
} as const;

/** The thing that gives a look when it is used. */
export const cardOf = (look: number): number => 30_000 + look;

/**
 * The part of a look that is written by hand; `look` fills in the columns that follow from the id
 * or are the same for all.
 */
interface Look {
    name: string;
    quality: number;
    /** "id#value|…" */
    attribute: string;
    showText: string;
}

/**
 * Asks for one card as the price, so look 1201 gets needItem '31201#1'. The attribute stays in
 * this row only until `looks` strips it.
 */
const look = (id: number, type: number, { name, quality, attribute, showText }: Look) => ({
    id,
    type,
    name,
    quality,
    attribute,
    showText,
    needItem: `${cardOf(id)}#1`,
    index: id,
    isShow: 1,
    roles: 1,
});

/** Where figures stand in the tips of the things that give them, and how large they are there. */
const SEEN = {
    [KIND.weapon]: { position: '68#31' },
    [KIND.clothes]: { position: '65#145', zoom: 0.8 },
    [KIND.title]: { position: '0#-95' },
    [KIND.hat]: {},
};

/**
 * A title has an effect in `specially` where worn things have a model.
 */
const title = (id: number, effect: number, about: Look) => ({
    ...look(id, KIND.title, about),
    specially: effect,
    ...SEEN[KIND.title],
});
/**
 * SEEN is spread last, so its position and zoom win over columns of the same name. A look that
 * needs another place must override it after this call, as the ice staff does. Hats add nothing
 * here, and without a fifth argument effectmodel stays empty.
 */
const worn = (id: number, type: number, model: string, about: Look, effectmodel = '') => ({
    ...look(id, type, about),
    model,
    effectmodel,
    ...SEEN[type],
});

const { clothes, weapon, headgear, wings } = MODEL;
const FROM_START = '初入乱世所得';

/** Looks and what they give at first. */
const ALL = table('title', {
    [LOOK.newcomer]: title(LOOK.newcomer, EFFECT.newcomer, {
        name: '初出茅庐',
        quality: 1,
        attribute: '1#20',
        showText: FROM_START,
    }),
    [LOOK.loyal]: title(LOOK.loyal, EFFECT.loyal, {
        name: '义薄云天',
        quality: 3,
        attribute: '1#50|6#2|7#4',
        showText: '桃园结义之人所得',
    }),
    [LOOK.invincible]: title(LOOK.invincible, EFFECT.invincible, {
        name: '万夫莫敌',
        quality: 5,
        attribute: '1#120|4#4|5#8|92#4|93#8|94#4|95#8',
        showText: '威震一方的猛将所得',
    }),
    [LOOK.starRobe]: worn(
        LOOK.starRobe,
        KIND.clothes,
        clothes.mage3,
        { name: '紫微星袍', quality: 4, attribute: '1#60|20#3|21#6', showText: FROM_START },
        wings.frostWings,
    ),
    [LOOK.goldArmour]: worn(
        LOOK.goldArmour,
        KIND.clothes,
        clothes.warrior3,
        { name: '吞天金甲', quality: 5, attribute: '1#80|6#3|7#6', showText: '限时体验' },
        wings.fireWings,
    ),
    [LOOK.jadeGown]: worn(LOOK.jadeGown, KIND.clothes, clothes.taoist2, {
        name: '太极玄袍',
        quality: 2,
        attribute: '1#30',
        showText: FROM_START,
    }),
    [LOOK.flameSabre]: worn(LOOK.flameSabre, KIND.weapon, weapon.flameSabre, {
        name: '赤炎刀',
        quality: 4,
        attribute: '4#2|5#5',
        showText: FROM_START,
    }),
    [LOOK.iceStaff]: {
        ...worn(LOOK.iceStaff, KIND.weapon, weapon.iceStaff, {
            name: '玄冰杖',
            quality: 4,
            attribute: '92#2|93#5',
            showText: FROM_START,
        }),
        position: '68#66', // it is longer than the others
    },
    [LOOK.jadeSword]: worn(LOOK.jadeSword, KIND.weapon, weapon.jadeSword, {
        name: '碧玉剑',
        quality: 4,
        attribute: '94#2|95#5',
        showText: FROM_START,
    }),
    [LOOK.pheasantCrown]: worn(LOOK.pheasantCrown, KIND.hat, headgear.pheasantHelmet, {
        name: '雉翎冠',
        quality: 3,
        attribute: '1#20|6#1|7#2',
        showText: FROM_START,
    }),
});

/** What the wardrobe of the sample world can hold. What a look gives depends on its level. */
export const looks = table(
    'title',
    Object.fromEntries(Object.entries(ALL).map(([id, { attribute, ...row }]) => [id, row])),
);

/** "id#value|…", each value so many times as high. */
const multiply = (attributes: string, factor: number): string =>
    attributes.replace(/#(\d+)/g, (_, value: string) => `#${Math.round(Number(value) * factor)}`);

/**
 * Level 1 is the base: factor 1 and amounts of zero in its cost. A sixth level would follow from
 * the formulas alone, with factor 2.25, 2000 bound gold and 15 pelts.
 */
const LEVELS = [1, 2, 3, 4, 5];

/**
 * Each id leads to an array, so level n stands at index n - 1. The loyal title, '1#50|6#2|7#4',
 * has factor 1.5 at level 3: it becomes '1#75|6#3|7#6' and costs 800 bound gold and 6 pelts.
 * Values are rounded, so a bonus of 1 is still 1 at level 2 and becomes 2 at level 3. `multiply`
 * matches whole numbers after '#', which leaves the attribute ids alone.
 */
export const lookLevels = table(
    'titlelevel',
    Object.fromEntries(
        Object.entries(ALL).map(([id, { attribute = '' }]) => [
            id,
            LEVELS.map(level => ({
                level,
                attribute: multiply(attribute, 1 + 0.25 * (level - 1)),
                cost: `${ITEM.boundGold}#${400 * (level - 1)}&${ITEM.wolfPelt}#${3 * (level - 1)}`,
                condition: level > 2 ? '8' : '',
            })),
        ]),
    ),
);
