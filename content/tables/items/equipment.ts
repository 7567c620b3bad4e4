/*
 * Generates the gear of three careers and the small pieces that fit everybody, as item rows. A
 * tier holds the base numbers, and each piece takes them whole or in part, turns them into an
 * attribute text and passes through piece(), which adds what all gear shares. Career gear comes
 * from WORN, the rest from SMALL; both are matched to the tiers by position, so their lists must
 * be as long as TIERS.
 */
import { MODEL } from '../../art/data/catalog';
import { forWearer } from '../conditions';
import type { Quality } from '../textstyle';
import { type ItemFields, type ItemRow, item, KIND } from './item';

export const SLOT = { weapon: 1, ring: 2, bracelet: 3, clothes: 5, belt: 7, boots: 6, necklace: 8, hat: 401 };

/** Attributes by their numbers; attack and defence have a least and a greatest value. */
const HP = 1;
const MP = 2;
/**
 * Each career has its own pair of numbers, least before greatest; attack() relies on that order.
 */
const ATTACK = { 1: [4, 5], 2: [92, 93], 3: [94, 95] } as const;
/**
 * Two pairs, again least before greatest; defence() works out the shares from the position.
 */
const DEFENCE = [6, 7, 20, 21] as const;

type Career = 1 | 2 | 3;

interface Tier {
    level: number;
    quality: Quality;
    /** Greatest attack of a weapon and greatest defence of clothes; smaller pieces have a part of them. */
    attack: number;
    defence: number;
    /**
     * Clothes give all of it and other pieces a part; necklaces also derive their mana from it.
     */
    hp: number;
    /**
     * Goes into the recycling text of each piece of the tier.
     */
    gold: number;
}

/**
 * The order carries meaning: the position gives rank, power, auction price and a digit of the item
 * number, and the last tier is the one whose clothes get wings.
 */
const TIERS: readonly Tier[] = [
    { level: 0, quality: 'green', attack: 8, defence: 4, hp: 20, gold: 20 },
    { level: 4, quality: 'blue', attack: 20, defence: 9, hp: 50, gold: 90 },
    { level: 8, quality: 'purple', attack: 38, defence: 16, hp: 100, gold: 260 },
];

/**
 * Zeros are dropped before rounding, and whatever is left counts for at least 1. The lowest
 * bracelet has a least attack of 8 * 0.08 * 0.6 = 0.384, which would round to 0 but is written as
 * 1.
 */
const attributes = (pairs: readonly (readonly [id: number, value: number])[]): string =>
    pairs
        .filter(([, value]) => value > 0)
        .map(([id, value]) => `${id}#${Math.max(1, Math.round(value))}`)
        .join('|');

const attack = (career: Career, greatest: number): [number, number][] => [
    [ATTACK[career][0], greatest * 0.6],
    [ATTACK[career][1], greatest],
];
/**
 * Least values are half of the greatest, and the second pair is a fifth lower than the first. A
 * guard of 16 gives 8, 16, 6.4 and 12.8, written later as 8, 16, 6 and 13.
 */
const defence = (greatest: number): [number, number][] =>
    DEFENCE.map((id, i) => [id, greatest * (i % 2 ? 1 : 0.5) * (i > 1 ? 0.8 : 1)]);

const TALISMANS = 2;
/** In the world's auction and in the guild's: start, least raise, price to have it at once; bids rise by steps. */
const forAuction = (start: number): string =>
    [1, 2].map(kind => [kind, 0, start, Math.ceil(start / 10), 5 * start, 0, 0, TALISMANS, 1].join('#')).join('&');

/** A piece of the n-th tier, with what all pieces have. */
function piece(id: number, tier: number, slot: number, fields: ItemFields): ItemRow {
    // The tier counts from 0 here, while rank and item numbers count from 1. The caller's fields
    // are spread last and win over the defaults: small pieces have no model, so the icon parsed
    // from it is NaN until their own icon replaces it. Slots stay below 1000, so slot / 1000 only
    // separates pieces within a tier and never outweighs the 10 points between tiers.
    const { level, quality, gold } = TIERS[tier] ?? { level: 0, quality: 'green', gold: 0 };
    return item(id, {
        kind: KIND.equipment,
        slot,
        level,
        careers: fields.career ? String(fields.career) : '',
        condition: fields.career ? forWearer(Number(fields.career), level) : level,
        quality,
        rank: tier + 1,
        power: (tier + 1) * 10 + slot / 1000,
        equipClass: 1,
        auctions: forAuction(20 * 3 ** tier),
        recycling: `499#${gold}`,
        icon: Number.parseInt(String(fields.model), 10), // the man's model draws the icon
        ...fields,
    });
}

/** Models by career, from the first tier on. */
const { clothes, weapon, headgear, wings } = MODEL;
/**
 * Each list runs from the lowest tier to the highest, as pairs of name and model.
 */
const WORN: Record<
    Career,
    { weapons: [string, string][]; clothes: [string, string][]; hats: [string, string][]; wings: string }
> = {
    1: {
        weapons: [
            ['环首刀', weapon.sabre],
            ['偃月刀', weapon.glaive],
            ['赤炎刀', weapon.flameSabre],
        ],
        clothes: [
            ['赤锋战甲', clothes.warrior1],
            ['玄铁虎贲甲', clothes.warrior2],
            ['吞天金甲', clothes.warrior3],
        ],
        hats: [
            ['镔铁盔', headgear.ironHelmet],
            ['吞天盔', headgear.hornedHelmet],
            ['雉翎冠', headgear.pheasantHelmet],
        ],
        wings: wings.fireWings,
    },
    2: {
        weapons: [
            ['赤焰杖', weapon.fireStaff],
            ['白羽扇', weapon.fan],
            ['玄冰杖', weapon.iceStaff],
        ],
        clothes: [
            ['青云法袍', clothes.mage1],
            ['朱雀炎袍', clothes.mage2],
            ['紫微星袍', clothes.mage3],
        ],
        hats: [
            ['青玉束冠', headgear.sapphireCrown],
            ['蓝玉冠', headgear.sapphireCrown],
            ['赤玉冠', headgear.rubyCrown],
        ],
        wings: wings.frostWings,
    },
    3: {
        weapons: [
            ['青锋剑', weapon.sword],
            ['银丝拂尘', weapon.whisk],
            ['碧玉剑', weapon.jadeSword],
        ],
        clothes: [
            ['素心道袍', clothes.taoist1],
            ['太极玄袍', clothes.taoist2],
            ['碧霄仙衣', clothes.taoist3],
        ],
        hats: [
            ['素莲冠', headgear.jadeLotus],
            ['碧莲冠', headgear.jadeLotus],
            ['金莲冠', headgear.goldLotus],
        ],
        wings: wings.jadeWings,
    },
};

const CAREERS: readonly Career[] = [1, 2, 3];

/** Number of a piece: part, career, tier and sex, each one digit: 1 weapon, 2 clothes, 3 hat, 4 to 8 for everybody. */
export const equipmentId = (part: number, career: number, tier: number, sex = 0): number =>
    100000 + part * 1000 + career * 100 + tier * 10 + sex;

/**
 * Walks through the tiers and makes four pieces in each: a weapon, a hat with half the defence and
 * life of the clothes, and clothes for either sex. A name or model that WORN lacks becomes an
 * empty text instead of failing.
 */
function ofCareer(career: Career): ItemRow[] {
    const worn = WORN[career];
    const rows: ItemRow[] = [];
    TIERS.forEach(({ attack: blow, defence: guard, hp }, tier) => {
        const [weaponName = '', weaponModel = ''] = worn.weapons[tier] ?? [];
        const [clothesName = '', clothesModel = ''] = worn.clothes[tier] ?? [];
        const [hatName = '', hatModel = ''] = worn.hats[tier] ?? [];
        const n = tier + 1;
        rows.push(
            piece(equipmentId(1, career, n), tier, SLOT.weapon, {
                name: weaponName,
                typeText: '武器',
                career,
                model: weaponModel,
                attributes: attributes(attack(career, blow)),
            }),
            piece(equipmentId(3, career, n), tier, SLOT.hat, {
                name: hatName,
                typeText: '头饰',
                career,
                model: hatModel,
                attributes: attributes([...defence(guard * 0.5), [HP, hp * 0.5]]),
            }),
        );
        // Men's and women's clothes differ only in name, sex and the last digit of the number: the
        // third tier of career 3 for women is 100000 + 2000 + 300 + 30 + 2 = 102332.
        for (const sex of [1, 2]) {
            rows.push(
                piece(equipmentId(2, career, n, sex), tier, SLOT.clothes, {
                    name: `${clothesName}·${sex === 1 ? '男' : '女'}`,
                    plainName: clothesName,
                    typeText: '衣服',
                    career,
                    sex,
                    model: clothesModel,
                    // the best clothes have wings
                    effectModel: tier === TIERS.length - 1 ? worn.wings : 0,
                    attributes: attributes([...defence(guard), [HP, hp]]),
                }),
            );
        }
    });
    return rows;
}

/** Pieces that fit everybody: the names of the three tiers and what they add, as parts of a tier's numbers. */
const SMALL: readonly {
    /**
     * The thousands digit of the item number, so it must differ from 1 to 3, which the career gear
     * uses.
     */
    part: number;
    slot: number;
    type: string;
    icons: readonly number[];
    names: readonly string[];
    /**
     * Shares of the tier's numbers; one left out counts as 0, and its attribute does not appear.
     */
    attack?: number;
    defence?: number;
    hp?: number;
    mp?: number;
}[] = [
    {
        part: 4,
        slot: SLOT.ring,
        type: '戒指',
        icons: [9018, 9018, 9018],
        names: ['青铜指环', '银丝指环', '赤金指环'],
        attack: 0.12,
    },
    {
        part: 5,
        slot: SLOT.bracelet,
        type: '护腕',
        icons: [9021, 9016, 9016],
        names: ['皮革护腕', '精铁护腕', '鎏金护腕'],
        attack: 0.08,
        defence: 0.2,
    },
    {
        part: 6,
        slot: SLOT.belt,
        type: '腰带',
        icons: [9017, 9017, 9017],
        names: ['麻布腰带', '兽皮腰带', '玉扣腰带'],
        defence: 0.3,
        hp: 0.4,
    },
    {
        part: 7,
        slot: SLOT.boots,
        type: '靴子',
        icons: [9015, 9015, 9015],
        names: ['草鞋', '鹿皮靴', '踏云靴'],
        defence: 0.3,
        hp: 0.2,
    },
    {
        part: 8,
        slot: SLOT.necklace,
        type: '项链',
        icons: [9022, 9019, 9019],
        names: ['骨珠项链', '白玉项链', '琉璃项链'],
        attack: 0.1,
        mp: 0.5,
    },
];

/**
 * These pieces carry the attack of all three careers, since anyone may wear them, and have 0 as
 * the career digit. The necklace of the third tier is 108030: its attack of 38 * 0.1 = 3.8 is
 * written as 2 to 4 for each career, and its mana is 100 * 0.5 = 50.
 */
const forEverybody = SMALL.flatMap(
    ({ part, slot, type, icons, names, attack: blow = 0, defence: guard = 0, hp = 0, mp = 0 }) =>
        TIERS.map((tier, i) =>
            piece(equipmentId(part, 0, i + 1), i, slot, {
                name: names[i] ?? '',
                icon: icons[i] ?? 0,
                typeText: type,
                attributes: attributes([
                    ...CAREERS.flatMap(career => attack(career, tier.attack * blow)),
                    ...defence(tier.defence * guard),
                    [HP, tier.hp * hp],
                    [MP, tier.hp * mp],
                ]),
            }),
        ),
);

/**
 * Twelve pieces for each career and fifteen for everybody, 51 rows in all.
 */
export const equipment = [...CAREERS.flatMap(ofCareer), ...forEverybody];
